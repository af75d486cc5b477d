/*
 * Turns a table's pairs of type and amount into effect objects through the Create hook, and
 * formats amounts for display.
 */
#include "data/tables/ThingBase.h"

#include "data/common/StringUtil.h"

namespace Kickvale {

std::string ThingBase::GetNumText() const { return StringUtil::Grouped(GetNum()); }

ThingList ThingFactory::GetThingList(const Tavo::PairList& things) {
    ThingList made;
    // Until Create is set, the list stays empty.
    for (auto [type, num] : things)
        if (auto thing = Create && type != 0 ? Create(type, num) : nullptr) made.push_back(std::move(thing));
    return made;
}

} // namespace Kickvale
