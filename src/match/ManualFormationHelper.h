#pragma once

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/world/BattleMiniData.h"
#include "framework/OrderedMap.h"
#include "match/BattleClub.h"

#include <algorithm>
#include <tuple>
#include <vector>

namespace Kickvale {

// Who stands in which slot of a coach's formation: slot 1 to 11, footballer id.
using FormationSlots = Tavo::OrderedMap<int, int>;

// Puts a line-up that a coach has drawn on the pitch, at the start of a match or at half-time.
class ManualFormationHelper {
public:
    static void MakeFormation(BattleClubBase& club, int battleState, int formationId,
                              const FormationSlots& indexPlayerIdMap);
};

// Draws a line-up for a computer's coach: slot by slot the best man who is left.
class AutoFormationMaker {
public:
    template <class Player>
    static FormationSlots MakeFormation(int formationId, const std::vector<Player*>& playerList) {
        FormationSlots slots;
        const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
        if (!formation) return slots;
        for (int id : formation->GetPositionList())
            if (const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id))
                slots[slot->FormationPositionIndex] =
                    GetOnePositionTopPlayer(slot->PlayerPositionId, playerList, slots);
        return slots;
    }

    // The line-up of the last match, with gaps where somebody has left or cannot play filled.
    template <class Player>
    static FormationSlots MakeLastBattleFormation(int formationId, const std::vector<Player*>& playerList,
                                                  const FormationSlots& formationPosition) {
        const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
        FormationSlots slots;
        for (auto [slot, id] : formationPosition) {
            auto known =
                std::find_if(playerList.begin(), playerList.end(), [&](auto* player) { return player->GetID() == id; });
            slots[slot] = known != playerList.end() && (*known)->CanPlay(BattleType::LEAGUE) == 0 ? id : 0;
        }
        for (int slot = 1; slot <= 11; ++slot)
            if (slots[slot] == 0)
                slots[slot] =
                    GetOnePositionTopPlayer(formation ? formation->GetIndexPosition(slot) : 1, playerList, slots);
        return slots;
    }

private:
    template <class Player>
    static int GetOnePositionTopPlayer(int positionId, const std::vector<Player*>& playerList,
                                       const FormationSlots& taken) {
        int best = 0, bestScore = 0;
        for (Player* player : playerList) {
            bool free = std::none_of(taken.begin(), taken.end(),
                                     [&](const auto& slot) { return slot.second == player->GetID(); });
            if (!free || player->CanPlay(BattleType::LEAGUE) != 0) continue;
            int score = player->GetPositionAbilityScore(positionId);
            if (score > bestScore) std::tie(best, bestScore) = std::pair(player->GetID(), score);
        }
        return best;
    }
};

} // namespace Kickvale
