#pragma once

#include "screen/pictures/Canvas.h"

#include <functional>

namespace engine {

// The back of a shirt, on which a screen writes name and number. `sleeves` paints what the body does not cover.
struct Shirt {
    QColor body, seam, collar;
    std::function<void(Canvas&)> sleeves;
};
void PaintShirt(Canvas& canvas, const Shirt& shirt);

} // namespace engine
