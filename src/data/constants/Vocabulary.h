#pragma once

namespace Kickvale {

struct PositionId {
    static constexpr int FW = 1, CF = 2, LW = 3, RW = 4, AMC = 5, ML = 6, MR = 7, MC = 8, DM = 9, DL = 10,
        DR = 11, DC = 12, GK = 13;
};

// The four lines of a team.
struct PlayerPositionType {
    static constexpr int FORWARD_FIELD = 1, MID_FIELD = 2, BACK_FIELD = 3, GOAL_KEEPER = 4;
};

struct AttributeType {
    static constexpr int Atk = 1, Def = 2, Speed = 3, Power = 4, Strength = 5, Technique = 6, Atk_And_Def = 7;
};

// The abilities that rules ask for by name.
struct AbilityId {
    static constexpr int SHOOT = 1, PASS_THE_BALL = 4, ENDURANCE = 10, WILL_POWER = 12, CORNER_KICK = 15,
        CONTROL_THE_BALL = 18;
};

struct CoachAbilityId {
    static constexpr int FORMATION = 1, TACTICS = 2, STATUS_TRAIN = 3, TRAINING_LEVEL = 4, LOCKER_ROOM_PRESTIGE = 5,
        PERSONAL_CHARISMA = 6;
};

struct InjuryType {
    static constexpr int NORMAL = 1, SLIGHT_INJURY = 2, SERIOUS_INJURY = 3;
};

struct TreatmentType {
    static constexpr int OPERATION = 1, CONSERVATIVE = 2, GIVE_UP = 3, DIAMOND = 4;
};

// Kinds of personal trainers.
struct PTType {
    static constexpr int POWER = 1, SKILL = 2, COACH_POWER = 1, COACH_TACTICS = 2;
};

// Form.
struct PlayerStatus {
    static constexpr int VERY_GOOD = 5, GOOD = 4, NORMAL = 3, DOWN = 2, VERY_DOWN = 1;
};

struct ClubTargetIsUpgrade {
    static constexpr int NOT_CARE = 0, NOT_CHANGE = 1, UPGRADE = 2, DOWNGRADE = 3;
};

struct ClubTargetTargetType {
    static constexpr int APPOINT_TARGET_RANK = 1, RANGE_TARGET_RANK = 2;
};

struct CountryType {
    static constexpr int China = 1, America = 2, Holand = 4, Germany = 104, France = 105;
};

struct PlayModelType {
    static constexpr int Player = 1, Coach = 2, Versus = 3;
};

// A footballer is exhausted or tired at or below these stamina values.
struct PlayerHPStatus {
    static constexpr int EXHAUSTED = 10, TIRED = 50;
};

struct CollectiveTalkState {
    static constexpr int INIT = 0, CREATE = 1, DONE = 2, NOT_CARE = 3;
};

using LockerRoomRiotState = CollectiveTalkState;

// Kinds of competitions; the two cups have one row each, with this id.
struct LeagueType {
    static constexpr int NORMAL = 1001, NORMAL_RESERVE = 1002, CHAMPIONS_LEAGUE = 2001, WORLD_CUP = 3001,
                         CHAMPIONS_LEAGUE_RESERVE = 9001;
};

// The rounds of the continental cup. The world cup's have the same numbers up to the semi-finals.
struct ChampionsLeagueRoundType {
    static constexpr int GROUP_STAGE = 1, ELIMINATION_16_IN_8 = 2, ELIMINATION_8_IN_4 = 3, SEMIFINALS = 4, FINALS = 5;
};

// A stored country 4 is read as `Holand`.
struct CountryCodeConst {
    static constexpr int Holand = 1000168, Turkey = 1000227;
};

struct UIConfig {
    static constexpr int AbilityCount = 12, CoachAbilityCount = 6, PlayerCountPerClub = 14;
};

// A club's trust and what changes it. It adds WEEK_BACK each week; at 84 or less a footballer may be left out.
struct GoodFeelingConst {
    static constexpr int INIT_MAX = 100, APPLY_SALARY_ADJUSTMENT_FAIL = 20,
        APPLY_SALARY_ADJUSTMENT_SUCCESS = 10, JOB_HOPPING = 50, GET_MVP = 5, WEEK_BACK = 2,
        COACH_BATTLE_WIN = 2, COACH_BATTEL_LOSE = 1, COACH_CLUB_TARGET_ACHIEVE = 30,
        COACH_CLUB_TARGET_NOT_ACHIEVE = 30;
};

// Why something happened to the user.
struct Reason {
    static constexpr int NotPlayGoodFeeling = 1, NotPlayBan = 2, NotPlayHurt = 3, NotPlayHpNotEnough = 4,
        NotPlayCompete = 5, CHANGE_HP_BY_AD = 6, CHANGE_HP_BY_DAY_BACK = 7, CHANGE_HP_BY_THING = 8,
        CHANGE_HP_BY_BATTLE = 9, CHANGE_HP_BY_SKILL = 10, CHANGE_HP_BY_TRAIN = 11, RECOVERY_NATURAL = 12,
        RECOVERY_OPERATION = 13, RECOVERY_CONSERVATIVE = 14, JOBHOPPING_ERROR_CLUB_NULL = 15,
        JOBHOPPING_ERROR_12_WEEK = 16, JOBHOPPING_ERROR_TODAY = 17, FIRE_CONTINUE_LOSE = 18,
        FIRE_CLUBTARGET = 19, FIRE_GOODFEELING = 20, FIRE_MAKETROUBLE = 21, RECOVERY_DIAMOND = 22,
        JOBHOPPING_ERROR_RETIRED = 23;
};

} // namespace Kickvale
