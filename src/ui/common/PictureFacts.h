#pragma once

namespace Kickvale {

// Gives the painted pictures what only the tables know: the places of a formation, the flag of each nation, and the
// translated words.
class PictureFacts {
public:
    // Call it whenever the tables of a mode have been loaded, before its screens open.
    static void LoadFromTables();
};

} // namespace Kickvale
