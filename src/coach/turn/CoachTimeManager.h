#pragma once

#include "career/turn/Calendar.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The calendar of the coach's career. A turn stops on the day of the user's match; what follows the days waits until he
// has led his side through both halves.
class CoachTimeManager : public Tavo::Singleton<CoachTimeManager>, public Calendar, public IRecord {
public:
    CoachTimeManager();

    // When a career is entered, and when it is left.
    void Init() { Begin(); }
    void Logout() { End(); }

    // Also true when the coach retired before his last day.
    bool IsTimeToRetire() const override;

    // Called after a turn's days, and once the user's match is over: settles the week, the world and the coach, then
    // saves them.
    void OnTimeChange();
    void ShowBattleUI(); // the user's match, or the results of the turn

    bool LoadData() override;
    void Save() override;

    void DevSetNowTime(int64_t now) override;

private:
    engine::Routine<> DoNext() override;
    engine::Routine<> DoDevNext() override;
    void PrepareTurn() override;
    engine::Routine<> PlayDay() override;
    bool HasBattle() const override;
    const LeagueManagerBase& Leagues() const override;
    void EndDays(int days) override;
    void ShowTurn() override { ShowBattleUI(); }
    const League* GetUserLeague() const override;

    void OnTimeChangeImpl(int days);
    void OnWeekChange() override;

    int _changeDays = 0; // of the last turn
};

} // namespace Kickvale
