/*
 * Builds one looping piece of 24 bars from four groups of parts on a grid of 16 steps a bar.
 * Piano, music box and strings take their tones from the chord text by step, while the bass and
 * the melodies name their own notes, so a changed chord does not change those. Parts that take
 * turns are placed with `At`, and their lengths must fit the 24 bars.
 */
#include "Instruments.h"

// clang-format off

// The music that plays in the background for hours: easy to hum, and never in the foreground.
namespace Kickvale {

using namespace Instruments;

std::vector<Piece> Tunes() {
    // Eight bars with the tune, eight without, eight with another one.
    constexpr int bar = 16, breath = 8 * bar, bridge = 16 * bar;
    // Each bar needs four tones, because the music box asks for tone 4. The bar line at the end
    // separates this text from the one joined to it below.
    const std::string home = "F#3 A3 B3 E4 | F#3 A3 D4 E4 | F#3 A3 B3 D4 | G3 B3 D4 E4 |"
                             "F#3 A3 B3 E4 | E3 A3 C#4 F#4 | F#3 A3 B3 D4 | G3 B3 C#4 E4 |";
    const std::string away = "F#3 A3 B3 D4 | E3 A3 C#4 F#4 | G3 B3 D4 F#4 | F#3 A3 C#4 E4 |"
                             "F#3 A3 B3 D4 | F#3 A3 D4 E4 | G3 B3 D4 F#4 | G3 B3 D4 F#4";

    // A line of 16 words is one bar: the first kick fills the 16 bars before the bridge, the
    // second the 8 after it.
    std::vector<Part> drums = {
        Play(Kick, "x . . . . . o . . . x . . . . .").Times(16),
        Play(Kick, "x . . . . . . . . . x . . . . .", 0.8).Times(8).At(bridge),
        Play(Rim, ". . . . x . . . . . . . x . . o", 0.7).Times(24),
        Play(Shaker, "o . x o o . x . o . x o o o x .", 0.22).Times(24),
    };
    std::vector<Part> bass = {
        Play(Bass, "D2 - - - - . D2 . . . A2 - B2 - . . | B2 - - - - . B2 . . . A2 - F#2 - . . |"
                   "G2 - - - - . G2 . . . D3 - B2 - . . | A2 - - - - . A2 . . . E2 - E2 - . . |"
                   "D2 - - - - . D2 . . . A2 - G2 - . . | F#2 - - - - . F#2 . . . A2 - F#2 - . . |"
                   "G2 - - - - . G2 . . . D3 - B2 - . . | A2 - - - - . . . . . E2 - E2 - . .", 0.65)
            .Times(2),
        Play(Bass, "G2 - - - - - . . . . D3 - G2 - . . | F#2 - - - - - . . . . C#3 - F#2 - . . |"
                   "E2 - - - - - . . . . B2 - E2 - . . | D2 - - - - - . . . . A2 - F#2 - . . |"
                   "G2 - - - - - . . . . D3 - A2 - . . | B2 - - - - - . . . . F#2 - B2 - . . |"
                   "E2 - - - - - . . . . B2 - G2 - . . | A2 - - - - . A2 . . . E2 - E2 - . .", 0.65)
            .At(bridge),
    };
    std::vector<Part> chords = {
        Play(Piano, "* - - - - . * - - . . . . . . . | * - - . . . * . . . * - - - . .", 0.3).Times(12),
        Play(MusicBox, "1 . . 3 . . 4 . . 2 . . 3 . . .", 0.22).Times(8).At(breath),
        Play(Strings, "*", 0.08).Each(bar).Times(8).At(bridge),
    };
    // The flute's words last two steps, so eight fill a bar, and all begin on even steps, which
    // swing leaves in place.
    std::vector<Part> tune = {
        Play(Thumb, "A4 . . D5 . . E5 . F#5 - - - . . E5 . | D5 - - - . . B4 . . . . . . . . . |"
                    "B4 . . D5 . . E5 . F#5 - - - . . A5 . | E5 - - - - - . . . . . . . . . . |"
                    "A4 . . D5 . . E5 . F#5 - - - . . A5 . | A5 - - - . . F#5 . E5 - - - . . . . |"
                    "D5 . . E5 . . F#5 . E5 - - - . . D5 . | B4 - - - . . A4 - - - - - . . . .", 0.8),
        Play(Flute, "B4 - - - D5 - E5 - | F#5 - - - E5 - - . | D5 - - - B4 - D5 - | A4 - - - - - . . |"
                    "B4 - - - D5 - E5 - | F#5 - - - A5 - F#5 - | E5 - - - - - D5 - | E5 - - - . . . .", 0.4)
            .Each(2).At(bridge),
    };
    // A step is 0.15625 s, a bar 2.5 s and the loop 60 s. Swing delays odd steps by about 23 ms.
    return {{.name = "MainBgm", .loudness = Music, .step = 60 / 96.0 / 4, .room = 0.12,
             .parts = drums + bass + chords + tune, .bars = 24, .swing = 0.15, .chords = home + home + away}};
}

} // namespace Kickvale
