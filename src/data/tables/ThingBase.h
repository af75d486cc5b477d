#pragma once

#include "framework/TableRow.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

// One effect that a table asks for: it gives something to the user's side, or takes it.
class ThingBase {
public:
    explicit ThingBase(int num) : Num(num) {}
    virtual ~ThingBase() = default;

    virtual void Give() = 0;
    virtual void Cost() = 0;
    virtual bool Check() const = 0; // whether the user could pay it

    // The amount that is really applied: some kinds depend on salary, stamina or club.
    virtual int GetNum() const { return Num; }

    // The ability that the last Give drew; empty for all other kinds.
    virtual std::string GetRandAbilityName() const { return {}; }

    int Id = 0; // ThingType
    std::string Name;
    int Num;
};

using ThingList = std::vector<std::unique_ptr<ThingBase>>;

class ThingFactory {
public:
    // Only the careers know what there is to give: they set this at the start. Null for unknown types.
    static inline std::unique_ptr<ThingBase> (*Create)(int type, int num) = nullptr;

    // Types and numbers as tables have them; type 0 and unknown types give nothing.
    static ThingList GetThingList(const Tavo::PairList& things);
};

} // namespace Kickvale
