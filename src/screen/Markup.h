#pragma once

#include <QString>

#include <string>
#include <string_view>

namespace engine {

// The game's texts as Qt draws them. Only the game's own tags have a meaning: a name that a user typed can hold
// anything and is shown as it is.
struct Markup {
    explicit Markup(std::string_view text);

    QString text;
    int format; // what the property textFormat wants
};

// Replaces the bright greens that the game's texts use for good things by the theme's one green.
std::string ShownColor(std::string_view color);

// How long a text takes to read, in Latin letters. A Chinese, Japanese or Korean one says as much as three of them.
int ReadingLength(std::string_view text);

// The first `count` visible letters, with the tags between them.
std::string FirstLetters(std::string_view text, int count);

// The same, followed by the rest in a transparent colour, so that no letter moves while a text is being typed.
std::string Revealed(std::string_view text, int count);

} // namespace engine
