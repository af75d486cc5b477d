#include "competitions/NpcPlayerManager.h"

#include "competitions/ClubManager.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

void NpcPlayerManager::Init() {
    Clear();
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>())
        if (!_dic.contains(row.id)) _dic.emplace(row.id, &_players.emplace_back(row));
}

void NpcPlayerManager::LoadConfig() {
    for (NPCPlayer& player : _players) ClubManager::Instance().AddClubNpcPlayer(player.Config.club, player);
}

void NpcPlayerManager::Clear() {
    _dic.clear();
    _players.clear();
}

NPCPlayer* NpcPlayerManager::GetNpcPlayer(int id) const {
    auto found = _dic.find(id);
    return found == _dic.end() ? nullptr : found->second;
}

void NpcPlayerManager::ExchangeClub(int a, int b) {
    NPCPlayer* first = GetNpcPlayer(a);
    NPCPlayer* second = GetNpcPlayer(b);
    if (!first || !second || !first->Club || !second->Club || first->Club == second->Club) return;
    first->Club->ExchangeNpcPlayer(*first, *second);
    second->Club->ExchangeNpcPlayer(*second, *first);
    std::swap(first->Club, second->Club);
}

} // namespace Kickvale
