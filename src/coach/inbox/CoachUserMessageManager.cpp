#include "coach/inbox/CoachUserMessageManager.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

void CoachUserMessageManager::AddMessage(UserMessage message) {
    Inbox::AddMessage(std::move(message));
    SaveData();
}

void CoachUserMessageManager::OnTimeChange() {
    Inbox::OnTimeChange();
    SaveData();
}

bool CoachUserMessageManager::IsOpen(int type) const {
    using Riot = CoachUserBattleManager::RiotState;
    return type == MessageType::LOCKER_ROOM_RIOT &&
           CoachUser::Instance().BattleManager->GetLockerRoomRiotState() == Riot::REPORTED;
}

// A coach can do without his old messages.
bool CoachUserMessageManager::LoadData() {
    if (auto save = ILoadExtension::LoadOptionalData<CoachUserMessageSaveData>()) Inbox::LoadData(*save);
    return true;
}

void CoachUserMessageManager::Save() {
    CoachUserMessageSaveData save;
    static_cast<MessageManagerSaveData&>(save) = PackData();
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
