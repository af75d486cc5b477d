#include "coach/inbox/CoachUserMessageManager.h"

#include "coach/club/CoachUserClubManager.h"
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

const Contract* CoachUserMessageManager::FindContract(int id) const {
    return CoachUser::Instance().ClubManager->GetContract(id);
}

bool CoachUserMessageManager::IsOpen(const UserMessage& message) const {
    const CoachUser& coach = CoachUser::Instance();
    switch (message.Type) {
    case MessageType::LOCKER_ROOM_RIOT:
        return coach.BattleManager->GetLockerRoomRiotState() == CoachUserBattleManager::RiotState::REPORTED;
    case MessageType::COLLECTIVE_TALK: return coach.ClubManager->Talk.State == CollectiveTalkState::CREATE;
    default: return false;
    }
}

// Without saved messages the career goes on with an empty inbox.
bool CoachUserMessageManager::LoadData() {
    if (auto save = ILoadExtension::LoadData<CoachUserMessageSaveData>()) Inbox::LoadData(*save);
    return true;
}

void CoachUserMessageManager::Save() {
    CoachUserMessageSaveData save;
    static_cast<MessageManagerSaveData&>(save) = PackData();
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
