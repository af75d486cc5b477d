#include "coach/world/FirstTeam.h"

#include "coach/market/MarketManager.h"
#include "coach/world/CoachClub.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale {

FirstTeam::FirstTeam(const CoachClub& club) {
    for (const CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (!player->IsSold()) _bench.push_back(player);
    for (const PlayerDeal* deal : MarketManager::Instance().GetClubInDealList(club.Id))
        if (const auto* player = CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId);
            player && deal->BuyerClubId == club.Id)
            _bench.push_back(player);

    const auto* formation = FindConfig<CoachFormationConfigTable>(club.GetLastBattleFormation());
    for (int slot = 1; formation && slot <= 11; ++slot) _places.push_back({formation->GetIndexPosition(slot)});
    for (bool atHome : {true, false})
        for (Place& place : _places)
            if (!place.player && (place.player = GetBest(place.position, atHome))) std::erase(_bench, place.player);
}

const CoachNPCPlayer* FirstTeam::GetBest(int positionId, bool atHome) const {
    const CoachNPCPlayer* best = nullptr;
    for (const CoachNPCPlayer* player : _bench)
        if ((!atHome || player->GetPositionId() == positionId) &&
            (!best || player->GetPositionAbilityScore(positionId) > best->GetPositionAbilityScore(positionId)))
            best = player;
    return best;
}

FirstTeam::Rival FirstTeam::GetRival(const CoachNPCPlayer& newcomer) const {
    Rival weakest;
    for (const Place& place : _places) {
        if (place.position != newcomer.GetPositionId() || !place.player) continue;
        int score = place.player->GetPositionAbilityScore(place.position);
        if (!weakest.player || score < weakest.score)
            weakest = {place.player, score, newcomer.GetPositionAbilityScore() - score,
                       place.player->GetPositionId() == place.position};
    }
    return weakest;
}

FirstTeam::Rival FirstTeam::GetStandIn(const CoachNPCPlayer& player) const {
    bool plays = std::ranges::any_of(_places, [&](const Place& place) {
        return place.player == &player && place.position == player.GetPositionId();
    });
    const CoachNPCPlayer* next = plays ? GetBest(player.GetPositionId(), false) : nullptr;
    if (!next) return {};
    int score = next->GetPositionAbilityScore(player.GetPositionId());
    return {next, score, player.GetPositionAbilityScore() - score, next->GetPositionId() == player.GetPositionId()};
}

} // namespace Kickvale
