/*
 * Chooses the board's letters from the run of matches without a win and from the trust that is
 * left. SendMessage gathers the figures once, then sends the letters of the last stage and after
 * them the milder warnings, so one week can bring several.
 */
#include "coach/club/ClassOverLogic.h"

#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

// With LongRun at 11 these are 7 and 10. After 10, one more match without a win makes 11, where a
// long run can cost him the job.
constexpr int FirstWarning = CoachBoard::LongRun - 4, LastWarning = CoachBoard::LongRun - 1;

void Send(LangID text) { CoachUser::Instance().AddMessage(ClassOverMessage(text)); }

// The board watches a coach more closely when he missed the last target and signed a year ago or earlier.
bool IsWatched(const CoachUserClubManager& board) {
    return !board.LastSeasonTargetAchieve && GameTime::NowTime - board.JoinTime >= GameConst::YEAR;
}

void SendUltimatumMessage(const CoachUserClubManager& board, int lossCount) {
    if (lossCount == LastWarning) Send(LangID::CoachClassOver2);
    if (lossCount == CoachBoard::ShortRun && IsWatched(board)) Send(LangID::CoachClassOver4);
    if (board.ClubGoodFeeling == 0) Send(LangID::CoachClassOver6);
}

void SendWarningMessage(CoachUserClubManager& board, int lossCount) {
    if (board.ClubGoodFeeling <= CoachBoard::LittleTrust && board.IsTrustWarningDue) {
        board.IsTrustWarningDue = false;
        // Leaving here holds back the letters about runs below for this week.
        return Send(LangID::CoachClassOver5);
    }
    board.IsTrustWarningDue = true;
    if (lossCount == CoachBoard::ShortRun - 1 && IsWatched(board)) Send(LangID::CoachClassOver3);
    if (lossCount == FirstWarning) Send(LangID::CoachClassOver1);
}

} // namespace

void ClassOverLogic::SendMessage() {
    const CoachUser& coach = CoachUser::Instance();
    if (!coach.GetClub() || coach.ClubManager->IsCareerOver()) return;
    int lossCount = coach.BattleManager->GetInClubContinueNotWinCount(coach.GetClubId());
    SendUltimatumMessage(*coach.ClubManager, lossCount);
    SendWarningMessage(*coach.ClubManager, lossCount);
}

} // namespace Kickvale
