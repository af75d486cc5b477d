#include "career/events/GameEvent.h"

#include "career/inbox/InboxMessages.h"
#include "career/person/Person.h"
#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "framework/EventManager.h"

#include <algorithm>
#include <sstream>

namespace Kickvale {

using Tavo::EventManager;

std::vector<const GameEventUserConfig*> GameEvent::FindAll(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                                           const std::vector<int>& librarys) {
    std::vector<const GameEventUserConfig*> found;
    for (const GameEventUserConfig& row : events.GetConfigList())
        if (row.MINAge <= age && age <= row.MAXAge && std::ranges::find(librarys, row.Library) != librarys.end())
            found.push_back(&row);
    return found;
}

std::optional<std::string> GameEvent::Settle(const GameEventChoose& choice) {
    if (!choice.CanPay()) return std::nullopt;
    std::string rewards = DoReward(choice.GetRewardList()), tips = rewards + DoCost(choice.GetCostList());
    if (!rewards.empty()) EventManager::Dispatch(EventConfig::PlaySound, SoundId::TAKE_AWARD);
    return tips;
}

// Writes the story and the changes into the inbox. Without a story it only shows a notice of the changes.
void GameEvent::Tell(const std::string& story, const std::string& changes) {
    if (story.empty() && !changes.empty())
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(changes));
    if (story.empty()) return;
    std::vector<std::string> sums;
    std::istringstream lines(changes);
    for (std::string line; std::getline(lines, line);) sums.push_back(line);
    Person::Current()->AddMessage(
        UserGameEventMessage(sums.empty() ? story : story + " " + StringUtil::Sentence(StringUtil::List(sums))));
}

// Names and amounts are read after Give, because some effects draw an ability.
std::string GameEvent::DoReward(const ThingList& rewards) {
    std::string tips;
    for (const auto& reward : rewards) {
        if (reward->IsFull()) continue;
        reward->Give();
        tips += fmt::format("{}\u00A0+{}\n", reward->Name, reward->GetNumText());
    }
    return tips;
}

std::string GameEvent::DoCost(const ThingList& costs) {
    std::string tips;
    for (const auto& cost : costs) {
        if (std::string price = cost->GetPriceText(); !price.empty()) tips += price + "\n";
        cost->Cost();
    }
    return tips;
}

} // namespace Kickvale
