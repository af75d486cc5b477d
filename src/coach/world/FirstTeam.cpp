#include "coach/world/FirstTeam.h"

#include "coach/market/MarketManager.h"
#include "coach/world/CoachClub.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/LineUp.h"

#include <algorithm>
#include <numeric>

namespace Kickvale {

namespace {

// Prefers a man who knows the place to one with a slightly higher score there.
int WorthAt(const CoachNPCPlayer& player, int position) {
    return LineUp::WorthInGap(player.GetPositionAbilityScore(position), LineUp::FamiliarityOf(player, position));
}

} // namespace

FirstTeam::FirstTeam(const CoachClub& club) {
    for (const CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (!player->IsSold()) _bench.push_back(player);
    for (const PlayerDeal* deal : MarketManager::Instance().GetClubInDealList(club.Id))
        if (const auto* player = CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId);
            player && deal->BuyerClubId == club.Id)
            _bench.push_back(player);

    const auto* formation = FindConfig<CoachFormationConfigTable>(club.GetLastBattleFormation());
    if (!formation) return;
    std::vector<int> men(_bench.size());
    std::iota(men.begin(), men.end(), 0);
    auto worth = [this](int man, int position) { return WorthAt(*_bench[size_t(man)], position); };
    for (auto [slot, man] : LineUp::BestBy(worth)(formation->id, men))
        _places.push_back({formation->GetIndexPosition(slot), _bench[size_t(man)]});
    for (const Place& place : _places) std::erase(_bench, place.player);
}

const CoachNPCPlayer* FirstTeam::GetNext(int positionId) const {
    auto worth = [=](const CoachNPCPlayer* player) { return WorthAt(*player, positionId); };
    return _bench.empty() ? nullptr : *std::ranges::max_element(_bench, {}, worth);
}

bool FirstTeam::HasOwn(int positionId) const {
    auto belongs = [=](const CoachNPCPlayer* player) { return player->GetPositionId() == positionId; };
    return std::ranges::any_of(_places, belongs, &Place::player) || std::ranges::any_of(_bench, belongs);
}

FirstTeam::Rival FirstTeam::GetRival(const CoachNPCPlayer& newcomer) const {
    Rival weakest;
    for (const Place& place : _places) {
        if (place.position != newcomer.GetPositionId()) continue;
        int score = place.player->GetPositionAbilityScore(place.position);
        if (!weakest.player || score < weakest.score)
            weakest = {place.player, score, newcomer.GetPositionAbilityScore() - score, HasOwn(place.position),
                       place.position};
    }
    return weakest.player ? weakest : GetRivalElsewhere(newcomer);
}

FirstTeam::Rival FirstTeam::GetWeakest() const {
    auto score = [](const Place& place) { return place.player->GetPositionAbilityScore(place.position); };
    auto weakest = std::ranges::min_element(_places, {}, score);
    if (weakest == _places.end()) return {};
    return {.player = weakest->player, .score = score(*weakest), .position = weakest->position};
}

// For a newcomer whose position the formation lacks, such as a full back where three defend: the place where he would
// help most.
FirstTeam::Rival FirstTeam::GetRivalElsewhere(const CoachNPCPlayer& newcomer) const {
    auto gain = [&](const Place& place) {
        return WorthAt(newcomer, place.position) - WorthAt(*place.player, place.position);
    };
    auto best = std::ranges::max_element(_places, {}, gain);
    if (best == _places.end()) return {};
    int score = best->player->GetPositionAbilityScore(best->position);
    int lead = newcomer.GetPositionAbilityScore(best->position) - score;
    return {best->player, score, gain(*best) > 0 ? lead : std::min(lead, 0), true, best->position};
}

FirstTeam::Rival FirstTeam::GetStandIn(const CoachNPCPlayer& player) const {
    auto place = std::ranges::find(_places, &player, &Place::player);
    const CoachNPCPlayer* next = place == _places.end() ? nullptr : GetNext(place->position);
    if (!next) return {};
    int score = next->GetPositionAbilityScore(place->position);
    return {next, score, player.GetPositionAbilityScore(place->position) - score,
            next->GetPositionId() == place->position, place->position};
}

} // namespace Kickvale
