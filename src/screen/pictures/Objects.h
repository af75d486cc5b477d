#pragma once

#include "screen/pictures/Canvas.h"

#include <functional>

namespace engine {

// A painted thing by its name: "ball", "boot", "whistle", "board", "phone", "silence" (a phone that does not ring),
// "target", "miss", "television", "star", "crown", "shirt", "globe", "shield", "glove", "snowman". It fills a square of
// 100 units. Null when there is no such thing.
using Object = void (*)(Canvas& canvas);
Object FindObject(std::string_view name);

// Paint a thing into a square of another picture: in its own colours, or as if cast in metal.
void PlaceObject(Canvas& canvas, QRectF place, const std::function<void(Canvas&)>& object);
void CastObject(Canvas& canvas, QRectF place, const Tones& tones, Object object);

} // namespace engine
