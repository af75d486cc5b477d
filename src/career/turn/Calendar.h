#pragma once

#include "career/turn/DatedChecks.h"
#include "engine/RoutineSet.h"

namespace Kickvale {

enum class LangID : int;
class League;
class LeagueManagerBase;
struct BattleMiniData;

// How a turn ended: with a match of the user's side, or after a week without one.
struct NextType {
    static constexpr int BATTLE = 1, WEEK = 2;
};

// The calendar of a career. It moves the whole world forward, a turn at a time; each career derives from it and says
// what a day and a turn bring.
class Calendar {
public:
    // One turn: days pass until the user's side has a match, seven at most, and then the first of their results opens.
    // Does nothing while a turn runs, while the career rests after a season, and once it is over.
    void Next();
    bool IsRunning() const { return _routines.IsRunning(_turn); }
    int64_t GetPayDay() const; // the next one
    bool DaysPass() const { return IsRunning() && _daysPass; }

    virtual bool IsTimeToRetire() const;
    bool IsLastYear() const; // the last year before the career must end

    // The user has no match left until then. What would help him in one is not offered any more.
    bool HasPlayedLastMatch() const;

    // For the developer: turns until the last match day of the season, or eleven of them.
    void Dev_Next();
    virtual void DevSetNowTime(int64_t now) = 0;

    // What lies ahead: the user's match within a week, null when there is none.
    const BattleMiniData* GetUserNextBattleInfo() const;

protected:
    // Where the careers differ in data only.
    struct Terms {
        int64_t (*firstDay)();
        int64_t (*retireDay)();
        std::span<const DatedChecks::Row> checks;

        // The rest after a season: what the network dialog says if it cannot begin or end, and the notice of its end.
        const char *noTimeToBegin, *noTimeToEnd, *notice;
        LangID noticeText;
    };
    explicit Calendar(const Terms& terms) : _terms(terms), _datedChecks(terms.checks) {}
    virtual ~Calendar() = default;

    // When a career begins, and when it is left. A running turn is dropped: it was never saved.
    void Begin();
    void End();

    // Sets the date of a saved career. Throws when it cannot belong to this career: with a damaged save the days would
    // never end.
    void LoadDate(int64_t now, int64_t weekSettled);

    // The turn, from its first day to what is shown of it.
    virtual engine::Routine<> DoNext() = 0;
    engine::Routine<int> StartNext(); // returns the days on which the user had no match
    virtual void PrepareTurn() = 0;   // removes what the last turn has left
    virtual engine::Routine<> PlayDay() = 0;
    virtual bool HasBattle() const = 0; // the day brought a match of the user
    virtual const LeagueManagerBase& Leagues() const = 0;

    void SettleWeek(); // the salary, and what else a week brings; at most one week a turn
    virtual void OnWeekChange() = 0;

    // The developer's turns: what their days leave behind, and what is shown at the end.
    virtual engine::Routine<> DoDevNext();
    virtual void EndDays(int days) = 0;
    virtual void ShowTurn() = 0;
    virtual const League* GetUserLeague() const = 0;

    const Terms _terms;
    int64_t _oldTime = 0; // at the start of the turn
    int64_t _weekSettleTime = 0;
    int _nextType = NextType::WEEK;

private:
    engine::Routine<> Turn(engine::Routine<> days);
    bool CheckCDCreate();
    bool CheckSeasonCd(); // true when the career does not rest
    void NewDay(int index);

    DatedChecks _datedChecks;
    engine::RoutineSet _routines;
    engine::RoutineId _turn = 0;
    bool _daysPass = false;
};

} // namespace Kickvale
