#pragma once

#include <string>

namespace Kickvale {

// Shows single screens in the middle of a sample career, in a window or as pictures. For people who build screens.
struct Showcase {
    std::string screen;        // id of the screen, or path of a layout without a class; in DrawAll() a part of the ids
    int sample = 1;            // number of the sample that is shown
    std::string picture;       // file of the picture; empty: opens a window
    double after = 3;          // seconds before the picture is taken
    bool onFirstDay = false;   // shows the first day of the career
    int mode = 1;              // a PlayModelType, for screens that several modes show
    int country = 101;         // of the footballer, coach or club, in cfg_country
    int width = 0, height = 0; // of the window; 0: pictures of the three usual sizes, side by side

    // Throws if there is no such screen or if its layout is wrong.
    void Show() const;

    // Draws many screens, each with all its samples, into the folder `picture`. Returns false if one failed; the log
    // says why.
    bool DrawAll() const;

    void ListScreens() const;
};

} // namespace Kickvale
