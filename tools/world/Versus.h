#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"
#include "data/tables/VersusConfig.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale::world {

// Draws names for clubs in invented places, such as "Thornmouth Rovers": for clubs of the computer, and as proposals
// for new clubs.
class ClubNames {
public:
    explicit ClubNames(const std::filesystem::path& file);
    std::vector<std::string> Make(int country, int count) const; // for a league's country, all different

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

// The squads of new clubs (the first one and the last twenty) and of the computer's clubs, from modest to very good.
std::vector<VersusPlayerConfig> MakeVersusSquads(const World& world);

// The hundred clubs of the computer, the weakest first.
std::vector<VersusNpcClubConfig> MakeRobots(const Game& game, const ClubNames& names);

std::vector<VersusLeagueAwardConfig> MakeAwards();

// The names that the creation screens propose.
std::vector<std::string> ProposedPeople(const World& world, Names& names);
std::vector<std::string> ProposedClubs(const ClubNames& names);

} // namespace Kickvale::world
