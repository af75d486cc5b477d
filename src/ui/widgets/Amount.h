#pragma once

#include "data/common/StringUtil.h"

namespace Kickvale {

// Writes a sum of money in full. StringUtil::MoneyToString is for places without room for that.
inline std::string Amount(int64_t money) { return StringUtil::Grouped(money); }

} // namespace Kickvale
