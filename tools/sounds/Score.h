#pragma once

#include <string>
#include <vector>

namespace Kickvale {

// One tone of a sound: pure, or with a width a band of noise.
struct Partial {
    double ratio = 1; // to the note's pitch
    double level = 1;
    double decay = 0; // seconds until it is half as loud; 0: as long as the note
    double width = 0; // of the noise, as a share of the tone's pitch
};

// A range of pitch that a mouth or a wooden body lets through. All in hertz but the level.
struct Formant {
    double pitch = 0, width = 0, level = 1;
};

struct Instrument {
    std::vector<Partial> partials;
    std::vector<Formant> body = {}; // none: nothing is filtered
    double pitch = 440;             // used for "x", where a note has no name
    double attack = 0.002;          // seconds to full strength
    double bloom = 0;               // seconds by which each higher partial comes later
    double release = 0.03;          // seconds until half as loud, once the note is over
    double bend = 0;                // semitones above the pitch from which the note slides to it
    double slide = 0.02;            // seconds for half of that slide
    double vibrato = 0;             // semitones
    double shake = 5.5;             // vibrations a second
    double spread = 0;              // random difference in pitch between players, in semitones
};

// What one instrument plays. Each word of `notes` lasts one step: a note (F#5), a chord (D4+A4), one tone of the bar's
// chord (1 to 9) or all of it (*), the instrument's own pitch, struck (x) or touched (o), more of the last note (-) or
// a rest (.). Bar lines only help the reader.
struct Part {
    const Instrument* instrument = nullptr;
    std::string notes;
    double level = 1;
    double last = 1;  // level at its end
    double start = 0; // step
    int each = 1;     // steps that a word lasts
    int times = 1;
    int many = 0;    // this many players each play one of the notes ...
    double over = 0; // ... at a random moment within this many seconds

    Part At(double step) const { return With(&Part::start, step); }
    Part To(double level) const { return With(&Part::last, level); }
    Part Each(int steps) const { return With(&Part::each, steps); }
    Part Times(int count) const { return With(&Part::times, count); }
    Part Many(int players, double seconds) const { return With(&Part::many, players).With(&Part::over, seconds); }

private:
    template <class Value>
    Part With(Value Part::*field, Value value) const {
        Part changed = *this;
        changed.*field = value;
        return changed;
    }
};

inline Part Play(const Instrument& instrument, std::string notes, double level = 1) {
    return {&instrument, std::move(notes), level, level};
}

inline std::vector<Part> operator+(std::vector<Part> parts, const std::vector<Part>& more) {
    parts.insert(parts.end(), more.begin(), more.end());
    return parts;
}

// How loud pieces are at their loudest, in decibels. 0 is the most that a file can hold.
constexpr double Murmur = -28, Tap = -23, Page = -21, Music = -22, Crowd = -14, Fanfare = -13;

struct Piece {
    std::string name;
    double loudness = Tap;
    double step = 0.1; // seconds
    double room = 0.1; // how much echo is heard
    std::vector<Part> parts;

    // For music that repeats without a seam.
    int bars = 0;
    int barSteps = 16;
    double swing = 0; // steps by which every second step is late
    std::string chords = {};
};

// All sounds and all music of the game.
std::vector<Piece> Cues();
std::vector<Piece> Tunes();

} // namespace Kickvale
