#pragma once

#include <QColor>
#include <string_view>

namespace engine {

// What a side wears. A nation takes it from its flag.
struct Livery {
    QColor main, second, trim;
};

Livery LiveryOfClub(int badge);
Livery LiveryOfNation(int nation);

// By the path of what stands for the side: "Sprites/ClubIcon/105310", "Sprites/NationalTeamIcon/12".
Livery LiveryOf(std::string_view icon);

} // namespace engine
