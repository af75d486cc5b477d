#pragma once

#include "career/inbox/InboxMessages.h"
#include "career/person/Person.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameEventConfig.h"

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

    static void DoReward(const ThingList& rewards); // also shows a notice of them
    static void DoCost(const ThingList& costs);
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
        if (!choice->CanPay()) return false;
        DoReward(choice->GetRewardList());
        DoCost(choice->GetCostList());
        Person::Current()->AddMessage(UserGameEventMessage(choice->GetMessage()));
        return true;
    }
};

} // namespace Kickvale
