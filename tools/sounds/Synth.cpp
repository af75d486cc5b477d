#include "Synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <random>

namespace Kickvale {

namespace {

constexpr double Silence = 3e-4;
constexpr double Highest = Rate * 0.46; // higher tones would be heard as false, lower ones

// The factor for each sample by which a value halves in `seconds` seconds.
double Halving(double seconds) { return std::exp2(-1 / (seconds * Rate)); }

// The sine of a phase, in which 2^32 is a full circle, so that it wraps around by itself.
double Sine(uint32_t phase) {
    static const auto table = [] {
        std::array<double, 4097> sines;
        for (size_t i = 0; i < sines.size(); ++i) sines[i] = std::sin(2 * std::numbers::pi * i / 4096);
        return sines;
    }();
    uint32_t place = phase >> 20;
    double between = (phase & 0xfffff) / 1048576.0;
    return table[place] + (table[place + 1] - table[place]) * between;
}

// Noise without treble. Multiplied with a pure tone it makes a band of noise.
class Noise {
public:
    Noise(double width, size_t seed)
        : _dice(static_cast<uint32_t>(seed)), _pass(1 - std::exp(-std::numbers::pi * width / Rate)) {
        double kept = std::pow(1 - _pass, 2);
        double power = std::pow(_pass, 4) * (1 + kept) / std::pow(1 - kept, 3);
        _gain = std::sqrt(3 / power); // as loud as a pure tone, whatever the width
    }

    double operator()() {
        _first += _pass * (_dice() / 2147483648.0 - 1 - _first);
        _second += _pass * (_first - _second);
        return _second * _gain;
    }

private:
    std::mt19937 _dice;
    double _pass, _gain, _first = 0, _second = 0;
};

// How a note's level and pitch change over time. All its partials share this.
struct Way {
    std::vector<double> level;
    std::vector<double> turn; // phase steps a sample

    explicit Way(const Note& note) {
        const Instrument& by = *note.instrument;
        double away = by.bend, fall = Halving(by.slide), fade = Halving(by.release), left = 1;
        for (int i = 0; left * note.level > Silence; ++i) {
            double time = static_cast<double>(i) / Rate, rise = std::min(1.0, time / by.attack);
            double sway = std::min(1.0, time * 3) * std::sin(2 * std::numbers::pi * by.shake * time);
            level.push_back(note.level * left * rise * rise * (3 - 2 * rise));
            turn.push_back(note.pitch * std::exp2((away + by.vibrato * sway) / 12) * 4294967296.0 / Rate);
            away *= fall;
            if (time > note.length) left *= fade;
        }
    }
};

// The level at which each partial begins. The sum of their power is 1, so that all instruments are equally loud.
std::vector<double> Balance(const Instrument& instrument, double pitch) {
    std::vector<double> levels;
    double power = 0;
    for (const Partial& partial : instrument.partials) {
        double place = pitch * partial.ratio, through = instrument.body.empty() ? 1 : 0;
        for (const Formant& formant : instrument.body)
            through += formant.level / (1 + std::pow((place - formant.pitch) / formant.width, 2));
        levels.push_back(place < Highest ? partial.level * through : 0);
        power += levels.back() * levels.back();
    }
    for (double& level : levels) level /= std::sqrt(power);
    return levels;
}

} // namespace

void Perform(const Note& note, Sound& sound, bool loop) {
    Way way(note);
    size_t start = static_cast<size_t>(note.start * Rate), end = start + way.level.size();
    if (!loop && sound.size() < end) sound.resize(end);

    std::vector<double> levels = Balance(*note.instrument, note.pitch);
    for (size_t strand = 0; strand < levels.size(); ++strand) {
        const Partial& partial = note.instrument->partials[strand];
        double level = levels[strand], decay = partial.decay ? Halving(partial.decay) : 1;
        double closed = 1, opening = Halving(std::max(1e-5, note.instrument->bloom * partial.ratio));
        Noise noise(note.pitch * partial.ratio * partial.width, start);
        uint32_t phase = 0;
        size_t place = start % sound.size();
        for (size_t i = 0; i < way.level.size() && level > Silence; ++i) {
            double value = level * (1 - closed) * way.level[i] * Sine(phase);
            sound[place] += partial.width ? value * noise() : value;
            if (++place == sound.size()) place = 0;
            phase += static_cast<uint32_t>(way.turn[i] * partial.ratio);
            level *= decay;
            closed *= opening;
        }
    }
}

} // namespace Kickvale
