#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

struct TutorialEnums {
    enum class TutorialId : int {
        Train = 0, RoutineTrain, GameStart, ClubEnter, NextBtn, TrainMessage, BattleStart, BattleEnd, TutorialEnd,
        CoachStart = 1000,
        VersusStart = 2000, VersusEnroll, VersusOperateTip, VersusOperate, VersusEnded,
    };
};

// The steps that the user has seen; their value is always true.
struct TutorialSaveData {
    OrderedMap<TutorialEnums::TutorialId, bool> Tutorial;

    NAMED_RECORD((0, Tutorial))
};

struct TimeSaveData {
    int64_t NowTime = 0, WeekSettleTime = 0;

    NAMED_RECORD((0, NowTime)(1, WeekSettleTime))
};

struct GameEventSaveData {
    int EventIndex = 0;            // running number of the next event, not its row's id
    int BattleEndTriggerRatio = 0; // chance of an event after the next match, in percent
    int64_t ClubEventTriggerTime = 0;
    OrderedMap<int, int> ClubLeagueDic; // the present league of each club that has changed its league
    std::vector<int> ToldEvents;        // rows that have happened, each once, the last one at the end
    int OpenEvent = 0;                  // the row of the event that waits for an answer

    NAMED_RECORD((0, EventIndex)(1, BattleEndTriggerRatio)(2, ClubEventTriggerTime)(3, ClubLeagueDic)(4, ToldEvents)
                 (5, OpenEvent))
};

} // namespace Kickvale
