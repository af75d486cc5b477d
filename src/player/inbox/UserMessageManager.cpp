/*
 * Answers what the shared inbox needs to know about the footballer from the live state of the User
 * singleton: contracts from his club manager, the open training offer, and the end of his injury.
 * Nothing is cached here, so a career must be open.
 */
#include "player/inbox/UserMessageManager.h"

#include "data/common/GameTime.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"

namespace Kickvale {

const Contract* UserMessageManager::FindContract(int id) const { return User::Instance().ClubManager->GetContract(id); }

bool UserMessageManager::IsOpen(const UserMessage& message) const {
    const LosAngeles4am& offer = User::Instance().TrainManager->LosAngelesTrain;
    return message.Type == MessageType::LOS_ANGELES_4AM && offer.IsOpen() &&
           message.Ctime >= offer.BeginTime; // an older message was about another offer
}

// The end time itself already counts as recovered.
bool UserMessageManager::HasRecovered() const { return GameTime::NowTime >= User::Instance().Model->InjuredEndTime; }

void UserMessageManager::SaveData() { RecordManager::Instance().SaveRecord(); }

} // namespace Kickvale
