#pragma once

namespace Kickvale {

// Kinds of inbox messages; each kind has its icon.
struct MessageType {
    static constexpr int CONTRACT = 1, USER_GAME_EVENT = 2, BATTLE = 3, WORLD = 4, INJURED = 5,
        HP_NOT_ENOUGH = 6, TRAIN = 7, BAN = 8, STOP_PT = 9, TREATMENT = 10, LOS_ANGELES_4AM = 11,
        LOS_ANGELES_4AM_TRAIN = 12, INJURED_RECOVERY = 13, REFUSE_RENEW = 14, AGREE_CONTRACT = 15,
        CHAMPIONS_LEAGUE_UPGRADE = 16, COACH_FIRE = 17, COACH_BLACKLIST = 18, COACH_HP_NOT_ENOUGH = 19,
        COACH_MPV = 20, COACH_YELLOW_CARD = 22, PLAYER_RETIRE = 23, COLLECTIVE_TALK = 24,
        CLUB_BATTLE_PLAYER_SHOW = 25, LOCKER_ROOM_RIOT = 26, COACH_NOTHING_HAPPENED = 27,
        LOCKER_ROOM_RIOT_RESULT = 28, FORMATION_UPGRADE = 29, NEW_PLAYER_COME = 30, CLUB_SELL_SUCCESS = 31,
        COLLECTIVE_TALK_RESULT = 32, MAKE_TROUBLE_FIRE = 33, BATTLE_TACTICS_MESSAGE = 34,
        BATTLE_TACTICS_FORMATION_MESSAGE = 35, MEDICINE_MESSAGE = 36;
    static constexpr int LAST = MEDICINE_MESSAGE; // when a career is loaded, messages of later kinds are dropped
};

struct MessageShowType {
    static constexpr int TEXT = 1, FUNCTION = 2, WORLD = 3;
};

struct MessageState {
    static constexpr int INIT = 1, HANDLED = 3, RECOVERY = 5;
};

// Whether the row of a new message still has to be animated.
struct MessageAnimatorState {
    static constexpr int Idle = 0, Show = 1;
};

// The parts of a match that messages are about.
struct BattleMessageTriggerType {
    static constexpr int GOAL = 1, ASSISTS = 2, MVP = 3, SCORE = 4, YELLOWCARD = 5, SUBSTITUTE = 6,
        NOT_PLAY = 7, COACH_BATTLE_RESULT = 10, COACH_BATTLE_HP_LACK = 11, COACH_BATTLE_YELLOWCARD = 12,
        COACH_BATTLE_BAN = 13, COACH_BATTLE_INJURED = 14, COACH_LOCKER_ROOM_RIOT = 15;
};

// Whether a club's tactic has beaten the opponent's, or was beaten.
struct BattleTacticsRestraintType {
    static constexpr int Restraint = 1, Restrained = 2;
};

} // namespace Kickvale
