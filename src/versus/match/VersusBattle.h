#pragma once

#include "versus/match/VersusBattleClub.h"

namespace Kickvale {

struct VersusClub;

// A match that was played, here or on another device.
struct VersusBattle {
    VersusBattleClub HomeClub, AwayClub;

    // Books it into both clubs, their footballers and the player's records. The goals are the fixture's. Men who have left
    // their club since are skipped.
    void FakeBattleSummary(VersusClub& homeClub, VersusClub& awayClub, int homeGoal, int awayGoal) const;

    // Only the part for the player's records.
    static void BookForPlayer(const VersusBattleClub& hisSide, const VersusClub& hisClub, int goalDifference);

    void Describe(auto& record) { record(0, HomeClub)(1, AwayClub); }
};

} // namespace Kickvale
