#pragma once

#include "ui/widgets/Faces.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale {

struct VersusPlayer;

// How the rows and cards of the versus mode introduce a footballer.
struct FootballerLine {
    std::string name, note; // "Centre forward · 24 years old"
    std::string brief;      // "CF · 24 years old", for rows
    std::string face;       // in the colours of a badge
};

FootballerLine FootballerOf(int playerId, int age, std::string_view badge); // as the tables have him
FootballerLine FootballerOf(const VersusPlayer& player, std::string_view badge);

std::string OwnBadge(); // of the player's club
std::string PositionName(int position);
std::string StaminaOf(const VersusPlayer& player); // "199/200", for the pages of one footballer

// "RB 66 · CF 63" for a central defender: the other positions where he is strongest. Empty for a goalkeeper.
std::string OtherPositions(int position, const std::function<int(int position)>& score);

} // namespace Kickvale
