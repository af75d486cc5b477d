/*
 * Describes sounds as data only: rows of partials, with times and bends that shape a note. When a
 * note is performed, the levels in its row are scaled to a common power, so only their proportions
 * count. Partials are filled in by position as ratio, level, decay and width, so noise that lasts
 * as long as its note needs a 0 in third place. Parts point to these objects and do not copy them.
 */
#pragma once

#include "Score.h"

#include <cmath>

// The instruments of all sounds.
namespace Kickvale::Instruments {

// A row of overtones, each weaker than the one below. With `apart` a second player is out of tune by that share of the
// pitch, which makes the sound livelier.
inline std::vector<Partial> Overtones(int count, double slope, double apart = 0) {
    // Overtones(9, 1.3, 0.005) gives 18 partials, as each overtone is followed by its twin at 0.4
    // of its level. Decay stays 0, so the row sounds until the note is released.
    std::vector<Partial> row;
    for (int i = 1; i <= count; ++i) {
        row.push_back({1.0 * i, std::pow(i, -slope)});
        // The gap grows with the overtone: at 440 Hz and 0.005 the first pair is 2.2 Hz apart, the
        // second 4.4 Hz.
        if (apart) row.push_back({i * (1 + apart), 0.4 * std::pow(i, -slope)});
    }
    return row;
}

// clang-format off

// Short sounds for buttons.

inline const Instrument Wood{
    .partials = {{1, 1, 0.035}, {3.93, 0.22, 0.012}, {9.2, 0.06, 0.004}},
    .release = 0.1};
inline const Instrument Thumb{
    .partials = {{1, 1, 0.16}, {2, 0.2, 0.1}, {3, 0.08, 0.05}, {5.4, 0.16, 0.025}, {8.9, 0.06, 0.01}},
    .attack = 0.003, .release = 0.12};
inline const Instrument Glass{
    .partials = {{1, 1, 0.22}, {2.76, 0.2, 0.1}, {5.4, 0.08, 0.04}},
    .release = 0.25};
inline const Instrument Drop{
    .partials = {{1, 1, 0.04}, {2, 0.1, 0.02}},
    .release = 0.05, .bend = -7, .slide = 0.012};
inline const Instrument Card{
    .partials = {{1, 1, 0.02, 0.9}, {2.6, 0.4, 0.01, 0.6}},
    .pitch = 1500, .attack = 0.012, .bend = 9, .spread = 1};
// The bend of -20 starts the slide near 409 Hz; after 0.1 s it is 10 semitones below 1300 Hz, near
// 730 Hz.
inline const Instrument Sweep{
    .partials = {{1, 1, 0, 0.7}, {2.2, 0.3, 0, 0.8}},
    .pitch = 1300, .attack = 0.16, .release = 0.07, .bend = -20, .slide = 0.1};
inline const Instrument Dice{
    .partials = {{1, 1, 0.008}, {2.7, 0.6, 0.006}, {4.1, 0.3, 0.004}, {3, 0.5, 0.004, 1}},
    .pitch = 900, .spread = 5};

// The band.

inline const Instrument Piano{
    .partials = {{1, 1, 0.5}, {1.003, 0.4, 0.4}, {2, 0.45, 0.25}, {3, 0.22, 0.15}, {4, 0.14, 0.1},
                 {5, 0.08, 0.07}, {7.1, 0.12, 0.04}, {11.3, 0.05, 0.015}},
    .attack = 0.004, .release = 0.06};
inline const Instrument MusicBox{ // an octave above what is written
    .partials = {{2, 1, 0.2}, {4, 0.12, 0.1}, {11, 0.06, 0.02}},
    .release = 0.15};
inline const Instrument Bass{
    .partials = {{1, 1, 0.5}, {2, 0.55, 0.3}, {3, 0.25, 0.16}, {4, 0.1, 0.08}, {5, 0.05, 0.04}},
    .attack = 0.006, .release = 0.025};
inline const Instrument Strings{
    .partials = Overtones(9, 1.3, 0.005),
    .attack = 0.18, .release = 0.12, .vibrato = 0.08};
inline const Instrument Flute{
    .partials = {{1, 1}, {2, 0.16}, {3, 0.06}, {1, 0.12, 0, 0.12}, {3, 0.04, 0, 0.5}},
    .attack = 0.06, .release = 0.05, .bend = -0.4, .slide = 0.03, .vibrato = 0.16};
// Bloom is multiplied by the ratio: the first overtone is half open after 6 ms, the fourteenth
// after 84 ms, so the tone brightens as it begins.
inline const Instrument Brass{
    .partials = Overtones(14, 0.7, 0.003), .body = {{500, 500, 1}, {1300, 500, 0.5}},
    .attack = 0.025, .bloom = 0.006, .release = 0.04, .bend = -0.6, .slide = 0.02, .vibrato = 0.07};

// Drums.

inline const Instrument Kick{
    .partials = {{1, 1, 0.07}, {2, 0.2, 0.03}, {20, 0.08, 0.005, 1}},
    .pitch = 55, .release = 0.2, .bend = 22, .slide = 0.012};
inline const Instrument Rim{
    .partials = {{1, 0.7, 0.01}, {1.7, 0.5, 0.008}, {2.5, 0.5, 0.012, 0.7}},
    .pitch = 800, .release = 0.1};
// The pitch must stay below `Highest`, about 10 kHz. A partial above it gets level 0, and here no
// other would be left to sound.
inline const Instrument Shaker{
    .partials = {{1, 1, 0.02, 0.4}},
    .pitch = 6500, .attack = 0.014};
inline const Instrument Snare{
    .partials = {{1, 0.5, 0.03}, {1.6, 0.3, 0.02}, {11, 0.8, 0.04, 0.8}, {25, 0.4, 0.03, 0.6}},
    .pitch = 200, .release = 0.1};
inline const Instrument Timpani{
    .partials = {{1, 1, 0.35}, {1.5, 0.5, 0.25}, {1.99, 0.35, 0.2}, {2.44, 0.2, 0.12}, {4, 0.4, 0.02, 2}},
    .attack = 0.004, .release = 0.3, .bend = 0.5, .slide = 0.05};
inline const Instrument Cymbal{
    .partials = {{1, 1, 0.35, 0.5}, {1.6, 0.6, 0.25, 0.4}},
    .pitch = 5000, .release = 0.4};

// The crowd and the referee.

inline const Instrument Stands{ // the noise of the whole crowd, below all single voices
    .partials = {{1, 1, 0, 0.9}, {2.2, 0.7, 0, 0.8}, {4.8, 0.25, 0, 0.8}},
    .pitch = 520, .attack = 0.35, .release = 0.16, .spread = 3};
// The body is fixed in hertz, so it lifts other overtones at other pitches: at 380 Hz the second
// lies right on 760.
inline const Instrument Cheer{
    .partials = Overtones(10, 0.5), .body = {{760, 120, 1}, {1250, 160, 0.8}, {2700, 300, 0.3}},
    .attack = 0.12, .release = 0.1, .bend = -5, .slide = 0.1, .vibrato = 0.4, .spread = 6};
inline const Instrument Sigh{
    .partials = Overtones(10, 0.5), .body = {{450, 90, 1}, {850, 130, 0.5}, {2500, 250, 0.08}},
    .attack = 0.12, .release = 0.1, .bend = 7, .slide = 0.3, .vibrato = 0.2, .spread = 5};
inline const Instrument Talk{
    .partials = Overtones(10, 0.5), .body = {{480, 100, 1}, {1500, 200, 0.3}},
    .attack = 0.03, .release = 0.03, .bend = 2, .slide = 0.05, .spread = 2};
inline const Instrument Clap{
    .partials = {{1, 1, 0.008, 0.6}, {2.2, 0.5, 0.006, 0.5}},
    .pitch = 1200, .release = 0.004, .spread = 5};
// At 2350 Hz the tones 1 and 1.02 are 47 Hz apart, which adds a fast beating to the vibrato.
inline const Instrument Whistle{
    .partials = {{1, 1}, {1.02, 0.7}, {2, 0.1}, {1, 0.25, 0, 0.1}},
    .pitch = 2350, .attack = 0.015, .release = 0.015, .bend = -3, .vibrato = 0.7, .shake = 32};

// clang-format on

} // namespace Kickvale::Instruments
