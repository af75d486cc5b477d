#include "career/events/GameEvent.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/person/Person.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Log.h"
#include "framework/EventManager.h"

#include <algorithm>

namespace Kickvale {

using Tavo::EventManager;

const GameEventUserConfig* GameEvent::Pick(const CsvConfigTable<GameEventUserConfig>& events, int age,
                                           std::initializer_list<int> librarys) {
    return events.Draw([&](const GameEventUserConfig& row) {
        return row.MINAge <= age && age <= row.MAXAge && std::ranges::find(librarys, row.Library) != librarys.end();
    });
}

// Names and amounts are those of this time: some effects draw an ability, or follow his salary.
void GameEvent::DoReward(const ThingList& rewards) {
    if (rewards.empty()) return;
    std::string tips;
    for (const auto& reward : rewards) {
        reward->Give();
        tips += fmt::format("{}+{}\n", reward->Name, reward->GetNum());
    }
    engine::Log("tips = {}", tips);
    EventManager::Dispatch(EventConfig::PlaySound, SoundId::TAKE_AWARD);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(tips));
}

void GameEvent::DoCost(const ThingList& costs) {
    for (const auto& cost : costs) cost->Cost();
}

std::vector<const GameEventUserChooseConfig*> UserGameEvent::GetChooseList() const {
    const auto* choices = ConfigManger::Instance().GetTable<GameEventUserChooseConfigTable>();
    return choices ? choices->GetChooseList(ConfigId) : std::vector<const GameEventUserChooseConfig*>();
}

void UserGameEvent::DoChoose(int chooseIndex) {
    const GameEventUserChooseConfig* choice = FindConfig<GameEventUserChooseConfigTable>(chooseIndex);
    if (!choice) return;
    DoReward(choice->GetRewardList());
    DoCost(choice->GetCostList());
    Person::Current()->AddMessage(UserGameEventMessage(choice->GetMessage()));
    AchievementManager::Instance().Check(AchievementId::ChattingUpWithFemaleSinger, Tavo::EventArgs(chooseIndex));
}

} // namespace Kickvale
