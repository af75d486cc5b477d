#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// The levels of one routine training: the user's own and those of his club's grounds.
struct RoutineTrainSaveData {
    int Id = 0, UserAddLevel = 0, ClubAddLevel = 0;

    NAMED_RECORD((0, Id)(1, UserAddLevel)(2, ClubAddLevel))
};

struct UserSkillState {
    static constexpr int TRAINING = 0, UNTRAINED = 1, COMPLETE = 2, DOUBLE = 3;
};

struct SkillTrain {
    int Id = 0;
    int64_t BeginTime = 0, EndTime = 0;
    int State = UserSkillState::UNTRAINED;
    bool Speedup = false; // each training can be sped up once

    NAMED_RECORD((0, Id)(1, BeginTime)(2, EndTime)(3, State)(4, Speedup))
};

// The early-morning training on offer, and what it left behind.
struct LosAngelesTrain {
    std::vector<int> List; // the abilities to choose from
    int64_t BeginTime = 0, EndTime = 0;
    int64_t BuffBeginTime = 0, BuffEndTime = 0;
    bool IsHandle = false; // taken or cancelled
    int GetExp = 0;

    NAMED_RECORD((0, List)(1, BeginTime)(2, EndTime)(3, BuffBeginTime)(4, BuffEndTime)(5, IsHandle)(6, GetExp))
};

struct TrainSaveData {
    int RoutineTrainPoint = 0; // not yet placed
    OrderedMap<int, RoutineTrainSaveData> Routines;
    OrderedMap<int, SkillTrain> Skills; // only those ever begun
    int SkillPT = 0, PowerPT = 0;       // personal trainers, and up to when they are paid
    int64_t SkillPTSettleTime = 0, PowerPTSettleTime = 0;
    bool RedPointNotice = false;
    Kickvale::LosAngelesTrain LosAngelesTrain;

    NAMED_RECORD((0, RoutineTrainPoint)(1, Routines)(2, Skills)(3, SkillPT)(4, SkillPTSettleTime)(5, PowerPT)
        (6, PowerPTSettleTime)(7, RedPointNotice)(8, LosAngelesTrain))
};

} // namespace Kickvale
