#pragma once

#include <QImage>
#include <QPainterPath>
#include <string_view>

// Symbols, words and emoji from the installed fonts. Kept after the first use; safe from every thread.
namespace engine::glyphs {

// A symbol of the icon font by its name ("emoji_events"), in a square one unit wide. Empty when the font has
// none.
QPainterPath Symbol(std::string_view name);

// A word as an outline, its capitals one unit high, beginning at the origin.
QPainterPath Word(std::string_view text);

// An emoji in its own colours and resolution, cut to what is drawn. Null when the font has none.
QImage Emoji(std::string_view text);

// The same as an engraving: grey, with the darkest part black and the lightest white.
QImage Engraving(std::string_view text);
QImage Engraved(const QImage& picture);

} // namespace engine::glyphs
