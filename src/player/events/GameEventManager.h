#pragma once

#include "career/events/RandomEvents.h"
#include "framework/Singleton.h"

namespace Kickvale {

using UserGameEvent = EventOf<GameEventUserChooseConfigTable>;

// The random events of the player career, and the clubs that moved between its leagues.
class GameEventManager : public Tavo::Singleton<GameEventManager>, public RandomEvents<UserGameEvent> {
public:
    void ChooseUserGameEvent(int chooseIndex); // takes the id of an answer's row; the caller must save

    void AddClubChangeLeagueEvent(int clubId, int leagueId) { _clubLeagueDic.Add(clubId, leagueId); }

    void LoadData(const GameEventSaveData& data);
    GameEventSaveData PackData() const { return Pack(); }

private:
    bool CanHappen() const override;
    std::vector<const GameEventUserConfig*> GetUserEvents(int library) const override;
};

} // namespace Kickvale
