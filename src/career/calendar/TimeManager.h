#pragma once

#include "career/calendar/DatedChecks.h"
#include "data/world/BattleMiniData.h"
#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"
#include "persistence/records/CareerSaveData.h"

namespace Kickvale {

// How a turn ended: with a match of the user's side, or after a week without one.
struct NextType {
    static constexpr int BATTLE = 1, WEEK = 2;
};

// The calendar of the player career. It moves the whole world forward, a turn at a time.
class TimeManager : public Tavo::Singleton<TimeManager> {
public:
    // When a career is entered, and when it is left. A running turn is dropped: it was never saved.
    void Init();
    void Logout();

    // One turn: days pass until the user's side has played, seven at most, and then their results are shown. Does
    // nothing while a turn runs, while the career rests after a season, and once it is over.
    void Next();
    bool IsRunning() const { return _routines.IsRunning(_turn); }

    // The end of the career.
    bool IsTimeToRetire() const;
    bool IsLastYearToRetire() const;

    // What lies ahead: his match within a week, null when there is none.
    const BattleMiniData* GetUserNextBattleInfo() const;
    bool IsWCLBattleDay(int64_t date) const;

    void LoadData(const TimeSaveData& data);
    TimeSaveData PackData() const;

    // For the developer: another date, and turns until the last match day of the season or eleven of them.
    void DevSetNowTime(int64_t time);
    void Dev_Next();

private:
    bool CheckCDCreate();
    bool CheckSeasonCd();

    engine::Routine<> DoNext();
    engine::Routine<> DoDevNext();
    engine::Routine<int> StartNext(); // the days that count
    void NewDay(int index);

    void OnTimeChange(int days, int nextType);
    void OnWeekChange();
    void OnCheckMessage();
    void OnCheckRetireMessage();
    void TriggerEvent();

    int64_t _oldTime = 0; // at the start of the turn
    int64_t _weekSettleTime = 0;
    int _nextType = NextType::WEEK;
    DatedChecks _datedChecks;
    engine::RoutineSet _routines;
    engine::RoutineId _turn = 0;
};

} // namespace Kickvale
