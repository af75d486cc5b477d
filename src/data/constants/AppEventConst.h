#pragma once

#include <string_view>

namespace Kickvale {

// Names of the kinds of money in reports, and reasons why the money of a career changes.
struct AppEventConst {
    struct MONEY_TYPE {
        static constexpr std::string_view COIN = "COIN", HP = "HP";
        static constexpr std::string_view VERSUS_PROPERTY = "VERSUS_PROPERTY", VERSUS_COIN = "VERSUS_COIN";
    };
    enum class MONEY_ADD_OR_REDUCE { REDUCE, ADD };
    enum class MONEY_CHANGE_REASON {
        Salary, ClubUpgrade, Dev, BattleBonus, ThingMoney, ThingMoneyRatio, PowerPTStart, PowerPTCheck, SkillPTStart,
        SkillPTCheck, Treatment, ClubTarget, IDFAReward, FireDamages, Scouts, Reborn
    };
};

} // namespace Kickvale
