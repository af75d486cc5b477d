#pragma once

#include "data/tables/GameEventConfig.h"

#include <initializer_list>
#include <vector>

namespace Kickvale {

// When an event can happen.
struct UserGameEventLibrary {
    static constexpr int PUBLIC = 0, BATTLE_END = 1, WEEK_END = 2, NULL_CLUB = 3;
};

// What an event can change in a club.
struct GameEventClubType {
    static constexpr int CHANGE_COACH = 1, CHANGE_CAPTAIN = 2, CHANGE_PLAYER = 3, ADD_PLAYER = 4;
};

// Something that has happened to the user and waits for his choice.
class GameEvent {
public:
    GameEvent(int id, int configid) : Id(id), ConfigId(configid) {}

    int Id;       // counts the events of a career
    int ConfigId; // its row

    // Any row for his age from one of these libraries; null when there is none.
    static const GameEventUserConfig* Pick(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                           std::initializer_list<int> librarys);

    // What a choice gives him, with a notice of it, and what it takes, as far as he has it.
    static void DoReward(const ThingList& rewards);
    static void DoCost(const ThingList& costs);
};

// One of the player career.
class UserGameEvent : public GameEvent {
public:
    using GameEvent::GameEvent;

    std::vector<const GameEventUserChooseConfig*> GetChooseList() const;
    void DoChoose(int chooseIndex); // the id of a row
};

} // namespace Kickvale
