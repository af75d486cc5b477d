#pragma once

#include "framework/OrderedMap.h"

#include <cstdint>

namespace Kickvale {

// The clubs that make the coach no offer: for ever, or until the day on which they forget.
struct Blacklist {
    using Clubs = Tavo::OrderedMap<int, int>; // club id → day (since 1970) on which it forgets, or Forever

    static constexpr int Forever = 1;
    static constexpr int WeeksUntilForgotten = 6; // fewer than the weeks without an offer that end a career

    static int GetForgetDay(); // when clubs forget what happens today
    static void RemoveExpired(Clubs& clubs);
    static int64_t GetTotalRefusalEnd(const Clubs& clubs, size_t clubCount); // 0 unless all refuse the coach
};

} // namespace Kickvale
