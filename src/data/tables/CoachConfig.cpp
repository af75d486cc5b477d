/*
 * Finds the position played in a slot by looking up the formation's slot ids in turn, skipping ids
 * without a row.
 */
#include "data/tables/CoachConfig.h"

#include "data/tables/ConfigManger.h"

namespace Kickvale {

int CoachFormationConfig::GetIndexPosition(int index) const {
    for (int slot : PositionList) {
        const auto* row = FindConfig<CoachFormationPositionConfigTable>(slot);
        if (row && row->FormationPositionIndex == index) return row->PlayerPositionId;
    }
    return 1;
}

} // namespace Kickvale
