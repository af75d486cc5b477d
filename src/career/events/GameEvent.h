#pragma once

#include "data/tables/ConfigManger.h"
#include "data/tables/GameEventConfig.h"

#include <initializer_list>
#include <optional>
#include <string>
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

    // The rows for his age from these libraries.
    static std::vector<const GameEventUserConfig*> FindAll(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                                           std::initializer_list<int> librarys);

protected:
    // What an answer gives him and what it takes, a line each, to be told with what came of it. Nothing when he cannot pay.
    static std::optional<std::string> Settle(const GameEventChoose& choice);
    static void Tell(const std::string& story, const std::string& changes);

private:
    // Each returns a line for everything that it has changed.
    static std::string DoReward(const ThingList& rewards);
    static std::string DoCost(const ThingList& costs);
};

// One with the answers of that table.
template <class Answers>
class EventOf : public GameEvent {
public:
    using GameEvent::GameEvent;

    auto GetChooseList() const {
        const auto* answers = ConfigManger::Instance().GetTable<Answers>();
        return answers ? answers->GetChooseList(ConfigId) : decltype(answers->GetChooseList(0))();
    }

    // The id of a row; false when he cannot pay.
    bool DoChoose(int chooseIndex) {
        const auto* choice = FindConfig<Answers>(chooseIndex);
        if (!choice) return true;
        std::optional<std::string> changes = Settle(*choice);
        if (changes) Tell(choice->GetMessage(), *changes);
        return changes.has_value();
    }
};

} // namespace Kickvale
