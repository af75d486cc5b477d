#pragma once

#include "data/common/StringUtil.h"

namespace Kickvale {

// A sum of money on a card, to the coin. Where there is no room for that it is written by StringUtil::MoneyToString.
inline std::string Amount(int64_t money) { return StringUtil::Grouped(money); }

} // namespace Kickvale
