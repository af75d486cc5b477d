#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

struct ClubConfig;

namespace sim {

struct Options {
    std::vector<std::string> arguments;
    uint64_t seed = 0; // the same one plays the same world
    int years = 0;     // 0: as many as the command likes
};

// One thing to look at or to play in the terminal. A new one needs a line in main.cpp and a function here.
struct Command {
    std::string_view name, arguments, what;
    int (*run)(const Options&); // with the tables of a new career loaded; returns the program's exit code
};

int ShowTables(const Options&);
int ShowClub(const Options&);
int PlayMatch(const Options&);
int PlaySeason(const Options&);
int PlayYears(const Options&);
int PlayCareer(const Options&);

// For arguments that make no sense.
int Refuse(std::string_view why);

// By its number or a part of its name; null when there is none.
const ClubConfig* FindClub(std::string_view text);

} // namespace sim
} // namespace Kickvale
