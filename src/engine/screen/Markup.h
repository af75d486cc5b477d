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

// The texts know several bright greens for what is good. The theme has one.
std::string ShownColor(std::string_view color);

// The text up to that many letters that are seen, with the tags on the way.
std::string FirstLetters(std::string_view text, int count);

// The same, with the rest in a colour that nobody sees: every letter already stands where it will be read.
std::string Revealed(std::string_view text, int count);

} // namespace engine
