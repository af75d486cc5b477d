#include "framework/OrderedMap.h"

#include <algorithm>
#include <random>
#include <vector>

using namespace Tavo;

namespace {

// Compares the map with a plain list. There are few keys, so that the map often grows and shrinks past the size from
// which it uses hashing.
TEST(OrderedMapTest, BehavesLikeAPlainListWhileItGrowsAndShrinks) {
    constexpr int Keys = 20;
    std::mt19937 chance(1);
    OrderedMap<int, int> map;
    std::vector<std::pair<int, int>> list;
    for (int step = 0; step < 10'000; ++step) {
        int key = int(chance() % Keys);
        bool isGrowing = step / 50 % 2 == 0;
        if (chance() % 4 == 0 ? !isGrowing : isGrowing) {
            if (map.try_emplace(key, step).second) list.emplace_back(key, step);
        } else {
            map.erase(key);
            std::erase_if(list, [&](const auto& entry) { return entry.first == key; });
        }
        ASSERT_TRUE(std::ranges::equal(map, list)) << step;
        for (int other = 0; other < Keys; ++other) {
            auto expected = std::ranges::find(list, other, &std::pair<int, int>::first);
            const int* found = Find(map, other);
            ASSERT_EQ(found != nullptr, expected != list.end()) << other << " after " << step;
            if (found) {
                ASSERT_EQ(*found, expected->second);
            }
        }
    }
}

} // namespace
