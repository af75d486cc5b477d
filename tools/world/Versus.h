#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"
#include "data/tables/NameConfig.h"
#include "data/tables/VersusConfig.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale::world {

// Invented clubs of invented places, "Thornmouth Rovers": for the robots and for whoever wants a name
// proposed.
class ClubNames {
public:
    explicit ClubNames(const std::filesystem::path& file);
    std::vector<std::string> Make(int country, int count) const; // a league's country; none twice

private:
    struct Style {
        int country = 0;
        std::vector<std::string> patterns, openings, endings; // "SV *", "Birken", "furt"
        void Describe(auto& row) {
            row("country", country)("patterns", patterns)("openings", openings)("endings", endings);
        }
    };
    std::vector<Style> _styles;
};

// The squads that clubs start with, from modest to very good. The first is everybody's first squad.
std::vector<VersusPlayerConfig> MakeVersusSquads(const World& world);

// The hundred clubs of the computer, the weakest first.
std::vector<VersusNpcClubConfig> MakeRobots(const Game& game, const ClubNames& names);

std::vector<VersusLeagueAwardConfig> MakeAwards();

// What the creation screens propose: drawn names, then those of `others`, a list for the countries that are seldom drawn.
std::vector<NameConfig> ProposedPeople(const World& world, Names& names, const std::filesystem::path& others);
std::vector<std::string> ProposedClubs(const ClubNames& names);

} // namespace Kickvale::world
