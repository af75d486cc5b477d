#include "player/events/GameEventManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/tables/ConfigManger.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

void GameEventManager::ChooseUserGameEvent(int chooseIndex) {
    if (Choose(chooseIndex))
        AchievementManager::Instance().Check(AchievementId::ChattingUpWithFemaleSinger, Tavo::EventArgs(chooseIndex));
}

bool GameEventManager::CanHappen() const { return TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd); }

std::vector<const GameEventUserConfig*> GameEventManager::GetUserEvents(int library) const {
    const auto* events = ConfigManger::Instance().GetTable<GameEventUserConfigTable>();
    if (!events) return {};
    return GameEvent::FindAll(*events, User::Instance().GetAge(), {UserGameEventLibrary::PUBLIC, library});
}

void GameEventManager::LoadData(const GameEventSaveData& data) { Load(data, LeagueManager::Instance()); }

} // namespace Kickvale
