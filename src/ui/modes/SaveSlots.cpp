/*
 * Builds the rows of the save list and finds room for a new career, with the same limits for every
 * mode; the ids, the unlocked count and the rows themselves come from the derived class.
 */
#include "ui/modes/SaveSlots.h"

#include "data/common/Lang.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "persistence/SaveConst.h"

#include <algorithm>

namespace Kickvale {

std::vector<SaveModel> SaveSlots::All(int selectedId) const {
    std::vector<int> careers = Ids();
    // Works on a copy of the ids; the partition is stable, so the others keep their order behind
    // the last one played.
    std::ranges::stable_partition(careers, [last = LastPlayed()](int id) { return id == last; });
    std::vector<SaveModel> slots;
    for (int id : careers) {
        slots.push_back(RowOf(id));
        slots.back().isSelected = id == selectedId;
    }
    // With 2 careers, 3 initial places, 1 unlocked and a maximum of 6, this adds 2 free rows, and
    // the step below adds the extra one.
    while (int(slots.size()) < std::min(SaveConst::InitialSaveCount + Unlocked(), SaveConst::MaxSaveCount))
        slots.push_back({.name = Lang::Get(LangID::CreateUser), .about = {}, .picture = {}});
    if (int(slots.size()) < SaveConst::MaxSaveCount)
        slots.push_back({.isExtra = true, .name = Lang::Get(LangID::OneMoreSlot), .about = {}, .picture = {}});
    return slots;
}

bool SaveSlots::EnsureFreeSlot() const {
    int taken = int(Ids().size());
    // The maximum is tested first, so that nothing is unlocked when no place can be added.
    if (taken >= SaveConst::MaxSaveCount) {
        ErrorTips::Show(LangID::NoFreeSlot);
        return false;
    }
    if (taken >= SaveConst::InitialSaveCount + Unlocked()) UnlockSlot();
    return true;
}

} // namespace Kickvale
