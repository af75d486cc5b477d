#pragma once

#include "framework/OrderedMap.h"

#include <cstdint>

namespace Kickvale {

// The clubs that make the coach no offer: for ever, or until the day on which they forget.
struct Blacklist {
    using Clubs = Tavo::OrderedMap<int, int>; // by their id: Forever, or that day, counted from 1970

    static constexpr int Forever = 1;
    static constexpr int WeeksOfAnger = 6; // after he has sold his eleven; a career ends after twelve without an offer

    static int DayOfPeace();                                   // when clubs forget what they hear today
    static void Forget(Clubs& clubs);                          // those whose day has come
    static int64_t GetEnd(const Clubs& clubs, size_t ofClubs); // while all of them refuse him: until then; else 0
};

} // namespace Kickvale
