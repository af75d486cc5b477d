/*
 * Keeps one record per club id and hands out the stored record itself, so changes made through it
 * last.
 */
#include "versus/club/VersusClubManager.h"

namespace Kickvale {

VersusClubBase& VersusClubManager::CreateVersusSave(VersusClubBase v) {
    VersusClubBase& club = _clubs[v.ClubId];
    club = std::move(v);
    return club;
}

VersusClubBase* VersusClubManager::GetVersusClubBase(int clubId) { return Tavo::Find(_clubs, clubId); }

} // namespace Kickvale
