#include "NationalTeams.h"

#include "Balance.h"
#include "Chance.h"
#include "Clubs.h"
#include "Footballers.h"

#include <span>

namespace Kickvale::world {

namespace {

// How nations like to play.
const std::vector<std::vector<int>> schools = {{1, 3, 9}, {2, 3, 8}, {3, 4, 1}, {5, 7, 1}, {2, 6, 3}, {7, 10, 1}};

// The nation's men in the clubs of the world, the best first.
std::vector<const Footballer*> Countrymen(const World& world, const Nation& nation) {
    std::vector<const Footballer*> men;
    for (const Club& club : world.clubs)
        for (const Footballer& one : club.squad)
            if (one.nation->team == nation.team) men.push_back(&one);
    std::ranges::stable_sort(men, std::greater(), [](const Footballer* one) { return one->level; });
    return men;
}

void CallUp(NationalTeam& team, const World& world, const Nation& nation, const Game& game, Names& names) {
    std::vector<const Footballer*> candidates = Countrymen(world, nation);
    std::vector<int> places = game.Places(team.formations.front());
    places.insert(places.end(), places.begin(), places.begin() + 11);
    places.push_back(goalkeeper);
    for (size_t i = 0; i < places.size(); ++i) {
        double atHome = Around(nation.level - (i < 11 ? 0 : 3.5), 2);
        auto called =
            std::ranges::find_if(candidates, [&](const Footballer* one) { return one->position == places[i]; });
        if (called != candidates.end() && (*called)->level >= atHome) {
            team.squad.push_back(**called);
            candidates.erase(called);
        } else {
            team.squad.push_back(MakeFootballer(places[i], atHome, Around(27, 3.5), nation, game, names, team.squad));
        }
    }
}

// The stronger a team, the surer it qualifies; some cycles are kinder than others.
void SetWeights(NationalTeam& team) {
    for (int* weight : {&team.weight22, &team.weight23, &team.weight24, &team.weight25, &team.weight26})
        *weight =
            std::max(1, static_cast<int>(std::exp2((team.level - 62) / 3.5) * 4 * engine::Random::Real(0.7, 1.3)));
}

} // namespace

std::vector<NationalTeam> MakeNationalTeams(const World& world, const Game& game, Names& names) {
    std::vector<NationalTeam> teams;
    for (const Nation& nation : world.nations) {
        BeginChapter(nation.team);
        NationalTeam& team = teams.emplace_back();
        team.id = team.coach = nation.team;
        team.name_cn = team.name_en = nation.name;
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
