#pragma once

namespace Kickvale {

// Entries of the help texts.
struct HelpTipsId {
    static constexpr int BATTLE_DETAIL_PERFOMANCE = 1001, BATTLE_DETAIL_PRESTIGE = 1002;
};

} // namespace Kickvale
