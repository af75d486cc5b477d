/*
 * Prints one table of the clubs, grouped by league, division and grade, and a second of the
 * national teams. A squad is first reduced to a Side, the attack and defence of its best men in
 * its first formation. The Sides of a group's clubs gather in a Summary, which Print turns into
 * one line. Ages, foreigners and prices cover whole squads, while strengths cover just the men who
 * were given a place.
 */
#include "Report.h"

#include "Balance.h"
#include "Clubs.h"

#include <map>

#include <fmt/format.h>

namespace Kickvale::world {

namespace {

struct Side {
    double attack = 0, defence = 0;
    double Strength() const { return attack + defence; }
};

Side StrengthOf(const Footballer& one, const Game& game) {
    Side side;
    // Ability numbers start at 1 and the lists at 0, hence the - 1. An ability of 80 with an atk
    // of 0.5 adds 40 to the attack.
    for (int ability : game.Position(one.position).initAbility) {
        side.attack += At(game.abilities, ability - 1).atk * At(one.abilities, ability - 1);
        side.defence += At(game.abilities, ability - 1).def * At(one.abilities, ability - 1);
    }
    return side;
}

// The strength of the best footballers in the favourite formation, with the grade's addition.
Side BestEleven(const auto& formations, int grade, const std::vector<Footballer>& squad, const Game& game) {
    std::map<int, std::vector<Side>> men;
    for (const Footballer& one : squad) men[one.position].push_back(StrengthOf(one, game));
    // Ascending, so back() is the best man left and pop_back() takes him out before the next place
    // in the same position is filled.
    for (auto& [position, sides] : men) std::ranges::sort(sides, std::less(), &Side::Strength);
    Side eleven;
    for (int place : game.Places(formations.front())) {
        // Nobody moves over from another position: a place without a man left adds nothing.
        if (men[place].empty()) continue;
        eleven.attack += men[place].back().attack;
        eleven.defence += men[place].back().defence;
        men[place].pop_back();
    }
    // The addition is in percent: 5 gives a factor of 1.05. Grades count from 1.
    double add = 1 + At(balance::gradeBattleAdd, grade - 1) / 100.0;
    return {eleven.attack * add, eleven.defence * add};
}

struct Summary {
    std::vector<double> strengths;
    double attack = 0, defence = 0, level = 0, ages = 0, foreigners = 0, prices = 0;
    int men = 0;
};

// Needs at least one strength, for the divisions and for minmax. Report creates a Summary only
// when it has a club to add.
void Print(std::string_view name, const Summary& all) {
    auto count = static_cast<double>(all.strengths.size());
    double mean = 0, squares = 0;
    for (double strength : all.strengths) mean += strength / count;
    // The variance. Strengths of 90 and 110 have a mean of 100 and a variance of 100, so the line
    // shows a spread of 10%, 0.90 and 1.10.
    for (double strength : all.strengths) squares += (strength - mean) * (strength - mean) / count;
    auto [weakest, strongest] = std::ranges::minmax(all.strengths);
    fmt::print("{:<18}{:>8.1f}{:>10.0f}{:>8.1f}%{:>8.2f}{:>8.2f}{:>8.3f}{:>7.1f}{:>9.0f}%{:>10.0f}\n", name,
               all.level / count, mean, 100 * std::sqrt(squares) / mean, weakest / mean, strongest / mean,
               all.attack / all.defence, all.ages / all.men, 100 * all.foreigners / all.men, all.prices / count / 1e6);
}

} // namespace

void Report(const World& world, const Game& game) {
    fmt::print("{:<18}{:>8}{:>10}{:>9}{:>8}{:>8}{:>8}{:>7}{:>10}{:>10}\n", "", "level", "strength", "spread", "weakest",
               "best", "atk/def", "age", "foreign", "million");
    std::map<int, Summary> leagues, divisions, grades;
    for (const Club& club : world.clubs) {
        Side eleven = BestEleven(club.Formations, club.Grade, club.squad, game);
        // Each club counts in three groups. The pointers stay valid because a std::map doesn't
        // move its elements when it grows.
        for (Summary* all : {&leagues[club.league], &divisions[club.division], &grades[club.Grade]}) {
            all->strengths.push_back(eleven.Strength());
            all->attack += eleven.attack;
            all->defence += eleven.defence;
            all->level += club.level;
            for (const Footballer& one : club.squad) {
                ++all->men;
                all->ages += one.InitAge;
                // Compares addresses, so equal nations must be the same object.
                all->foreigners += one.nation != club.nation;
                all->prices += one.Price;
            }
        }
    }
    for (const auto& [league, all] : leagues) Print(fmt::format("League {}", league), all);
    for (const auto& [division, all] : divisions)
        Print(division ? fmt::format("Division {}", division) : "Cup guests", all);
    for (const auto& [grade, all] : grades) Print(fmt::format("Grade {} ({} clubs)", grade, all.strengths.size()), all);

    fmt::print("\n{:<24}{:>8}{:>10}{:>8}{:>7}\n", "National team", "level", "strength", "atk/def", "grade");
    std::vector<const NationalTeam*> teams;
    for (const NationalTeam& team : world.teams) teams.push_back(&team);
    // Highest level first; teams of equal level keep their order in the world.
    std::ranges::stable_sort(teams, std::greater(), [](const NationalTeam* team) { return team->level; });
    for (const NationalTeam* team : teams) {
        Side eleven = BestEleven(team->formations, team->grade, team->squad, game);
        fmt::print("{:<24}{:>8.1f}{:>10.0f}{:>8.3f}{:>7}\n", team->Name.key, team->level, eleven.Strength(),
                   eleven.attack / eleven.defence, team->grade);
    }
}

} // namespace Kickvale::world
