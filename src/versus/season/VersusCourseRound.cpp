#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

void VersusBattleMiniData::BattleEnd(int homeGoal, int awayGoal, VersusBattle battle) {
    HomeGoal = homeGoal;
    AwayGoal = awayGoal;
    HomeReward = battle.HomeClub.BattleAward;
    AwayReward = battle.AwayClub.BattleAward;
    BattleData = std::move(battle);
    State = VersusRoundStatus::Played;
}

void VersusBattleMiniData::TakeResult(const VersusBattleMiniData& played) {
    int64_t time = std::exchange(Time, 0);
    *this = played;
    Time = time;
}

} // namespace Kickvale
