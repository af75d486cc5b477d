#pragma once

#include <QColor>
#include <string_view>

namespace engine {

// The colours of a side's clothes. A nation's colours come from its flag.
struct Livery {
    QColor main, second, trim;
};

Livery LiveryOfClub(int badge);
Livery LiveryOfNation(int nation);

// By the path of the side's badge or flag: "Sprites/ClubIcon/105310", "Sprites/NationalTeamIcon/12".
Livery LiveryOf(std::string_view icon);

} // namespace engine
