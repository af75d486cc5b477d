#pragma once

#include "data/common/StringUtil.h"

namespace Kickvale {

// A sum of money on a card: to the coin, then in thousands, then in millions.
inline std::string Amount(int64_t money) {
    return money < 1'000'000 ? StringUtil::MoneyToString(double(money)) : BigMoneyLogic::Show(money);
}

} // namespace Kickvale
