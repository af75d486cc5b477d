#pragma once

namespace Kickvale {

// Translates the texts of layouts. Packed tables have them as rows of cfg_lang from 20001 on, found by their English
// text.
class LayoutTexts {
public:
    // Call it before layouts are made: they then have the player's language, and lists of countries are in its order.
    static void Use();
};

} // namespace Kickvale
