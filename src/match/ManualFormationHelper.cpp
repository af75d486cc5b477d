#include "match/ManualFormationHelper.h"

namespace Kickvale {

namespace {

bool Contains(const FormationSlots& slots, int playerId) {
    return std::any_of(slots.begin(), slots.end(), [&](const auto& slot) { return slot.second == playerId; });
}

} // namespace

void ManualFormationHelper::MakeFormation(BattleClubBase& club, int battleState, int formationId,
                                          const FormationSlots& indexPlayerIdMap) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return;
    bool kickOff = battleState == BattleState::INIT;
    if (!kickOff)
        for (BattlePlayer* player : club.PlayingList)
            if (!Contains(indexPlayerIdMap, player->GetID())) player->EndBattleTime = BattleTime::FIRST_HALF_TIME;
    for (int id : formation->GetPositionList()) {
        const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id);
        auto chosen = slot ? indexPlayerIdMap.find(slot->FormationPositionIndex) : indexPlayerIdMap.end();
        BattlePlayer* player = chosen == indexPlayerIdMap.end() ? nullptr : club.GetPlayer(chosen->second);
        if (!player) continue;
        player->SetFakePositionId(slot->PlayerPositionId);
        if (player->state == BattlePlayerState::FIRST) continue;
        player->state = kickOff ? BattlePlayerState::FIRST : BattlePlayerState::SUBSTITUTE_PLAYING;
        club.AddToPlaying(*player, kickOff ? 0 : BattleTime::FIRST_HALF_TIME);
    }
    if (!kickOff) club.CompleteFormation();
}

} // namespace Kickvale
