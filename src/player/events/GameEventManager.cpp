#include "player/events/GameEventManager.h"

#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/tables/ConfigManger.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

bool GameEventManager::CanHappen() const { return TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd); }

const GameEventUserConfig* GameEventManager::PickOneUserEvent(int library) const {
    const auto* events = ConfigManger::Instance().GetTable<GameEventUserConfigTable>();
    int age = User::Instance().Model->GetAge();
    return events ? GameEvent::Pick(*events, age, {UserGameEventLibrary::PUBLIC, library}) : nullptr;
}

void GameEventManager::LoadData(const GameEventSaveData& data) { Load(data, LeagueManager::Instance()); }

} // namespace Kickvale
