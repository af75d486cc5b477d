#pragma once

#include "career/events/ClubLeagueRecord.h"
#include "career/events/GameEvent.h"
#include "career/events/Things.h"
#include "career/events/ToldEvents.h"
#include "career/person/Person.h"
#include "career/results/ResultReports.h"
#include "career/turn/Calendar.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/XShake.h"
#include "persistence/records/CareerSaveData.h"

#include <algorithm>
#include <memory>

namespace Kickvale {

// The random events of a career, and the clubs that moved between its leagues.
template <class Event>
class RandomEvents {
public:
    // When a career is entered, and when it is left.
    void Init();
    void Dispose();

    // After a turn: without a match of the user's side, and with one.
    void TriggerUserGameEventWeek();
    void TriggerUserGameEventBattleEnd();

    // The event that waits for the user's choice, or null. A game that is closed shows it again at the next login.
    std::unique_ptr<Event> UserGameEvent;
    void ClearUserGameEvent() { UserGameEvent.reset(); }

protected:
    virtual ~RandomEvents() = default;

    // None happens after the last match of the career: most bring something for the next one.
    virtual bool CanHappen() const { return !Person::Current()->Days().HasPlayedLastMatch(); }
    virtual std::vector<const GameEventUserConfig*> GetUserEvents(int library) const = 0; // that suit the user now
    virtual void TriggerNothingHappened() {}                                              // in a week without an event

    bool Choose(int chooseIndex); // false when no event waits, or the user cannot pay

    // The leagues must not have their seasons yet: this moves their clubs.
    void Load(const GameEventSaveData& data, LeagueManagerBase& leagues);
    GameEventSaveData Pack() const;

    ClubLeagueRecord _clubLeagueDic;

private:
    void TriggerUserGameEvent(int library);
    const GameEventUserConfig* PickOneUserEvent(int library) const; // null when none suits the user now

    ToldEvents _told;
    int _eventIndex = 0;
    int _battleEndTriggerRatio = 0; // percent
    int64_t _clubEventTriggerTime = 0;
};

template <class Event>
void RandomEvents<Event>::Init() {
    Things::Use();
    Dispose();
    _eventIndex = 1;
}

template <class Event>
void RandomEvents<Event>::Dispose() {
    ClearUserGameEvent();
    _eventIndex = _battleEndTriggerRatio = 0;
    _clubEventTriggerTime = 0;
    _clubLeagueDic.Clear();
    _told = {};
}

template <class Event>
void RandomEvents<Event>::TriggerUserGameEventWeek() {
    constexpr int WEEK_END_TRIGGER_PERCENTAGE = 40;
    if (!CanHappen()) return;
    if (XShake::PercentageResult(WEEK_END_TRIGGER_PERCENTAGE)) TriggerUserGameEvent(UserGameEventLibrary::WEEK_END);
    else TriggerNothingHappened();
}

template <class Event>
void RandomEvents<Event>::TriggerUserGameEventBattleEnd() {
    constexpr int BATTTLE_END_TRIGGER_PERCENTAGE_ADD = 5; // after each match without an event
    if (!CanHappen()) return;
    _battleEndTriggerRatio += BATTTLE_END_TRIGGER_PERCENTAGE_ADD;
    if (!XShake::PercentageResult(_battleEndTriggerRatio)) return;
    _battleEndTriggerRatio = 0;
    TriggerUserGameEvent(UserGameEventLibrary::BATTLE_END);
}

template <class Event>
void RandomEvents<Event>::TriggerUserGameEvent(int library) {
    ClearUserGameEvent();
    const GameEventUserConfig* row = PickOneUserEvent(library);
    if (!row) return;
    _told.Add(row->id);
    UserGameEvent = std::make_unique<Event>(_eventIndex++, row->id);
    ResultReports::Instance().AddGameEventUI();
}

// Skips events of which the user can pay for no answer, because the event's screen closes only with an answer.
template <class Event>
const GameEventUserConfig* RandomEvents<Event>::PickOneUserEvent(int library) const {
    std::vector<const GameEventUserConfig*> rows = GetUserEvents(library);
    auto canPay = [](const GameEventChoose* answer) { return answer->CanPay(); };
    while (const GameEventUserConfig* row = _told.Draw(rows)) {
        if (std::ranges::any_of(Event(0, row->id).GetChooseList(), canPay)) return row;
        std::erase(rows, row);
    }
    return nullptr;
}

template <class Event>
bool RandomEvents<Event>::Choose(int chooseIndex) {
    if (!UserGameEvent || !UserGameEvent->DoChoose(chooseIndex)) return false;
    ClearUserGameEvent();
    return true;
}

// ChangeClubLeague makes the leagues report each move, which records it again.
template <class Event>
void RandomEvents<Event>::Load(const GameEventSaveData& data, LeagueManagerBase& leagues) {
    _eventIndex = data.EventIndex;
    _battleEndTriggerRatio = data.BattleEndTriggerRatio;
    _clubEventTriggerTime = data.ClubEventTriggerTime;
    _told.SetIds(data.ToldEvents);
    auto open = std::make_unique<Event>(_eventIndex - 1, data.OpenEvent);
    if (!open->GetChooseList().empty()) {
        UserGameEvent = std::move(open);
        ResultReports::Instance().AddGameEventUI();
    }
    for (const auto& [clubId, leagueId] : data.ClubLeagueDic) {
        ClubBase* club = leagues.FindClub(clubId);
        League* from = club ? leagues.GetDomesticLeague(club->LeagueId) : nullptr;
        League* to = leagues.GetDomesticLeague(leagueId);
        if (from && to) leagues.ChangeClubLeague(*club, *from, *to);
    }
}

template <class Event>
GameEventSaveData RandomEvents<Event>::Pack() const {
    return {.EventIndex = _eventIndex,
            .BattleEndTriggerRatio = _battleEndTriggerRatio,
            .ClubEventTriggerTime = _clubEventTriggerTime,
            .ClubLeagueDic = _clubLeagueDic.GetLeagues(),
            .ToldEvents = _told.GetIds(),
            .OpenEvent = UserGameEvent ? UserGameEvent->ConfigId : 0};
}

} // namespace Kickvale
