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
    const User& user = User::Instance();
    switch (message.Type) {
    case MessageType::LOS_ANGELES_4AM: { // an older message was about another offer
        const LosAngeles4am& offer = user.TrainManager->LosAngelesTrain;
        return offer.IsOpen() && message.Ctime >= offer.BeginTime;
    }
    case MessageType::REFUSE_RENEW: return !user.ClubManager->GetClub() || !user.ClubManager->RenewalContractFlag;
    default: return false;
    }
}

bool UserMessageManager::HasRecovered() const { return GameTime::NowTime >= User::Instance().Model->InjuredEndTime; }

void UserMessageManager::SaveData() { RecordManager::Instance().SaveRecord(); }

} // namespace Kickvale
