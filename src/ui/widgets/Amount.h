#pragma once

#include <cstdint>
#include <string>

namespace Kickvale {

// A sum of money on a card, to the coin. Where there is no room for that it is written by StringUtil::MoneyToString.
inline std::string Amount(int64_t money) { return std::to_string(money); }

} // namespace Kickvale
