#pragma once

#include <array>
#include <string_view>
#include <vector>

namespace Kickvale {

// The fixed numbers and addresses of the versus mode; times in seconds.
struct VersusConst {
    static constexpr int MinPswd = 1'000'000; // added to a six-digit league code before it is sent
    static constexpr int MAX_NPC_CLUBID = 100, LEAGUE_TEAM_NUMBER = 20, LEAGUE_ROUNDS = 38;
    static std::vector<int> GetNpcClubs(int grade); // the ids; a few more than a league needs
    static constexpr int MIN_PLAYER_NUMBER = 18, MAX_PLAYER_NUMBER = 80;
    static constexpr int INIT_PLAYER_AGE = 16, PLAYER_RETIRE_AGE = 60;
    static constexpr int INIT_HP = 200, INIT_MONEY = 500'000, INIT_COIN = 200;
    static constexpr int BATTLE_GK_PLAYER_HP_CONSUME = 4, BATTLE_PLAYER_HP_CONSUME = 6;
    static constexpr int TIME_INTERVAL = 30;                   // seconds between reads of the server's clock
    static constexpr int CLUB_TOTAL_RANK_REFRESH_TIME = 3'600; // seconds between refreshes of the rankings
    static constexpr int DEFAULT_FORMATION = 1, DEFAULT_TATICS = 1, MAX_FORMATION_CNT = 10, MAX_TATICS_CNT = 8;

    // Paths of the service.
    static constexpr std::string_view VersusSysTimeUrl = "/versus/GetSysTime/", VersusRobotUrl = "/versus/Robot/",
                                      VersusRankUri = "/football/rank/{0}/Sync",
                                      VersusRankGetUri = "/football/rank/{0}/Get";
    static constexpr std::array<std::string_view, 6> VersusRankRouteList = {
        "versus_champion", "versus_mvp", "versus_goal", "versus_assist", "versus_block", "versus_cs"};

    // The badges that a new versus club can choose from.
    static const std::array<int, 332> VERSUS_CLUB_ICONS;
};

// The result codes of the service.
struct VersusErrorCode {
    static constexpr int UNKNOWN = -1, OK = 0, INVALID_INPUT = 100, TRY_AGAIN_LATER = 101, REQUEST_ALREADY_SUCC = 102,
                         NOT_ENOUGH_RESOURCE = 103, CLUB_ALREADY_EXISTS = 104, CLUB_NOT_EXISTS = 105,
                         CLUB_NOT_ENROLL = 106, CLUB_ALREADY_ENROLL = 107, NO_AVAILABLE_SEASON = 108,
                         CLUB_ALREADY_INGAME = 109, PLAYED_ELSEWHERE = 110, SCHEDULE_ALREADY_SAVED = 111,
                         DATA_ERROR = 1101, ENROLL_VER_TOO_LOW = 1102;

    // The player can no longer play this club here. He leaves the mode, and a notice tells him why.
    static constexpr bool EndsMode(int state) { return state == CLUB_NOT_EXISTS || state == PLAYED_ELSEWHERE; }
};

// The player's club is in no league, enrolled for one, plays in it, or has ended its season.
struct VersusUserStatus {
    static constexpr int IDLE = 0, ENEROLL = 1, GAME = 2, GAMEOVER = 3;
};

} // namespace Kickvale
