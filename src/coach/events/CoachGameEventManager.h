#pragma once

#include "career/events/RandomEvents.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

namespace Kickvale {

using CoachUserGameEvent = EventOf<CoachGameEventUserChooseConfigTable>;

// The random events of the coach's career, and the clubs that moved between its leagues. A week without an event
// teaches the coach something too.
class CoachGameEventManager : public Tavo::Singleton<CoachGameEventManager>,
                              public RandomEvents<CoachUserGameEvent>,
                              public IRecord {
public:
    void ChooseUserGameEvent(int chooseIndex); // the id of a row

    void AddClubChangeLeagueEvent(int clubId, int leagueId);

    // Load this before the clubs and the leagues: it moves clubs to other leagues.
    bool LoadData() override;
    void Save() override;

private:
    std::vector<const GameEventUserConfig*> GetUserEvents(int library) const override;
    void TriggerNothingHappened() override;
};

} // namespace Kickvale
