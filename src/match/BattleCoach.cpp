/*
 * Takes a coach for the user only in coach mode, when a user exists with his id.
 */
#include "match/BattleCoach.h"

#include "data/common/PlayModel.h"
#include "persistence/Ports.h"

namespace Kickvale {

bool BattleCoach::IsUser() const {
    const UserPort* user = UserPort::Find();
    return PlayModel::Type == PlayModelType::Coach && user && user->GetID() == Id();
}

} // namespace Kickvale
