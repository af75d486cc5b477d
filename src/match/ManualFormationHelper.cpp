/*
 * Puts a coach's chosen line-up into a club's list of playing men, and makes line-ups from lists
 * of candidates. The two tasks meet only in FormationSlots, where 0 marks a slot without a man.
 * The automatic choice goes slot by slot and hands the slots filled so far to each search, so
 * nobody is chosen twice, and earlier slots have the first pick.
 */
#include "match/ManualFormationHelper.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "world/BattleMiniData.h"

#include <algorithm>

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
    // Men who are missing from the new line-up end their match with the first half. They are not
    // taken out of PlayingList here.
    if (!kickOff)
        for (BattlePlayer* player : club.PlayingList)
            if (!Contains(indexPlayerIdMap, player->GetID())) player->EndBattleTime = BattleTime::FIRST_HALF_TIME;
    for (int id : formation->GetPositionList()) {
        const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id);
        // A slot without a config row counts as not chosen, so `slot` is never null once a player
        // is found.
        auto chosen = slot ? indexPlayerIdMap.find(slot->FormationPositionIndex) : indexPlayerIdMap.end();
        BattlePlayer* player = chosen == indexPlayerIdMap.end() ? nullptr : club.GetPlayer(chosen->second);
        if (!player) continue;
        // Comes before the check below, so that a starter who stays on also gets his new position.
        player->SetFakePositionId(slot->PlayerPositionId);
        // He is in the list already and must not be added a second time.
        if (player->state == BattlePlayerState::FIRST) continue;
        player->state = kickOff ? BattlePlayerState::FIRST : BattlePlayerState::SUBSTITUTE_PLAYING;
        club.AddToPlaying(*player, kickOff ? 0 : BattleTime::FIRST_HALF_TIME);
    }
    // Tells the club that the coach has decided; HalvesBattleClub then makes no automatic changes.
    if (!kickOff) club.CompleteFormation();
}

FormationSlots AutoFormationMaker::MakeFormation(int formationId, const Candidates& playerList) {
    FormationSlots slots;
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return slots;
    for (int id : formation->GetPositionList())
        if (const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id))
            slots[slot->FormationPositionIndex] = GetOnePositionTopPlayer(slot->PlayerPositionId, playerList, slots);
    return slots;
}

FormationSlots AutoFormationMaker::MakeLastBattleFormation(int formationId, const Candidates& playerList,
                                                           const FormationSlots& formationPosition) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    FormationSlots slots;
    // The men who remain are placed first, so that the search for replacements cannot give one of
    // them a second slot.
    for (auto [slot, id] : formationPosition)
        slots[slot] = std::ranges::find(playerList, id, &LineUpCandidate::Id) != playerList.end() ? id : 0;
    for (int slot = 1; slot <= 11; ++slot)
        if (slots[slot] == 0)
            slots[slot] = GetOnePositionTopPlayer(formation ? formation->GetIndexPosition(slot) : 1, playerList, slots);
    return slots;
}

int AutoFormationMaker::GetOnePositionTopPlayer(int positionId, const Candidates& playerList,
                                                const FormationSlots& taken) {
    const auto* position = FindConfig<PositionConfigTable>(positionId);
    struct Choice {
        int id = 0, score = 0;
    } ofHisLine, ofOthers;
    for (const LineUpCandidate& player : playerList) {
        if (Contains(taken, player.Id)) continue;
        // A man of the position's line wins over the others whatever their scores: 60 from the
        // line beats 85 from outside it.
        Choice& best = position && player.PositionType == position->type ? ofHisLine : ofOthers;
        // Both choices start at 0, so a man whose score is not above 0 is not chosen. Of equal men
        // the first in the list stays.
        if (int score = player.ScoreAt(positionId); score > best.score) best = {player.Id, score};
    }
    return ofHisLine.id != 0 ? ofHisLine.id : ofOthers.id;
}

} // namespace Kickvale
