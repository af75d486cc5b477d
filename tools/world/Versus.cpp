#include "Versus.h"

#include "Balance.h"
#include "Chance.h"
#include "Clubs.h"
#include "Sheet.h"

#include <set>

namespace Kickvale::world {

namespace {

constexpr std::array leagueCountries{101, 102, 103, 104, 105};
constexpr int squadSize = 20, robots = 100, robotBadges = 111'000; // higher numbers than those of all other clubs

// Squad 1 is for new clubs, and as good as the weakest of the others.
// The computer's clubs have squads in classes, from the weakest to the best possible. A league holds two classes, and
// in each higher grade the weaker one is replaced by a stronger one: a club that was promoted has to improve before it
// wins again. The level is a footballer's score on the market.
constexpr double newcomers = 56;
constexpr std::array classes{56.0, 60.0, 64.0, 68.0, 71.5, 74.5, 77.0, 79.0, 81.5};
constexpr int grades = static_cast<int>(classes.size()) - 1;

int ClassOf(int robot) { return (robot - 1) * static_cast<int>(classes.size()) / robots; }
double LevelOf(int squad) { return squad == 1 ? newcomers : Around(At(classes, ClassOf(squad - 1)), 0.5); }

// What the grades pay: the base of a match's reward, and the prizes at the season's end, as a multiple of the lowest
// grade's. Footballers cost twice as much with every three or four levels, so no grade pays enough for eleven of the
// best.
struct Purse {
    int match;
    double money, coins;
};
constexpr std::array<Purse, grades> purses{{{5090, 1, 1},
                                            {7660, 1.5, 1.35},
                                            {11730, 2.3, 1.85},
                                            {17850, 3.5, 2.4},
                                            {24980, 4.9, 3},
                                            {31590, 6.2, 3.5},
                                            {36160, 7.1, 3.8},
                                            {38740, 7.6, 3.9}}};

// The positions of a squad: enough for every formation.
constexpr std::array<int, squadSize> squadPlaces{13, 13, 10, 11, 12, 12, 12, 12, 9, 8, 8, 8, 6, 7, 5, 3, 4, 1, 2, 2};

// How often the computer's clubs choose each formation: 4-4-2, 4-3-3, 4-2-3-1 and so on. Five defenders are rare,
// because their matches have few goals.
const std::vector<double> formationWeight{5, 5, 3, 1, 6, 5, 0.5, 3, 3, 0.5};

// The free footballer whose level is closest, neither very young nor old.
const Footballer* Closest(const World& world, int position, double level, const std::set<int>& taken) {
    const Footballer* closest = nullptr;
    for (const Club& club : world.clubs)
        for (const Footballer& one : club.squad) {
            if (one.position != position || one.InitAge < 20 || one.InitAge > 33 || taken.contains(one.id)) continue;
            if (!closest || std::abs(one.level - level) < std::abs(closest->level - level)) closest = &one;
        }
    return closest;
}

} // namespace

ClubNames::ClubNames(const std::filesystem::path& file) : _styles(ReadSheet<Style>(file)) {}

std::vector<std::string> ClubNames::Make(int country, int count) const {
    const Style& style = *std::ranges::find(_styles, country, &Style::country);
    std::vector<std::string> names;
    std::set<std::string> places;
    while (static_cast<int>(names.size()) < count) {
        std::string place = OneOf(style.openings) + OneOf(style.endings);
        if (!places.insert(place).second) continue;
        std::string name = OneOf(style.patterns);
        names.push_back(name.replace(name.find('*'), 1, place));
    }
    return names;
}

std::vector<VersusPlayerConfig> MakeVersusSquads(const World& world) {
    std::vector<VersusPlayerConfig> rows;
    std::set<int> taken;
    for (int squad = 1; squad <= 1 + robots; ++squad) {
        SeedFor(squad);
        const double level = LevelOf(squad);
        std::set<int> shirts;
        for (int position : squadPlaces) {
            const Footballer* found = Closest(world, position, Around(level, 2), taken);
            taken.insert(found->id);
            VersusPlayerConfig& row = rows.emplace_back();
            row.id = (static_cast<int>(rows.size()) - 1) % 250 + 1; // must fit a byte; nothing looks rows up by it
            row.groupId = squad;
            row.playerId = found->id;
            row.Num = found->Num;
            while (!shirts.insert(row.Num).second) row.Num = row.Num % 40 + 1;
        }
    }
    return rows;
}

std::vector<VersusNpcClubConfig> MakeRobots(const Game& game, const ClubNames& names) {
    SeedFor(robots);
    std::vector<std::vector<std::string>> pools;
    for (int country : leagueCountries) pools.push_back(names.Make(country, robots / 5));

    std::vector<VersusNpcClubConfig> clubs;
    for (int i = 0; i < robots; ++i) {
        VersusNpcClubConfig& club = clubs.emplace_back();
        int home = i % static_cast<int>(leagueCountries.size());
        club.id = i + 1;
        club.ClubName.key = At(At(pools, home), i / static_cast<int>(leagueCountries.size()));
        club.ClubGrade = std::max(ClassOf(club.id), 1); // the grade in which it is one of the best
        club.ClubIcon = robotBadges + (i / 20 + 1) * 100 + i % 20 + 1;
        club.FormationId = 1 + static_cast<int>(Weighted(formationWeight));
        do club.TacticId = OneOf(game.tactics).id;
        while (Holds(At(game.tactics, club.TacticId - 1).conflictFormation, club.FormationId));
        club.Country = At(leagueCountries, home);
        club.CreateTime = 1'735'689'600; // New Year 2025
        club.groupId = club.id + 1;
    }
    return clubs;
}

std::vector<VersusLeagueAwardConfig> MakeAwards() {
    constexpr int places = 20;
    std::vector<VersusLeagueAwardConfig> rows;
    for (const Purse& purse : purses) {
        VersusLeagueAwardConfig& row = rows.emplace_back();
        row.id = static_cast<int>(rows.size());
        auto prize = [](double amount, int unit) { return static_cast<int>(std::round(amount / unit)) * unit; };
        row.winLostBase = purse.match;
        row.topScorer = row.bestPlayer = prize(100 * purse.coins, 10);
        row.topAssist = row.topStealer = row.topZeroKeeper = prize(70 * purse.coins, 10);
        // The champion earns four times as much as the last club.
        for (int place = 0; place < places; ++place) {
            double share = std::pow(4.0, -place / (places - 1.0));
            row.leagueRankCoinAward.push_back(prize(420 * purse.coins * share, 10));
            row.leagueRankMoneyAward.push_back(prize(260'000 * purse.money * share, 5000));
        }
    }
    return rows;
}

std::vector<std::string> ProposedPeople(const World& world, Names& names) {
    SeedFor(201);
    std::vector<double> weights;
    for (const Nation& nation : world.nations) weights.push_back(nation.abroad + 5);
    std::vector<std::string> people;
    for (int i = 0; i < 400; ++i) people.push_back(names.Person(world.nations[Weighted(weights)], {}));
    return people;
}

std::vector<std::string> ProposedClubs(const ClubNames& names) {
    SeedFor(202);
    std::vector<std::string> clubs;
    for (int country : leagueCountries) std::ranges::copy(names.Make(country, 40), std::back_inserter(clubs));
    return clubs;
}

} // namespace Kickvale::world
