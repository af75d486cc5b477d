#pragma once

#include "screen/pictures/Canvas.h"
#include "screen/pictures/Livery.h"

#include <string_view>

namespace engine {

// Places of the game, painted into any shape from a card to a whole screen.
using Backdrop = void (*)(Canvas&);

// By name: stadium, grass, training, locker_room, office, press, city, home, clinic, beach, winter, stage, journey,
// and the quiet ones behind results: league, continental, world_cup, versus. Null when there is none.
Backdrop FindBackdrop(std::string_view name);

// Paints a place behind a whole window. A wide window shows more of it, not larger things.
void PaintAround(Canvas& canvas, std::string_view place);

// The locker room before a match, with the shirts of a side.
void PaintLockerRoom(Canvas& canvas, const Livery& colors);

} // namespace engine
