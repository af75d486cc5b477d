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

} // namespace Kickvale
