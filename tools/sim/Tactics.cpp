/*
 * Picks the tactic with the largest net bonus: what it adds to the own side minus what the other
 * side's tactics add against it, over attack and defence together. The overload for a club takes
 * tactic and formation from its card and passes them on as a list of one.
 */
#include "Tactics.h"
#include "coach/results/CoachScreenProperties.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/CoachBattlePropertyLogic.h"

#include <algorithm>

namespace Kickvale::sim {

int ChooseTactic(int formationId, std::span<const int> theirTactics, int theirFormationId) {
    using Logic = CoachBattlePropertyLogic;
    // A sum ranks the rows just as a mean would, since each row meets the same list. If the list
    // is empty, every gain is 0 and the first row wins, as it does in any tie.
    auto gain = [&](const CoachTacticsConfig& row) {
        float sum = 0;
        for (int theirs : theirTactics)
            for (CoachBattleProperty property : {CoachBattleProperty::ATK, CoachBattleProperty::DEF})
                sum += Logic::GetTacticsAddition(row.id, formationId, theirs, 0, 0, property) -
                       Logic::GetTacticsAddition(theirs, theirFormationId, row.id, 0, 0, property);
        return sum;
    };
    return std::ranges::max_element(ConfigList<CoachTacticsConfigTable>(), {}, gain)->id;
}

int ChooseTactic(int formationId, const CoachClub& opponent) {
    CoachClubBattleInfoProperties card(opponent);
    return ChooseTactic(formationId, {&card.tacticsId, 1}, card.defaultFormationId);
}

} // namespace Kickvale::sim
