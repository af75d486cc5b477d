/*
 * Makes the pieces of both groups in parallel, one task for each, then takes the results in list
 * order, prints their length and peak, and writes them as WAV files below the group's folder. A
 * piece whose peak is above 1 gets no file and turns the exit code to 1, but the others go on.
 */
#include "Studio.h"

#include <future>

#include <fmt/format.h>

using namespace Kickvale;

int main(int count, char** arguments) try {
    const std::filesystem::path folder = count > 1 ? arguments[1] : "assets/sounds";
    if (folder.native().starts_with('-')) {
        fmt::print("kickvale-sounds [FOLDER] makes the game's sounds and music, in assets/sounds or another folder.\n");
        return folder == "--help" ? 0 : 2;
    }
    bool fine = true;
    for (const auto& [group, pieces] : {std::pair{"Sound", Cues()}, std::pair{"Music", Tunes()}}) {
        std::vector<std::future<Sound>> studios;
        // The tasks hold references into pieces, which outlives the futures. With no launch policy
        // given, a task may wait until get() asks for it.
        for (const Piece& piece : pieces) studios.push_back(std::async(Record, std::cref(piece)));
        for (size_t i = 0; i < pieces.size(); ++i) {
            Sound sound = studios[i].get();
            double peak = MeasurePeak(sound);
            double seconds = static_cast<double>(sound.size()) / Rate;
            fmt::print("{:24}{:6.2f} s  peak {:4.2f}\n", pieces[i].name, seconds, peak);
            if (peak <= 1) {
                Save(sound, folder / group / fmt::format("{}.wav", pieces[i].name));
            } else {
                fmt::print(stderr, "{} is too loud for a file\n", pieces[i].name);
                fine = false;
            }
        }
    }
    return fine ? 0 : 1;
} catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
}
