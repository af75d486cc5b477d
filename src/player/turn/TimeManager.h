#pragma once

#include "career/turn/Calendar.h"
#include "framework/Singleton.h"
#include "persistence/records/CareerSaveData.h"

namespace Kickvale {

// The calendar of the player career. The footballer's match is played on its day, and the turn ends with its results.
class TimeManager : public Tavo::Singleton<TimeManager>, public Calendar {
public:
    TimeManager();

    // When a career is entered, and when it is left.
    void Init() { Begin(); }
    void Logout() { End(); }

    bool IsWCLBattleDay(int64_t date) const;

    void LoadData(const TimeSaveData& data);
    TimeSaveData PackData() const;

    void DevSetNowTime(int64_t time) override;

private:
    engine::Routine<> DoNext() override;
    void PrepareTurn() override;
    engine::Routine<> PlayDay() override;
    bool HasBattle() const override;
    const LeagueManagerBase& Leagues() const override;
    void EndDays(int days) override;
    void ShowTurn() override;
    const League* GetUserLeague() const override;

    void OnTimeChange(int days, int nextType);
    void OnWeekChange() override;
    void OnCheckRetireMessage();
    void TriggerEvent();
};

} // namespace Kickvale
