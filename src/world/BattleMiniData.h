#pragma once

#include <cstdint>

namespace Kickvale {

struct BattleGoal;

// The kinds of competitions that a match can belong to.
struct BattleType {
    static constexpr int LEAGUE = 1, CHAMPIONS_LEAGUE = 2, WORLD_CUP = 3;
};

struct BattleResultType {
    static constexpr int WIN = 1, DRAW = 0, LOSE = -1, ALL = 99;
};

struct BattleState {
    static constexpr int INIT = 1, FIRST_HALF_BEGIN = 101, FIRST_HALF_END = 102, SECOND_HALF_BEGIN = 103,
                         SECOND_HALF_END = 104, BATTLE_END = 3;
};

// A fixture and, once it was played, its result.
struct BattleMiniData {
    int LeagueType = BattleType::LEAGUE;
    int BattleID = 0;
    int HomeId = 0, AwayId = 0; // clubs; national teams in the world cup
    int HomeGoal = 0, AwayGoal = 0;
    int64_t Time = 0;
    bool InShootoutTime = false;
    int State = BattleState::INIT;

    void BattleEnd(int homeGoal, int awayGoal, bool inShootoutTime);
    void BattleEnd(const BattleGoal& homeGoal, const BattleGoal& awayGoal);
    bool IsPlayed() const { return State == BattleState::BATTLE_END; }
    bool Has(int clubId) const { return HomeId == clubId || AwayId == clubId; }

    // Whether the user's side plays it.
    bool CheckUserIn() const;
};

// A knockout match as it was played, and both sides' places in the bracket.
struct CLEliminationBattleResult {
    int HomeGoal = 0, AwayGoal = 0;
    int HomeIndex = 0, AwayIndex = 0;

    // Above 0 if this leg's home side wins the tie, 0 if it is level.
    int GetTieLead(const CLEliminationBattleResult& otherLeg) const {
        return HomeGoal + otherLeg.AwayGoal - AwayGoal - otherLeg.HomeGoal;
    }
};

} // namespace Kickvale
