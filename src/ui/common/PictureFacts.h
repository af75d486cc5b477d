#pragma once

namespace Kickvale {

// Tells the painted pictures what only the tables know: where the men of a formation stand, and which flag a nation has.
class PictureFacts {
public:
    // Whenever the tables of a mode have been loaded, before its screens are shown.
    static void Learn();
};

} // namespace Kickvale
