#pragma once

#include <string>

namespace Kickvale {

// The screens by themselves, in the middle of a sample career, for whoever builds them: in a window, or as pictures.
struct Showcase {
    std::string screen;      // its id, or the path of a layout file that has no class yet; for many, a part of the ids
    int sample = 1;          // which of its sample properties
    std::string picture;     // where to keep it; a window opens when this is empty
    double after = 3;        // seconds that pass before the picture
    bool onFirstDay = false; // of the career
    int mode = 1;            // a PlayModelType: for screens that several modes show, and for many
    int width = 0, height = 0; // of the window; 0 for pictures of the three usual sizes side by side

    // Throws when there is no such screen or its layout is wrong.
    void Show() const;

    // Many screens, each with all its samples, into the folder `picture`. False when one failed; the log tells why.
    bool DrawAll() const;

    void ListScreens() const;
};

} // namespace Kickvale
