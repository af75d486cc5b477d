#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/WorldCupConfig.h"

#include <string>
#include <vector>

// What the generator makes: rows of the game's tables, with what is known about them while they are made.
namespace Kickvale::world {

// From names/nations.csv.
struct Nation {
    int team = 0; // its national team: continent x 1000 + n
    std::string name, code;
    int level = 0;                     // of its national team
    int abroad = 0;                    // how often clubs in other countries sign its footballers
    std::vector<int> near;             // the league countries that its footballers prefer
    std::vector<std::string> cultures; // "french:70": the cultures its names come from, and their shares

    void Describe(auto& row) {
        row("team", team)("name", name)("code", code)("level", level)("abroad", abroad);
        row("near", near)("cultures", cultures);
    }
};

// From names/clubs.csv.
struct ClubPlan {
    int id = 0;
    std::string name, character, nation;

    void Describe(auto& row) { row("id", id)("name", name)("character", character)("nation", nation); }
};

struct Footballer : PlayerConfig {
    const Nation* nation = nullptr;
    double level = 0; // mean of the abilities that the position needs
};

struct Character;

struct Club : ClubConfig {
    const Character* character = nullptr;
    const Nation* nation = nullptr;
    int division = 0; // 1 to 3; 0 for a club that only the continental cup brings in
    double level = 0; // of its first eleven
    CoachConfig boss;
    std::vector<Footballer> squad; // the first eleven first
};

struct NationalTeam : WorldCupNationalTeamConfig {
    double level = 0;
    std::string boss;
    std::vector<Footballer> squad;
};

struct World {
    std::vector<Nation> nations;
    std::vector<Club> clubs;
    std::vector<NationalTeam> teams;
};

} // namespace Kickvale::world
