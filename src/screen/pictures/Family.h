#pragma once

#include "screen/pictures/Canvas.h"

#include <QSize>
#include <functional>
#include <span>
#include <string_view>

namespace engine {

// The last part of a picture's path, as text and, when it is one, as a number.
struct PictureName {
    std::string_view text;
    int number = -1;
};

// Paints one picture. Empty when there is no such picture.
using Painting = std::function<void(Canvas&)>;

// Pictures whose paths begin alike and that are painted alike.
struct PictureFamily {
    std::string_view path;
    QSize size; // when no size is asked for
    Painting (*find)(const PictureName&);
    bool fills = false;    // takes the asked shape instead of being fitted into it
    bool lettered = false; // has words on it, so it exists in English only: "_en" may follow the name
};

std::span<const PictureFamily> BadgeFamilies();
std::span<const PictureFamily> PortraitFamilies();
std::span<const PictureFamily> FaceFamilies();
std::span<const PictureFamily> ColoursFamilies();
std::span<const PictureFamily> ObjectFamilies();
std::span<const PictureFamily> TrainerFamilies();
std::span<const PictureFamily> IconFamilies();
std::span<const PictureFamily> MarkFamilies();
std::span<const PictureFamily> PitchFamilies();
std::span<const PictureFamily> NationFamilies();
std::span<const PictureFamily> HonourFamilies();
std::span<const PictureFamily> SceneFamilies();
std::span<const PictureFamily> GroundFamilies();

// The usual ways to find a picture: a row of a table by its name, its id or its place, or any number from the
// first.
template <const auto& rows, auto paint>
Painting ByName(const PictureName& name) {
    for (const auto& row : rows)
        if (row.name == name.text) return [&row](Canvas& canvas) { paint(canvas, row); };
    return {};
}

template <const auto& rows, auto paint>
Painting ById(const PictureName& name) {
    for (const auto& row : rows)
        if (row.id == name.number) return [&row](Canvas& canvas) { paint(canvas, row); };
    return {};
}

template <const auto& rows, auto paint, int first = 1>
Painting ByPlace(const PictureName& name) {
    if (name.number < first || size_t(name.number - first) >= std::size(rows)) return {};
    return [&row = rows[name.number - first]](Canvas& canvas) { paint(canvas, row); };
}

template <auto paint, int first = 1>
Painting ByNumber(const PictureName& name) {
    if (name.number < first) return {};
    return [number = name.number](Canvas& canvas) { paint(canvas, number); };
}

} // namespace engine
