/*
 * Picks the clubs by PlayModel::Type at each call: those of CoachUser for Coach, those of User for
 * every other value.
 */
#include "ui/common/CurrentClubs.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/PlayModel.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"

namespace Kickvale {

ClubRelation& CurrentClubs() {
    if (PlayModel::Type == PlayModelType::Coach) return *CoachUser::Instance().ClubManager;
    return *User::Instance().ClubManager;
}

} // namespace Kickvale
