#pragma once

#include "framework/TableRow.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

// What an effect changes: first the footballer's side, then the coach's. Within a range, both ends excluded, the last
// two digits name the ability that gets the experience.
struct ThingType {
    // clang-format off
    enum : int {
        EMPTY_THING = 0, MONEY_ABSOLUTE, SALARY_RATIO, HP_ABSOLUTE, HP_RATIO, RAND_ABILITY_EXP, FANS, CLUB_GOOD_FEELING,
        ABILITY_EXP_BEGIN = 100, ABILITY_EXP_END = 199,

        COACH_MONEY_ABSOLUTE = 2001, COACH_SALARY_RATION, COACH_HP_ABSOLUTE, COACH_HP_RATIO, COACH_CLUB_PLAYER_HP_ABSOLUTE,
        COACH_CLUB_PLAYER_HP_RATIO, COACH_CLUB_PLAYER_STATE, COACH_CLUB_BUDGET, COACH_CLUB_GOOD_FEELING,
        COACH_RAND_ABILITY_EXP_ABSOLUTE, COACH_RAND_ABILITY_EXP_SCORE_100X,
        COACH_ABILITY_EXP_ABSOLUTE_BEGIN = 2100, COACH_ABILITY_EXP_ABSOLUTE_END = 2199,
        COACH_ABILITY_EXP_SCORE_100X_BEGIN = 2200, COACH_ABILITY_EXP_SCORE_100X_END = 2299,
    };
    // clang-format on
};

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
    virtual std::string GetNumText() const; // as a player reads it: "1,200"

    // What Cost takes, as a player reads it: "Money −300".
    virtual std::string GetPriceText() const { return {}; }

    // The ability that the last Give drew; empty for all other kinds.
    virtual std::string GetRandAbilityName() const { return {}; }

    int Id = 0; // its ThingType
    std::string Name;
    int Num;
};

using ThingList = std::vector<std::unique_ptr<ThingBase>>;

class ThingFactory {
public:
    // The careers set this at the start, as only they can apply effects. Returns null for unknown types.
    static inline std::unique_ptr<ThingBase> (*Create)(int type, int num) = nullptr;

    // Types and numbers as tables have them; type 0 and unknown types give nothing.
    static ThingList GetThingList(const Tavo::PairList& things);
};

} // namespace Kickvale
