#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// What the save slots show of a footballer, so that his whole career need not be read.
struct UserMiniSaveData {
    std::string Icon, Name;
    int ClubId = 0, Country = 0, Position = 0, Age = 0, Fans = 0, Money = 0;
    int64_t CreateTime = 0;
    int AbilityTotalLevel = 0, TotalHonorCount = 0, GainHonorCount = 0;
    float SpeedP = 0, PowerP = 0, TechP = 0, DefP = 0, AtkP = 0, StrengthP = 0; // parts of 1
    bool IsRetire = false;
    int Version = 0; // of the tables that the career is played with
    std::string ClubName, ClubIcon;

    NAMED_RECORD((0, Icon)(1, Name)(2, ClubId)(3, Country)(4, Position)(5, Age)(6, Fans)(7, Money)(8, CreateTime)
        (9, AbilityTotalLevel)(10, TotalHonorCount)(11, GainHonorCount)(12, SpeedP)(13, PowerP)(14, TechP)(15, DefP)
        (16, AtkP)(17, StrengthP)(18, IsRetire)(19, Version)(20, ClubName)(21, ClubIcon))
};

// The slot list, by record index.
struct MiniRecords {
    OrderedMap<int, UserMiniSaveData> MiniSaveDataDict;

    NAMED_RECORD((0, MiniSaveDataDict))
};

} // namespace Kickvale
