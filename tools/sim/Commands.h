#pragma once

#include <charconv>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/ranges.h>

namespace Kickvale {

struct ClubConfig;

namespace sim {

constexpr int MostYears = 20, MostCoachYears = 40; // how long a footballer's and a coach's world lasts
constexpr int MostVersusSeasons = 200;             // a season takes a few hours

struct Options {
    std::vector<std::string> arguments;
    uint64_t seed = 0; // the same one plays the same world
    int years = 0;     // 0: the command decides

    // All arguments as one name, so that names with spaces need no quotes.
    std::string Name() const { return fmt::to_string(fmt::join(arguments, " ")); }
};

// A command of the program. A new one needs a line in main.cpp and a function here.
struct Command {
    std::string_view name, arguments, what;
    int (*run)(const Options&); // with the tables of a new career loaded; returns the program's exit code
    int mostYears = MostYears;
};

int ShowTables(const Options&);
int ShowClub(const Options&);
int PlayMatch(const Options&);
int WriteFormations(const Options&);
int PlaySeason(const Options&);
int PlayYears(const Options&);
int PlayCareer(const Options&);
int CompareLives(const Options&);
int CountTexts(const Options&);
int CompareCoaches(const Options&);
int CompareChoices(const Options&);
int CountAims(const Options&);
int PlayCoach(const Options&);
int PlayVersus(const Options&);

// Prints why the arguments make no sense. Returns the exit code for that.
int Refuse(std::string_view why);

// Whether all of the text is a number.
template <std::integral T>
bool ReadNumber(std::string_view text, T& number) {
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

// Whether the name holds the text. Capitals and accents do not matter: "bahia" finds Bahía Clara.
bool IsNamed(std::string_view name, std::string_view text);

// By its number or a part of its name; null when there is none.
const ClubConfig* FindClub(std::string_view text);

} // namespace sim
} // namespace Kickvale
