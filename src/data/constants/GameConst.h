#pragma once

#include <cstdint>

namespace Kickvale {

// The fixed numbers of the game; times in seconds.
struct GameConst {
    static constexpr int MIN = 60, HOUR = 3600, DAY = 86'400, WEEK = 604'800, MONTH = 2'592'000, YEAR = 31'536'000;

    static constexpr int USER_BEGIN_AGE = 15;
    static constexpr int ABILITY_MAX_LEVEL = 150;
    static constexpr int ASSIGNED_EXP_COUNT = 4; // shares in which a match's experience is handed out
    static constexpr int EXT_ABILITY_LEVEL = 15; // added to a coach's own levels in what they do for the squad

    static constexpr int INIT_MAX_HP = 200, ADD_HP_ONE_DAY = 2, HP_CHECK_FOR_VIDEO = 25;
    static constexpr int ADD_HP_BY_AD = 180, COACH_ADD_HP_BY_AD = 120, ADD_HP_BY_AD_DAY_MAX = 10;

    static constexpr int SKILL_SPEED_UP_TICK = 15'811'200; // half a year off a running skill training
    static constexpr int ROUTINE_TRAIN_POINT_MAX = 8, ROUTINE_TRAIN_POINT_CLUB_INIT = 8, ROUTINE_TRAIN_LEVEL_MAX = 6;

    static constexpr int FIRST_CLUB_ID = 105310;
    static constexpr int CLUB_RANK_INIT = -1; // before any table exists
    static constexpr int UP_GRADE_COUNT = 3, DOWN_GRADE_COUNT = 3, CHAMP_LEAGUE_COUNT = 4;
    // Cards count in the versus mode too, where all games must compute alike: see docs/architecture.md.
    static constexpr int YELLOW_TO_RED_COUNT = 2;  // yellow cards in one match
    static constexpr int YELLOW_CARDS_FOR_BAN = 3; // in several matches
    static constexpr bool BringBan(int inMatch, int inAll) { // for the next match
        return inMatch >= YELLOW_TO_RED_COUNT || inAll >= YELLOW_CARDS_FOR_BAN;
    }
    static constexpr int MAX_SEASON_END_CLEAR = 4;
    static constexpr int S_LEAGUES[] = {1011, 1021, 1031, 1041, 1051}; // the top leagues
    static constexpr int MinPlayerAuctionPrice = 30;

    static constexpr int NEW_CONFIG_VER = 202603; // the data version of new careers
    static constexpr int RankVer = 1;

    // When careers of a data version begin, when they end, and when their first winter break begins (midnight, UTC+8).
    // The coach career begins when the footballer's ends.
    static int64_t FIRST_DAY_TICK(int version);
    static int64_t RETIRE_DAY_TICK(int version);
    static int64_t FIRST_VACATION(int version);
};

struct CoachConst {
    static constexpr int USER_BEGIN_AGE = 36;
    static constexpr int NPC_FULL_HP = 200;
    static constexpr int COACH_ABILITY_MAX_LEVEL = 150, COACH_FORMATION_MAX_LEVEL = 30;
    static constexpr int BATTLE_COACH_HP_CONSUME = 15, BATTLE_PLAYER_HP_CONSUME = 10, BATTLE_GK_PLAYER_HP_CONSUME = 6;
    static constexpr int FORMATION_CHANCE = 3; // changes in a match; like cards, also in the versus mode
    static constexpr int FORMATION_DRAG_CHECK = 30;
    static constexpr int LOST_JOB_MAX = 12; // weeks without a club that end the career
    static constexpr int MAX_SALARY = 200'000'000;

    static int64_t FIRST_DAY_TICK(int version) { return GameConst::RETIRE_DAY_TICK(version); }
    static int64_t RETIRE_DAY_TICK(int version);
};

} // namespace Kickvale
