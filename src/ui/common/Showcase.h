#pragma once

#include <string>

namespace Kickvale {

// One screen by itself, for whoever builds it: in a window, or as a picture.
struct Showcase {
    std::string screen;  // its id, or the path of a layout file that has no class yet
    int sample = 1;      // which of its sample properties
    std::string picture; // where to keep it; a window opens when this is empty
    double after = 3;    // seconds that pass before the picture

    // Throws when there is no such screen or its layout is wrong.
    void Show() const;

    static void ListScreens();
};

} // namespace Kickvale
