#pragma once

#include "career/events/ClubLeagueRecord.h"
#include "career/events/GameEvent.h"
#include "framework/Singleton.h"
#include "persistence/records/CareerSaveData.h"

#include <memory>

namespace Kickvale {

// The random events of the player career, and the clubs that moved between its leagues.
class GameEventManager : public Tavo::Singleton<GameEventManager> {
public:
    // When a career is entered, and when it is left.
    void Init();
    void Dispose();

    // After a turn: without a match of his side, and with one.
    void TriggerUserGameEventWeek();
    void TriggerUserGameEventBattleEnd();

    // What waits for his choice; null when nothing does. It is not saved; who hands in the choice saves.
    std::unique_ptr<Kickvale::UserGameEvent> UserGameEvent;
    void ChooseUserGameEvent(int chooseIndex); // the id of a row
    void ClearUserGameEvent() { UserGameEvent.reset(); }

    void AddClubChangeLeagueEvent(int clubId, int leagueId) { _clubLeagueDic.Add(clubId, leagueId); }

    // The leagues must not have their seasons yet: this moves their clubs.
    void LoadData(const GameEventSaveData& data);
    GameEventSaveData PackData() const;

private:
    void TriggerUserGameEvent(int library);

    int _eventIndex = 0;
    int _battleEndTriggerRatio = 0; // percent
    int64_t _clubEventTriggerTime = 0;
    ClubLeagueRecord _clubLeagueDic;
};

} // namespace Kickvale
