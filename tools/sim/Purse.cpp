#include "Purse.h"
#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"

namespace Kickvale::sim {

int Purse::Count() const {
    constexpr int AtFirst = 300, EveryYear = 60;
    int64_t played = GameTime::NowTime - GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER);
    return AtFirst + static_cast<int>(EveryYear * played / GameConst::YEAR) - _spent;
}

} // namespace Kickvale::sim
