#pragma once

#include "career/turn/Calendar.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The calendar of the coach's career. A turn stops on the day of his match; what follows the days waits until he has led
// his side through both halves.
class CoachTimeManager : public Tavo::Singleton<CoachTimeManager>, public Calendar, public IRecord {
public:
    CoachTimeManager();

    // When a career is entered, and when it is left.
    void Init() { Begin(); }
    void Logout() { End(); }

    // He may also have retired before his last day.
    bool IsTimeToRetire() const override;

    // After a turn's days, and once his match is over: the week, the world, his own life. Then all of it is saved.
    void OnTimeChange();
    void ShowBattleUI(); // his match, or what the turn has brought

    bool LoadData() override;
    void Save() override;

    void DevSetNowTime(int64_t now) override;

private:
    engine::Routine<> DoNext() override;
    engine::Routine<> DoDevNext() override;
    void PrepareTurn() override;
    engine::Routine<> PlayDay() override;
    bool HasBattle() const override;
    const BattleMiniData* GetBattleOn(int64_t date) const override;
    void EndDays(int days) override;
    void ShowTurn() override { ShowBattleUI(); }
    const League* GetUserLeague() const override;

    void OnTimeChangeImpl(int days);
    void OnWeekChange() override;

    int _changeDays = 0; // of the last turn
};

} // namespace Kickvale
