#pragma once

#include "data/constants/LangID.h"

#include <array>
#include <utility>

namespace Kickvale {

struct AchievementConst {
    // The title of each type's tab.
    static constexpr std::array<std::pair<int, LangID>, 10> AchievementTypeName = {{
        {101, LangID::Achievement_Player_Experience},
        {102, LangID::Achievement_Player_Challenge},
        {103, LangID::Achievement_Player_Property},
        {104, LangID::Achievement_Player_Team},
        {105, LangID::Achievement_Player_Gold},
        {106, LangID::Achievement_Player_Adventure},
        {201, LangID::Achievement_Coach_Match},
        {202, LangID::Achievement_Coach_Club},
        {203, LangID::Achievement_Coach_Life},
        {301, LangID::Achievement_System},
    }};
};

} // namespace Kickvale
