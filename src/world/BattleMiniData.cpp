/*
 * Writes a match's result into its fixture and tells whether the user's side takes part.
 */
#include "world/BattleMiniData.h"

#include "persistence/records/BattleStatistics.h"
#include "world/CareerPort.h"

namespace Kickvale {

void BattleMiniData::BattleEnd(int homeGoal, int awayGoal, bool inShootoutTime) {
    HomeGoal = homeGoal;
    AwayGoal = awayGoal;
    InShootoutTime = inShootoutTime;
    State = BattleState::BATTLE_END;
}

void BattleMiniData::BattleEnd(const BattleGoal& homeGoal, const BattleGoal& awayGoal) {
    // A single shootout goal on either side is enough to mark a shootout.
    BattleEnd(homeGoal.GetTotal(), awayGoal.GetTotal(), homeGoal.ShootoutGoal + awayGoal.ShootoutGoal > 0);
}

bool BattleMiniData::CheckUserIn() const {
    const CareerPort& user = CareerPort::Current();
    if (LeagueType == BattleType::WORLD_CUP) return user.IsInWorldCup() && Has(user.NationTeamId());
    // Without the test for 0, a user without a club would match a fixture whose sides are still 0.
    return user.GetClubId() != 0 && Has(user.GetClubId());
}

} // namespace Kickvale
