/*
 * Selects the event rows that suit an age and a set of libraries, and carries out the rewards and
 * costs of an answer. Rewards are also gathered into one text, which is shown with a sound; costs
 * are taken silently.
 */
#include "career/events/GameEvent.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "engine/Log.h"
#include "framework/EventManager.h"

#include <algorithm>

namespace Kickvale {

using Tavo::EventManager;

std::vector<const GameEventUserConfig*> GameEvent::FindAll(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                                           const std::vector<int>& librarys) {
    std::vector<const GameEventUserConfig*> found;
    // The results point at the table's own rows, so they must not outlive the table.
    for (const GameEventUserConfig& row : events.GetConfigList())
        if (row.MINAge <= age && age <= row.MAXAge && std::ranges::find(librarys, row.Library) != librarys.end())
            found.push_back(&row);
    return found;
}

// Names and amounts are read after Give, because some effects draw an ability.
void GameEvent::DoReward(const ThingList& rewards) {
    // Without rewards there is neither a sound nor an empty panel.
    if (rewards.empty()) return;
    std::string tips;
    for (const auto& reward : rewards) {
        reward->Give();
        tips += fmt::format("{}\u00A0+{}\n", reward->Name, reward->GetNumText());
    }
    engine::Log("tips = {}", tips);
    EventManager::Dispatch(EventConfig::PlaySound, SoundId::TAKE_AWARD);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(tips));
}

void GameEvent::DoCost(const ThingList& costs) {
    // Nothing is checked here: DoChoose asks CanPay before it gives or takes anything.
    for (const auto& cost : costs) cost->Cost();
}

} // namespace Kickvale
