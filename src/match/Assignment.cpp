#include "match/Assignment.h"

#include <limits>

namespace Kickvale {

// The Hungarian method: fills one place after another, and moves men who are placed already to where the least worth is
// lost. Row and column 0 belong to no place and no man. After the men, each place has a stand-in for "nobody", who is
// worth nothing.
std::vector<int> Assign(const std::vector<std::vector<int>>& worth) {
    constexpr int Most = std::numeric_limits<int>::max();
    size_t places = worth.size(), men = places == 0 ? 0 : worth.front().size(), all = men + places;
    auto loss = [&](size_t place, size_t man) { return man <= men ? -worth[place - 1][man - 1] : 0; };
    std::vector<int> ofPlace(places + 1), ofMan(all + 1);
    std::vector<size_t> placeOf(all + 1);
    for (size_t next = 1; next <= places; ++next) {
        std::vector<int> least(all + 1, Most);
        std::vector<size_t> before(all + 1);
        std::vector<bool> isSeen(all + 1);
        size_t man = 0;
        placeOf[0] = next;
        while (placeOf[man] != 0) {
            isSeen[man] = true;
            size_t place = placeOf[man], nearest = 0;
            int step = Most;
            for (size_t other = 1; other <= all; ++other) {
                if (isSeen[other]) continue;
                int here = loss(place, other) - ofPlace[place] - ofMan[other];
                if (here < least[other]) least[other] = here, before[other] = man;
                if (least[other] < step) step = least[other], nearest = other;
            }
            for (size_t other = 0; other <= all; ++other) {
                if (isSeen[other]) ofPlace[placeOf[other]] += step, ofMan[other] -= step;
                else if (other > 0) least[other] -= step;
            }
            man = nearest;
        }
        for (; man != 0; man = before[man]) placeOf[man] = placeOf[before[man]];
    }
    std::vector<int> manOf(places, -1);
    for (size_t man = 1; man <= men; ++man)
        if (placeOf[man] != 0) manOf[placeOf[man] - 1] = int(man) - 1;
    return manOf;
}

} // namespace Kickvale
