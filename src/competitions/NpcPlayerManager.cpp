/*
 * Places the career's footballers in the clubs given by their table rows and swaps them between
 * clubs.
 */
#include "competitions/NpcPlayerManager.h"

#include "competitions/ClubManager.h"

namespace Kickvale {

void NpcPlayerManager::LoadConfig() {
    for (NPCPlayer& player : _players) ClubManager::Instance().AddClubNpcPlayer(player.Config.club, player);
}

void NpcPlayerManager::ExchangeClub(int a, int b) {
    NPCPlayer* first = GetNpcPlayer(a);
    NPCPlayer* second = GetNpcPlayer(b);
    if (!first || !second || !first->Club || !second->Club || first->Club == second->Club) return;
    // Both clubs exchange their men through the old Club pointers, so these may be swapped only
    // afterwards.
    first->Club->ExchangeNpcPlayer(*first, *second);
    second->Club->ExchangeNpcPlayer(*second, *first);
    std::swap(first->Club, second->Club);
}

} // namespace Kickvale
