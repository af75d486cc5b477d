#pragma once

#include "engine/screen/pictures/Canvas.h"
#include "engine/screen/pictures/Livery.h"

#include <string_view>

namespace engine {

// Places of the game, painted into any shape from a card to a whole screen.
using Backdrop = void (*)(Canvas&);

// By name: stadium, grass, training, locker_room, office, press, city, home, clinic, beach, winter, stage, journey,
// and the quiet ones behind results: league, continental, world_cup, versus. Null when there is none.
Backdrop FindBackdrop(std::string_view name);

// Behind a whole window. A wide one sees more of a place than a phone, not a larger one.
void PaintAround(Canvas& canvas, std::string_view place);

// Where the shirts of a side hang before a match.
void PaintLockerRoom(Canvas& canvas, const Livery& colors);

} // namespace engine
