#include "data/constants/VersusConst.h"

namespace Kickvale {

namespace {

// The clubs of the fifteen leagues, then those of the reserve pool.
constexpr std::array<int, 332> ClubIcons() {
    std::array<int, 332> icons{};
    size_t count = 0;
    for (int country = 101; country <= 105; ++country)
        for (int division = 1; division <= 3; ++division)
            for (int club = 1; club <= 20; ++club) icons[count++] = country * 1000 + division * 100 + club;
    for (int country = 106; country <= 109; ++country)
        for (int club = 1; club <= 3; ++club) icons[count++] = country * 1000 + 100 + club;
    for (int club = 1; club <= 20; ++club) icons[count++] = 110000 + club;
    return icons;
}

} // namespace

constinit const std::array<int, 332> VersusConst::VERSUS_CLUB_ICONS = ClubIcons();

} // namespace Kickvale
