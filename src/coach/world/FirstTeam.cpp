/*
 * Predicts a club's line-up after its deals and answers who would lose or inherit a place. The
 * constructor gathers the men on the bench, then moves the chosen ones into places; the queries
 * only compare scores in a position. The result is a snapshot, so it has to be built again after a
 * transfer or a new deal.
 */
#include "coach/world/FirstTeam.h"

#include "coach/market/MarketManager.h"
#include "coach/world/CoachClub.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/ManualFormationHelper.h"

#include <algorithm>

namespace Kickvale {

FirstTeam::FirstTeam(const CoachClub& club) {
    for (const CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (!player->IsSold()) _bench.push_back(player);
    // Adds the men whom this club is buying; a deal with another buyer brings nobody in.
    for (const PlayerDeal* deal : MarketManager::Instance().GetClubInDealList(club.Id))
        if (const auto* player = CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId);
            player && deal->BuyerClubId == club.Id)
            _bench.push_back(player);

    const auto* formation = FindConfig<CoachFormationConfigTable>(club.GetLastBattleFormation());
    // Without a formation everybody stays on the bench and there are no places, so both queries
    // answer with nobody.
    if (!formation) return;
    AutoFormationMaker::Candidates men;
    for (const CoachNPCPlayer* player : _bench)
        men.push_back({player->GetID(), player->GetPositionType(),
                       [player](int position) { return player->GetPositionAbilityScore(position); }});
    for (auto [slot, id] : AutoFormationMaker::MakeFormation(formation->id, men))
        if (auto man = std::ranges::find(_bench, id, &CoachNPCPlayer::GetID); man != _bench.end())
            _places.push_back({formation->GetIndexPosition(slot), *man});
    // From here on nobody is both in a place and on the bench, so GetNext cannot offer a starter.
    for (const Place& place : _places) std::erase(_bench, place.player);
}

const CoachNPCPlayer* FirstTeam::GetNext(int positionId) const {
    auto score = [=](const CoachNPCPlayer* player) { return player->GetPositionAbilityScore(positionId); };
    // Among equals the first on the bench wins.
    return _bench.empty() ? nullptr : *std::ranges::max_element(_bench, {}, score);
}

bool FirstTeam::HasOwn(int positionId) const {
    auto belongs = [=](const CoachNPCPlayer* player) { return player->GetPositionId() == positionId; };
    // Goes by the men's own positions, not by the places they fill, and counts the bench too.
    return std::ranges::any_of(_places, belongs, &Place::player) || std::ranges::any_of(_bench, belongs);
}

FirstTeam::Rival FirstTeam::GetRival(const CoachNPCPlayer& newcomer) const {
    Rival weakest;
    for (const Place& place : _places) {
        if (place.position != newcomer.GetPositionId()) continue;
        int score = place.player->GetPositionAbilityScore(place.position);
        // With starters of 70 and 65 in his position, a newcomer of 72 gets the 65 as his rival
        // and a lead of 7. Equal starters leave the first one found.
        if (!weakest.player || score < weakest.score)
            weakest = {place.player, score, newcomer.GetPositionAbilityScore() - score, HasOwn(place.position),
                       place.position};
    }
    return weakest.player ? weakest : GetRivalElsewhere(newcomer);
}

// For a newcomer whose position the formation lacks, such as a full back where three defend: the place where he would
// help most.
FirstTeam::Rival FirstTeam::GetRivalElsewhere(const CoachNPCPlayer& newcomer) const {
    auto gain = [&](const Place& place) {
        return newcomer.GetPositionAbilityScore(place.position) - place.player->GetPositionAbilityScore(place.position);
    };
    // Picks the largest gain, not the weakest man. Against starters of 70 and 60, a newcomer who
    // scores 65 and 62 there gains -5 and 2, so he gets the second place with a lead of 2. When he
    // would improve nothing, it is the place with the smallest loss, and the lead is not positive.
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
    // The lead is what the club would lose: a starter of 75 with a next man of 68 gives 7. It is
    // negative when the man on the bench scores higher there.
    return {next, score, player.GetPositionAbilityScore(place->position) - score,
            next->GetPositionId() == place->position, place->position};
}

} // namespace Kickvale
