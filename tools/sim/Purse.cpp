/*
 * Derives the balance of diamonds from the game clock and stores only what was spent.
 */
#include "Purse.h"
#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"
#include "player/person/User.h"

namespace Kickvale::sim {

int Purse::Count() const {
    constexpr int AtFirst = 300, EveryYear = 60;
    int64_t played = GameTime::NowTime - GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER);
    // Multiplying first keeps parts of a year: after half a year 300 + 30, less what was spent.
    return AtFirst + static_cast<int>(EveryYear * played / GameConst::YEAR) - _spent;
}

void Purse::Spend(int cost) {
    _spent += cost;
    User::Instance().OnDiamondsSpent(cost);
}

} // namespace Kickvale::sim
