#pragma once

namespace Kickvale {

// The texts that stand in layouts. Packed tables have them as rows of cfg_lang from 20001 on, named by their English
// text.
class LayoutTexts {
public:
    // From now on layouts are made in the player's language.
    static void Use();
};

} // namespace Kickvale
