#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// What belongs to this device and outlives every career: the save slots, the account, flags and best records.
struct SaveConfig {
    static constexpr int CURRENT_VERSION = 4;

    int version = CURRENT_VERSION;
    bool privacy = false; // the player has agreed that the game talks to other machines

    // Careers by id, in order of creation. The counters only ever grow.
    int unlocked = 0, recordIndex = 0, lastPlayed = 0;
    std::vector<int> records;
    int unlockedCoach = 0, coachRecordIndex = 0, lastPlayedCoach = 0;
    std::vector<int> coachRecords;

    bool evaluated = false, waitingIDFAResult = false, receiveIDFAReward = false;
    bool unlockCoach = false, IsPlayerSeasonFinished = false, IsCoachGamePlayed = false;

    std::string accountId;
    bool diamondHasSynced = false, googlePlayLogin = false, gameCenterLogin = false, IsUploadUserInfo = false;
    int recruitCount = 0;
    std::string loginTime; // of the last recruit offer

    // The best footballer of this device: in the world cup, in the continental cup, and for each national team.
    int WCLGoalCount = 0, WCLAssistCount = 0, WCLChampionCount = 0;
    std::string WCLPlayerName;
    int CLGoalCount = 0, CLAssistCount = 0, CLChampionCount = 0;
    std::string CLPlayerName;
    int CLScore = 0;
    OrderedMap<int, int> NativeFirstAchievement, NativeSecondAchievement, NativeWCScore, NativeGoalCount;
    OrderedMap<int, std::string> NativePlayerName;

    // The one national team that versions below 4 knew.
    int FirstAchievement = 0, SecondAchievement = 0, InnerScore = 0, ChineseGoalCount = 0;
    std::string ChinesePlayerName;

    // Diamonds from honours by reward scene: on the day DayOfYear, and in all.
    int DayOfYear = 0;
    OrderedMap<int, int> TodayDiamondDic, TotoalDiamondDic;

    uint8_t ReserveA = 0, ReserveB = 0;
    int A = 0, B = 0;

    NAMED_RECORD((0, version)(1, privacy)(2, unlocked)(3, recordIndex)(4, lastPlayed)(5, evaluated)
        (6, waitingIDFAResult)(7, receiveIDFAReward)(8, unlockCoach)(9, records)(10, unlockedCoach)
        (11, coachRecordIndex)(12, lastPlayedCoach)(13, coachRecords)(14, accountId)(15, diamondHasSynced)
        (16, googlePlayLogin)(17, gameCenterLogin)(18, recruitCount)(19, loginTime)(20, IsPlayerSeasonFinished)
        (21, IsCoachGamePlayed)(22, IsUploadUserInfo)(23, WCLGoalCount)(24, WCLAssistCount)(25, WCLChampionCount)
        (26, FirstAchievement)(27, SecondAchievement)(28, InnerScore)(29, WCLPlayerName)(30, ChinesePlayerName)
        (31, ChineseGoalCount)(32, DayOfYear)(33, TodayDiamondDic)(34, TotoalDiamondDic)(35, ReserveA)(36, ReserveB)
        (37, NativeFirstAchievement)(38, NativeSecondAchievement)(39, NativeWCScore)(40, NativePlayerName)
        (41, NativeGoalCount)(42, CLGoalCount)(43, CLAssistCount)(44, CLChampionCount)(45, A)(46, B)
        (47, CLPlayerName)(48, CLScore))
};

// Progress towards one achievement. There is none before the first step.
struct AchievementSave {
    int id = 0, progress = 0;
    bool reported = false, isNew = false;

    NAMED_RECORD((0, id)(1, progress)(2, reported)(3, isNew))
};

struct AchievementSaveConfig {
    OrderedMap<int, AchievementSave> achievementSave;
    OrderedMap<int, OrderedMap<int, int>> specialSave; // counters that some achievements need, by a key of their own
    int version = 0; // of the achievements' targets

    NAMED_RECORD((0, achievementSave)(1, specialSave)(2, version))
};

} // namespace Kickvale
