#include "NationalTeams.h"

#include "Balance.h"
#include "Chance.h"
#include "Clubs.h"
#include "Footballers.h"

#include <span>

namespace Kickvale::world {

namespace {

// The formations that nations prefer; each gets one of these lists.
const std::vector<std::vector<int>> schools = {{1, 3, 9}, {2, 3, 8}, {3, 4, 1}, {5, 7, 1}, {2, 6, 3}, {7, 10, 1}};

// The nation's men in the clubs of the world.
std::vector<const Footballer*> Countrymen(const World& world, const Nation& nation) {
    std::vector<const Footballer*> men;
    for (const Club& club : world.clubs)
        for (const Footballer& one : club.squad)
            if (one.nation->team == nation.team) men.push_back(&one);
    return men;
}

// How much a nation's footballers prefer attack: most in the strongest teams, and in the weakest, which concede anyway.
double BoldnessOf(const Nation& nation) { return std::min(1.2, std::pow((nation.level - 70) / 13.0, 2)); }

// Calls up the world's footballers who have the right level. For other places new ones are made.
void CallUp(NationalTeam& team, const World& world, const Nation& nation, const Game& game, Names& names) {
    constexpr double close = 2.5;
    std::vector<const Footballer*> candidates = Countrymen(world, nation);
    std::vector<int> places = game.Places(team.formations.front());
    places.insert(places.end(), places.begin(), places.begin() + 11);
    places.push_back(goalkeeper);
    for (size_t i = 0; i < places.size(); ++i) {
        double wanted = Around(nation.level - (i < 11 ? 0 : balance::deputyGap), 2);
        auto distance = [&](const Footballer* one) {
            return one->position == places[i] ? std::abs(one->level - wanted) : 1000;
        };
        auto called = std::ranges::min_element(candidates, {}, distance);
        if (called != candidates.end() && distance(*called) <= close) {
            team.squad.push_back(**called);
            candidates.erase(called);
        } else {
            team.squad.push_back(MakeFootballer({places[i], wanted, Around(27, 3.5), BoldnessOf(nation)}, nation, game,
                                                names, team.squad));
        }
    }
}

// The chance to qualify grows with the team's level, and differs a little from cup to cup.
void SetWeights(NationalTeam& team) {
    for (int* weight : {&team.weight22, &team.weight23, &team.weight24, &team.weight25, &team.weight26})
        *weight =
            std::max(1, static_cast<int>(std::exp2((team.level - 62) / 4.5) * 4 * engine::Random::Real(0.7, 1.3)));
}

} // namespace

std::vector<NationalTeam> MakeNationalTeams(const World& world, const Game& game, Names& names) {
    std::vector<NationalTeam> teams;
    for (const Nation& nation : world.nations) {
        SeedFor(nation.team);
        NationalTeam& team = teams.emplace_back();
        team.id = team.coach = nation.team;
        team.Name.key = nation.name;
        team.continent = nation.team / 1000;
        team.country = game.Country(nation.code);
        team.formations = PickFormations(OneOf(schools));
        team.boss = names.Person(nation, {});
        CallUp(team, world, nation, game, names);
        GiveShirts(team.squad, 23);
        for (const Footballer& one : std::span(team.squad).first(11)) team.level += one.level / 11;
        team.grade = GradeOf(team.level);
        team.prestige = static_cast<float>(std::round((1.0 + (team.level - 65) * 0.02) * 100) / 100);
        SetWeights(team);
    }
    return teams;
}

} // namespace Kickvale::world
