#pragma once

#include "data/tables/IdentityConfigTable.h"
#include "data/tables/ThingBase.h"

namespace Kickvale {

// Something that happens to the user and asks for a choice.
struct GameEventUserConfig : BaseConfig {
    TextKey Name;
    std::string Icon;
    TextKey Desc;
    int Library = 0; // UserGameEventLibrary: when it can happen
    int MINAge = 0, MAXAge = 0;

    void Describe(auto& row) {
        row("id", id)("Name", Name)("Icon", Icon)("Desc", Desc)("Library", Library)("MINAge", MINAge);
        row("MAXAge", MAXAge);
    }
};
using CoachGameEventUserConfig = GameEventUserConfig;
class GameEventUserConfigTable : public IdentityConfigTable<GameEventUserConfig> {};
class CoachGameEventUserConfigTable : public IdentityConfigTable<CoachGameEventUserConfig> {};

// One answer to an event: what it costs, what it gives and what is told afterwards.
struct GameEventChoose : BaseConfig {
    int gameEventId = 0;
    TextKey desc;
    PairList cost, reward; // types and numbers of things
    TextKey message;       // "0": none

    // Made at the first call and kept, because a thing remembers which ability it has drawn.
    const ThingList& GetCostList() const;
    const ThingList& GetRewardList() const;
    bool CanPay() const;

    void Describe(auto& row) {
        row("id", id)("gameEventId", gameEventId)("desc", desc)("cost", cost)("reward", reward);
        row("message", message);
    }

protected:
    // The message with one kind of placeholder filled in: the first of these that it holds.
    struct Placeholder {
        std::string_view mark;
        std::string value;
    };
    std::string FilledMessage(std::initializer_list<Placeholder> placeholders) const;

private:
    mutable ThingList _costList, _rewardList;
};

struct GameEventUserChooseConfig : GameEventChoose {
    std::string GetMessage() const;
    std::string GetRewardEnergy() const;
    std::string GetAddMoney() const;
    std::string GetCostMoney() const;
    std::string GetAbilityName() const;
};
class GameEventUserChooseConfigTable : public IdentityConfigTable<GameEventUserChooseConfig> {
public:
    auto GetChooseList(int gameEventId) const { return Where(&GameEventChoose::gameEventId, gameEventId); }
};

struct CoachGameEventUserChooseConfig : GameEventChoose {
    std::string GetMessage() const;
    std::string GetRewardEnergy() const;
    std::string GetAbilityName() const;
};
class CoachGameEventUserChooseConfigTable : public IdentityConfigTable<CoachGameEventUserChooseConfig> {
public:
    auto GetChooseList(int gameEventId) const { return Where(&GameEventChoose::gameEventId, gameEventId); }
};

} // namespace Kickvale
