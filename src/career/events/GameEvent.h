#pragma once

#include "data/tables/ConfigManger.h"
#include "data/tables/GameEventConfig.h"

#include <algorithm>
#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

// When an event can happen.
struct UserGameEventLibrary {
    static constexpr int PUBLIC = 0, BATTLE_END = 1, WEEK_END = 2, NULL_CLUB = 3;
    static constexpr int AWAY_BATTLE_END = 4; // after a match at another ground; only for footballers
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

    // The rows for this age from these libraries.
    static std::vector<const GameEventUserConfig*> FindAll(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                                           const std::vector<int>& librarys);

    // Removes events with an answer that would bring nothing, because the user has as much of it as he can have.
    template <class Answers>
    static void LeaveOutEmpty(std::vector<const GameEventUserConfig*>& events) {
        const auto* answers = ConfigManger::Instance().GetTable<Answers>();
        auto isFull = [](const auto& reward) { return reward->IsFull(); };
        auto isEmpty = [=](const auto* answer) {
            const ThingList& rewards = answer->GetRewardList();
            return !rewards.empty() && std::ranges::all_of(rewards, isFull);
        };
        std::erase_if(events, [=](const GameEventUserConfig* event) {
            return answers && std::ranges::any_of(answers->GetChooseList(event->id), isEmpty);
        });
    }

protected:
    // Gives the user what an answer brings and takes what it costs. Returns a line for each change; nothing when he
    // cannot pay.
    static std::optional<std::string> Settle(const GameEventChoose& choice);
    static void Tell(const std::string& story, const std::string& changes);

private:
    // Each returns a line for everything that it has changed.
    static std::string DoReward(const ThingList& rewards);
    static std::string DoCost(const ThingList& costs);
};

// An event whose answers stand in the table `Answers`.
template <class Answers>
class EventOf : public GameEvent {
public:
    using GameEvent::GameEvent;

    auto GetChooseList() const {
        const auto* answers = ConfigManger::Instance().GetTable<Answers>();
        return answers ? answers->GetChooseList(ConfigId) : decltype(answers->GetChooseList(0))();
    }

    // Takes the id of an answer's row; false when the user cannot pay.
    bool DoChoose(int chooseIndex) {
        const auto* choice = FindConfig<Answers>(chooseIndex);
        if (!choice) return true;
        std::optional<std::string> changes = Settle(*choice);
        if (changes) Tell(choice->GetMessage(), *changes);
        return changes.has_value();
    }
};

} // namespace Kickvale
