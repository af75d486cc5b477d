#include "data/constants/VersusConst.h"

#include <algorithm>
#include <numeric>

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

// The weakest clubs have the lowest ids. Half of a grade's clubs play in the next grade too, so that an owner who is
// promoted meets some of them again.
std::vector<int> VersusConst::GetNpcClubs(int grade) {
    constexpr int Grades = 8, Clubs = 22; // higher grades have the clubs of the last one
    std::vector<int> ids(Clubs);
    std::iota(ids.begin(), ids.end(), 1 + (std::clamp(grade, 1, Grades) - 1) * (MAX_NPC_CLUBID - Clubs) / (Grades - 1));
    return ids;
}

} // namespace Kickvale
