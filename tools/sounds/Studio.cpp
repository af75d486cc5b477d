#include "Studio.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <fstream>
#include <numbers>
#include <numeric>

namespace Kickvale {

namespace {

constexpr double Tail = 1.2;      // seconds of echo after the last note
constexpr double Unheard = 0.004; // as a share of the loudest value
constexpr double FadeOut = 0.04;  // seconds

// Takes away what lies below `pitch`.
class HighPass {
public:
    explicit HighPass(double pitch) : _pass(1 - std::exp(-2 * std::numbers::pi * pitch / Rate)) {}
    double operator()(double value) { return value - (_low += _pass * (value - _low)); }

private:
    double _pass, _low = 0;
};

// The echo of a hall, from eight delays that feed each other. Each makes the sound a little duller.
class Hall {
public:
    double operator()(double value) {
        std::array<double, 8> heard;
        for (size_t i = 0; i < 8; ++i) {
            double echo = _walls[i][_time % Distance[i]];
            heard[i] = _dull[i] += 0.55 * (echo - _dull[i]);
        }
        double all = std::accumulate(heard.begin(), heard.end(), 0.0);
        for (size_t i = 0; i < 8; ++i) _walls[i][_time % Distance[i]] = value + 0.86 * (heard[i] - all / 4);
        ++_time;
        return all / 4;
    }

private:
    static constexpr std::array<size_t, 8> Distance = {331, 431, 547, 661, 787, 907, 1031, 1163}; // samples
    std::array<std::array<double, 1163>, 8> _walls{};
    std::array<double, 8> _dull{};
    size_t _time = 0;
};

// Adds the echo, and removes the lowest tones.
void PlaceInHall(Sound& sound, double room, bool loop) {
    Hall hall;
    HighPass clean(35), light(250); // bass in the echo would sound muddy
    auto hear = [&](double value) { return clean(value + room * hall(light(value))); };
    if (loop) // the end still echoes when the loop begins again
        for (double value : sound) hear(value);
    for (double& value : sound) value = hear(value);
}

// Ends a sound where it can no longer be heard.
void Cut(Sound& sound) {
    double floor = Unheard * MeasurePeak(sound);
    while (!sound.empty() && std::abs(sound.back()) <= floor) sound.pop_back();
    size_t fade = std::min(sound.size(), static_cast<size_t>(FadeOut * Rate));
    for (size_t i = 0; i < fade; ++i) sound[sound.size() - 1 - i] *= 0.5 - 0.5 * std::cos(std::numbers::pi * i / fade);
}

// Begins a loop where the sound is zero, so that no click is heard at its start.
void StartAtZero(Sound& sound) {
    auto rising = [](double now, double next) { return now <= 0 && next > 0; };
    std::rotate(sound.begin(), std::adjacent_find(sound.begin(), sound.end(), rising), sound.end());
}

// The strength of the loudest fifth of a second, weighted as the ear hears it.
double Loudness(const Sound& sound) {
    constexpr size_t span = Rate / 5;
    HighPass bass(120), treble(1500); // the ear hears tones below 120 Hz worse, and tones above 1500 Hz better
    std::vector<double> power{0};
    for (double value : sound) power.push_back(power.back() + std::pow(bass(value) + 0.5 * treble(value), 2));
    double most = power[std::min(span, sound.size())];
    for (size_t end = span; end < power.size(); ++end) most = std::max(most, power[end] - power[end - span]);
    return std::sqrt(most / span);
}

} // namespace

Sound Record(const Piece& piece) {
    bool loop = piece.bars > 0;
    Sound sound(static_cast<size_t>(std::lround(piece.bars * piece.barSteps * piece.step * Rate)));
    for (const Note& note : Read(piece)) Perform(note, sound, loop);
    if (!loop) sound.resize(sound.size() + static_cast<size_t>(Tail * Rate));
    PlaceInHall(sound, piece.room, loop);
    loop ? StartAtZero(sound) : Cut(sound);

    double gain = std::pow(10, piece.loudness / 20) / Loudness(sound);
    for (double& value : sound) value *= gain;
    return sound;
}

double MeasurePeak(const Sound& sound) {
    double peak = 0;
    for (double value : sound) peak = std::max(peak, std::abs(value));
    return peak;
}

void Save(const Sound& sound, const std::filesystem::path& path) {
    static_assert(std::endian::native == std::endian::little, "the file keeps the low byte first");
    struct Header {
        char riff[4] = {'R', 'I', 'F', 'F'};
        uint32_t rest;
        char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        uint32_t formatSize = 16;
        uint16_t plain = 1, channels = 1;
        uint32_t rate = Rate, bytesPerSecond = Rate * 2;
        uint16_t sampleSize = 2, sampleBits = 16;
        char data[4] = {'d', 'a', 't', 'a'};
        uint32_t size;
    };
    static_assert(sizeof(Header) == 44);
    std::vector<int16_t> samples;
    for (double value : sound) samples.push_back(static_cast<int16_t>(std::lround(value * 32767)));
    uint32_t size = static_cast<uint32_t>(samples.size() * 2);
    Header header{.rest = size + uint32_t{sizeof(Header)} - 8, .size = size};

    std::filesystem::create_directories(path.parent_path());
    std::ofstream file(path, std::ios::binary);
    file.exceptions(std::ios::failbit | std::ios::badbit);
    file.write(reinterpret_cast<const char*>(&header), sizeof header);
    file.write(reinterpret_cast<const char*>(samples.data()), size);
}

} // namespace Kickvale
