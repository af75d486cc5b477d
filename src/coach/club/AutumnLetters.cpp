/*
 * Reads the state of the coach's club through Board() and turns it into inbox messages that leave
 * through Send(). TellWhatMatchesDecide walks the days of a turn and starts the letters bound to a
 * date, while TellWeakestMan and TellWindow test no date themselves and rely on being called on
 * the right day. A letter whose condition does not hold is dropped silently, so the caller learns
 * nothing of it.
 */
#include "coach/club/AutumnLetters.h"

#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/FirstTeam.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"

namespace Kickvale {

namespace {

const CoachUserClubManager& Board() { return *CoachUser::Instance().ClubManager; }

void Send(int type, const std::string& text) {
    CoachUser::Instance().AddMessage(UntilTurnsEnd(UserMessage::Make(type, text)));
}

} // namespace

void AutumnLetters::TellWeakestMan() {
    if (!Board().GetClub()) return;
    FirstTeam::Rival weakest = FirstTeam(*Board().GetClub()).GetWeakest();
    const auto* position = FindConfig<PositionConfigTable>(weakest.position);
    if (!weakest.player || !position) return;
    // No deal is made with this object. It only lets ExpectComeTime() work out when a man signed
    // today would join.
    PlayerDeal today;
    today.DealTime = GameTime::NowTime;
    Send(MessageType::NEW_PLAYER_COME,
         Lang::Get(LangID::CoachWeakestMan, {{"Name", weakest.player->Name()},
                                             {"Position", position->name()},
                                             {"Strength", std::to_string(weakest.score)},
                                             {"Date", GlobalizationResource::GetDateString(today.ExpectComeTime())}}));
}

void AutumnLetters::TellWhatMatchesDecide(int64_t before, int64_t now) {
    // Starts the day after `before` and includes `now`, so turns that follow each other look at
    // each day once and no dated letter comes twice.
    for (int64_t day = before + GameConst::DAY; day <= now; day += GameConst::DAY) {
        std::string date = GameTime::GetDateString(day);
        if (date == "11/01") SuggestRise();
        if (date == "12/01") WarnOfReview();
    }
}

void AutumnLetters::SuggestRise() {
    constexpr int Likely = 80; // percent
    // At the highest salary, or before the next request is allowed, there is nothing that he could
    // ask for.
    bool canRise = Board().GetClub() && CoachUser::Instance().GetSalary() < Board().GetHighestSalary() &&
                   GameTime::NowTime >= Board().GetNextRiseRequest();
    if (!canRise || Board().ApplySalaryAdjustmentSuccessPercentage() < Likely) return;
    std::string wins = std::to_string(Board().ApplySalaryAdjustmentPerformance());
    Send(MessageType::AGREE_CONTRACT, Lang::Get(LangID::CoachRiseIsLikely, {{"Count", wins}}));
}

void AutumnLetters::WarnOfReview() {
    // Counted from 12/01, 32 days lead to 01/02, just past the turn of the year.
    constexpr int DaysUntilReview = 32;
    auto [places, trust] = Board().GetReview(DaysUntilReview);
    if (places > 0)
        Send(MessageType::COACH_FIRE,
             Lang::Count(LangID::CoachReviewAhead, places, {{"Trust", std::to_string(trust)}}));
}

void AutumnLetters::TellWindow() {
    if (Board().GetClubAsset() == 0) return;
    Send(MessageType::NEW_PLAYER_COME,
         Lang::Get(LangID::CoachWindowOpen,
                   {{"Date", GlobalizationResource::GetDateString(PlayerDeal::LastDayToSign(false))},
                    {"Money", BigMoneyLogic::Show(Board().GetClubAsset())}}));
}

} // namespace Kickvale
