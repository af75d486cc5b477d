/*
 * Follows a talk with the squad from the poor match that prompts it to the coach's answer. Holding
 * it starts a week of help, and refusing it clears the end time, which CollectiveTalkBuff reads.
 */
#include "coach/club/CollectiveTalk.h"

#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

// No talk while unrest in the dressing room waits for the coach.
void CollectiveTalk::TriggerCollectiveTalk(const CoachBattleClub& userClub) {
    using Riot = CoachUserBattleManager::RiotState;
    if (Me().BattleManager->GetLockerRoomRiotState() == Riot::REPORTED) return;
    if (userClub.ResultType == BattleResultType::WIN || !userClub.HavePlayedBadly()) return;
    // Not saved here, unlike in Set: BattleEnd saves once this returns.
    State = CollectiveTalkState::CREATE;
    Me().AddMessage(CollectiveTalkMessage(userClub.ResultType));
}

void CollectiveTalk::Set(int state, int64_t buffEndTime) {
    State = state;
    BuffEndTime = buffEndTime;
    _clubs.SaveData();
    Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
}

void CollectiveTalk::DoCollectiveTalk() {
    Me().AddMessage(CollectiveTalkResultMessage());
    // Held on day 10, the talk helps up to and including the same moment of day 17.
    Set(CollectiveTalkState::DONE, GameTime::NowTime + GameConst::WEEK);
}

void CollectiveTalk::CancelCollectiveTalk() { Set(CollectiveTalkState::NOT_CARE, 0); }

bool CollectiveTalk::CollectiveTalkBuff() const { return BuffEndTime != 0 && GameTime::NowTime <= BuffEndTime; }

} // namespace Kickvale
