/*
 * Turns the words of a piece into timed notes. A reader first parses the chords into a list of
 * pitches for each bar. Then it takes the parts in order, either word by word along the steps or
 * as many players who draw their words, and scales each part's notes by its change of level. All
 * chance comes from one generator that starts alike in each reader, so a change to one part can
 * also alter the random differences in later parts.
 */
#include "Notes.h"

#include <algorithm>
#include <cmath>
#include <random>
#include <stdexcept>

#include <fmt/format.h>

namespace Kickvale {

namespace {

using Chord = std::vector<double>;

constexpr double TouchedLevel = 0.4;

// Runs of separators count as one, so double spaces or a bar line at the end give no empty words.
std::vector<std::string> Split(std::string_view text, std::string_view separators) {
    std::vector<std::string> words;
    for (size_t end = 0, start; (start = text.find_first_not_of(separators, end)) != text.npos;) {
        end = std::min(text.find_first_of(separators, start), text.size());
        words.emplace_back(text.substr(start, end - start));
    }
    return words;
}

// "F#5" in hertz.
double Pitch(std::string_view name) {
    // A letter's place is its number of semitones above C, with blanks for the black keys. F#5
    // gives (5 + 1 - 9) / 12 + 5 - 4 = 0.75 octaves above A4, about 740 Hz.
    constexpr std::string_view keys = "C D EF G A B";
    size_t key = name.empty() ? keys.npos : keys.find(name[0]);
    bool sharp = name.size() == 3 && name[1] == '#';
    int octave = name.empty() ? -1 : name.back() - '0';
    if (key == keys.npos || name.size() != (sharp ? 3u : 2u) || octave < 0 || octave > 9)
        throw std::runtime_error(fmt::format("\"{}\" is no note", name));
    return 440 * std::exp2((static_cast<int>(key) + sharp - 9) / 12.0 + octave - 4);
}

class Reader {
public:
    explicit Reader(const Piece& piece) : _piece(piece) {
        for (const std::string& bar : Split(piece.chords, "|")) {
            _chords.emplace_back();
            for (const std::string& name : Split(bar, " ")) _chords.back().push_back(Pitch(name));
        }
    }

    std::vector<Note> Read() {
        for (const Part& part : _piece.parts) {
            size_t first = _notes.size();
            part.many ? ReadMany(part) : ReadLine(part);
            Swell(part, first);
        }
        return std::move(_notes);
    }

private:
    void ReadLine(const Part& part) {
        // Bar and swing are found from whole steps; the rest of a start such as 4.5 is kept in
        // seconds and added to each time.
        int step = static_cast<int>(part.start);
        double ahead = (part.start - step) * _piece.step;
        // Begins past the notes of earlier parts, so that a leading "-" lengthens none of them. It
        // is kept between repeats, where a leading "-" holds the last note on.
        size_t struck = _notes.size();
        for (int time = 0; time < part.times; ++time) {
            for (const std::string& word : Split(part.notes, " |")) {
                double start = Time(step) + ahead, end = Time(step + part.each) + ahead;
                if (word == "-") {
                    for (size_t i = struck; i < _notes.size(); ++i) _notes[i].length = end - _notes[i].start;
                } else if (word != ".") {
                    struck = _notes.size();
                    double level = word == "o" ? TouchedLevel : 1;
                    for (double pitch : Pitches(word, *part.instrument, step))
                        Add(part, start + Chance(0, 0.003), end - start, pitch, level);
                }
                step += part.each;
            }
        }
    }

    void ReadMany(const Part& part) {
        std::vector<std::string> words = Split(part.notes, " |");
        for (int player = 0; player < part.many; ++player) {
            // A crowd's words must be sounds: "-" and "." would reach Pitch and throw. "*" and
            // digits take the first bar's chord.
            const std::string& word = words[_dice() % words.size()];
            // Most begin in the middle of the time, few at its ends
            double moment = 1 - std::sqrt(1 - std::sqrt(Chance(0, 1)));
            double start = part.start * _piece.step + part.over * moment;
            for (double pitch : Pitches(word, *part.instrument, 0))
                Add(part, start, part.each * _piece.step, pitch, Chance(0.3, 1));
        }
    }

    void Add(const Part& part, double start, double length, double pitch, double level) {
        double apart = part.instrument->spread;
        _notes.push_back(
            {part.instrument, start, length, pitch * std::exp2(Chance(-apart, apart) / 12), level * Chance(0.88, 1)});
    }

    // Changes the level evenly, from `level` at the part's first note to `last` at its last note.
    void Swell(const Part& part, size_t first) {
        // Players begin in random order, so the ends are found by time, not by index. A part must
        // yield at least one note; a single one gets `level`, as 1e-9 stands in for the zero
        // length.
        auto earlier = [](const Note& one, const Note& other) { return one.start < other.start; };
        auto [begin, end] = std::minmax_element(_notes.begin() + first, _notes.end(), earlier);
        double start = begin->start, length = std::max(end->start - start, 1e-9);
        for (auto note = _notes.begin() + first; note != _notes.end(); ++note)
            note->level *= std::lerp(part.level, part.last, (note->start - start) / length);
    }

    Chord Pitches(const std::string& word, const Instrument& instrument, int step) const {
        if (word == "x" || word == "o") return {instrument.pitch};
        if (word == "*") return ChordAt(step);
        if (word.size() == 1 && word[0] >= '1' && word[0] <= '9') return {ChordAt(step).at(word[0] - '1')};
        Chord chord;
        for (const std::string& name : Split(word, "+")) chord.push_back(Pitch(name));
        return chord;
    }

    // With 16 steps a bar and 24 chords, step 400 lies in bar 25, counted from 0, and wraps to
    // chord 1. The piece must have chords.
    const Chord& ChordAt(int step) const { return _chords.at(step / _piece.barSteps % _chords.size()); }

    double Time(int step) const { return _piece.step * (step + (step % 2 ? _piece.swing : 0)); }

    double Chance(double low, double high) { return low + (high - low) * (_dice() / 4294967296.0); }

    const Piece& _piece;
    std::vector<Chord> _chords;
    std::vector<Note> _notes;
    std::mt19937 _dice;
};

} // namespace

std::vector<Note> Read(const Piece& piece) { return Reader(piece).Read(); }

} // namespace Kickvale
