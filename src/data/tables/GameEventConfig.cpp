/*
 * Decides whether an answer to an event can be paid and writes the message that follows it. The
 * pairs of the table become things at first use and stay in the mutable lists, so the ability
 * named in a message is the one that the kept thing has drawn. GetMessage asks the getters for the
 * values, and FilledMessage puts one of them into the text.
 */
#include "data/tables/GameEventConfig.h"

#include "data/common/StringUtil.h"

namespace Kickvale {

namespace {

// The order of the things decides, not the order of the types: when HP_RATIO stands before
// HP_ABSOLUTE in the rewards, the ratio is found. The pointer belongs to the list.
const ThingBase* FirstOf(const ThingList& things, std::initializer_list<int> types) {
    for (const auto& thing : things)
        if (std::find(types.begin(), types.end(), thing->Id) != types.end()) return thing.get();
    return nullptr;
}

std::string NumberOf(const ThingList& things, std::initializer_list<int> types) {
    const ThingBase* thing = FirstOf(things, types);
    return thing ? thing->GetNumText() : std::string();
}

std::string AbilityOf(const ThingList& things, std::initializer_list<int> types) {
    const ThingBase* thing = FirstOf(things, types);
    return thing ? thing->GetRandAbilityName() : std::string();
}

const ThingList& Made(ThingList& list, const PairList& things) {
    // An empty list counts as not yet made, so an answer without things asks the factory again at
    // each call.
    if (list.empty()) list = ThingFactory::GetThingList(things);
    return list;
}

} // namespace

const ThingList& GameEventChoose::GetCostList() const { return Made(_costList, cost); }

const ThingList& GameEventChoose::GetRewardList() const { return Made(_rewardList, reward); }

bool GameEventChoose::CanPay() const {
    // An empty cost list passes, so an answer that costs nothing can be paid.
    return std::ranges::all_of(GetCostList(), [](const auto& cost) { return cost->Check(); });
}

std::string GameEventChoose::FilledMessage(std::initializer_list<Placeholder> placeholders) const {
    std::string text = message();
    if (text == "0") return {};
    // The order in the caller's braces is the priority: a text with both {energy} and {ability}
    // gets the energy, and {ability} stays as it is.
    for (const Placeholder& placeholder : placeholders)
        if (text.find(placeholder.mark) != text.npos) return Fill(text, placeholder.mark, placeholder.value);
    return text;
}

std::string GameEventUserChooseConfig::GetMessage() const {
    return FilledMessage({{"{energy}", GetRewardEnergy()},
                          {"{add_money}", GetAddMoney()},
                          {"{cost_money}", GetCostMoney()},
                          {"{ability}", GetAbilityName()}});
}

std::string GameEventUserChooseConfig::GetRewardEnergy() const {
    return NumberOf(GetRewardList(), {ThingType::HP_ABSOLUTE, ThingType::HP_RATIO});
}

std::string GameEventUserChooseConfig::GetAddMoney() const {
    return NumberOf(GetRewardList(), {ThingType::MONEY_ABSOLUTE, ThingType::SALARY_RATIO});
}

std::string GameEventUserChooseConfig::GetCostMoney() const {
    return NumberOf(GetCostList(), {ThingType::MONEY_ABSOLUTE, ThingType::SALARY_RATIO});
}

std::string GameEventUserChooseConfig::GetAbilityName() const {
    return AbilityOf(GetRewardList(), {ThingType::RAND_ABILITY_EXP});
}

std::string CoachGameEventUserChooseConfig::GetMessage() const {
    return FilledMessage({{"{energy}", GetRewardEnergy()}, {"{ability}", GetAbilityName()}});
}

std::string CoachGameEventUserChooseConfig::GetRewardEnergy() const {
    return NumberOf(GetRewardList(), {ThingType::COACH_HP_ABSOLUTE, ThingType::COACH_HP_RATIO});
}

std::string CoachGameEventUserChooseConfig::GetAbilityName() const {
    return AbilityOf(GetRewardList(),
                     {ThingType::COACH_RAND_ABILITY_EXP_ABSOLUTE, ThingType::COACH_RAND_ABILITY_EXP_SCORE_100X});
}

} // namespace Kickvale
