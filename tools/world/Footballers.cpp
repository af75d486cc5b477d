#include "Footballers.h"

#include "Balance.h"
#include "Chance.h"
#include "Clubs.h"
#include "Growth.h"

#include <numeric>
#include <set>
#include <span>

namespace Kickvale::world {

namespace {

// How much of his skill a footballer has in abilities that only another position needs.
double Kinship(const PositionConfig& own, const PositionConfig& other) {
    if ((own.id == goalkeeper) != (other.id == goalkeeper)) return 0.45;
    constexpr std::array byDistance{0.90, 0.80, 0.70};
    return At(byDistance, std::abs(own.type - other.type));
}

double Closeness(const PositionConfig& own, int ability, const Game& game) {
    if (Holds(own.initAbility, ability)) return 1;
    double closest = 0.45;
    for (const PositionConfig& other : game.positions)
        if (Holds(other.initAbility, ability)) closest = std::max(closest, Kinship(own, other));
    return closest;
}

// Physical abilities decrease with age, the others increase.
double Ageing(const AbilityConfig& ability, int age) {
    double body = ability.speed + ability.power, all = body + ability.strength + ability.technique;
    return all > 0 ? (26 - age) * (body / all - 0.3) * 0.8 : 0;
}

// How much more an ability helps the attack than the defence, from 1 to -1.
double Lean(const AbilityConfig& ability) {
    return static_cast<double>(ability.atk - ability.def) / (ability.atk + ability.def);
}

// Draws abilities with two strengths and a weakness, moved towards attack or defence by the club's boldness. The mean
// of those that his position needs stays at his level.
AbilityLevels MakeAbilities(const PositionConfig& position, double level, int age, double boldness, const Game& game) {
    if (position.id == goalkeeper) boldness = 0; // a goalkeeper only defends the goal
    std::vector<double> skills;
    for (const AbilityConfig& ability : game.abilities)
        skills.push_back(Around(level * Closeness(position, ability.id, game), 3) + Ageing(ability, age) +
                         balance::boldSkills * boldness * Lean(ability));
    auto skill = [&](int ability) -> double& { return At(skills, ability - 1); };
    const std::vector<int>& needed = position.initAbility;
    // The list begins with the most important abilities: strengths are more often at its start, weaknesses at its end.
    auto draw = [&] { return engine::Random::Range(0, static_cast<int>(needed.size())); };
    auto early = [&] { return At(needed, std::min(draw(), draw())); };
    auto late = [&] { return At(needed, std::max(draw(), draw())); };
    for (int gift = 0; gift < 2; ++gift) skill(early()) += engine::Random::Range(5, 12);
    skill(late()) -= engine::Random::Range(5, 12);

    double sum = 0;
    for (int ability : needed) sum += skill(ability);
    double missing = level - sum / static_cast<double>(needed.size());
    for (int ability : needed) skill(ability) += missing;
    AbilityLevels levels;
    for (double value : skills) levels.push_back(static_cast<uint8_t>(std::clamp(std::round(value), 10.0, 99.0)));
    return levels;
}

// The price depends on the years that a footballer can still play, and is higher for attackers than for goalkeepers.
int TransferPrice(const Footballer& one, const PositionConfig& position) {
    double years = std::clamp(1.7 - (one.InitAge - 19) * 0.075, 0.2, 1.7);
    constexpr std::array byLine{1.15, 1.0, 0.9, 0.75};
    double great = std::max(one.level - balance::greatFrom, 0.0) / balance::greatDoubling;
    double most = balance::dearest / Worth(balance::greatFrom, balance::transferPrice); // prices are 32-bit numbers
    double times = std::min(years * At(byLine, position.type - 1) * std::exp2(great), most);
    return Worth(std::min(one.level, balance::greatFrom), balance::transferPrice, times);
}

// The positions that a club wants on its bench, the most important first: a second goalkeeper, positions that only its
// other formations have, then substitutes.
std::vector<int> Bench(const Club& club, const Game& game) {
    std::vector<int> eleven = game.Places(club.Formations.front()), bench{goalkeeper};
    for (uint8_t formation : club.Formations)
        for (int position : game.Places(formation))
            if (!Holds(eleven, position) && !Holds(bench, position)) bench.push_back(position);
    std::erase(eleven, goalkeeper);
    ArrayUtil::Shuffle(eleven);
    bench.insert(bench.end(), eleven.begin(), eleven.end());
    bench.push_back(goalkeeper);
    bench.insert(bench.end(), eleven.begin(), eleven.end());
    return bench;
}

// What the footballers of a position have above their club's level.
double LineEdge(int position, const Game& game) {
    constexpr std::array byLine{1.0, 0.3, -0.8, -0.8}; // forwards, midfield, backs, goalkeeper
    return balance::attackersEdge * At(byLine, game.Position(position).type - 1);
}

// The levels of a first eleven: all different, with the club's own level as their mean.
std::vector<double> ElevenLevels(const Club& club, const std::vector<int>& places, const Game& game) {
    std::vector<double> levels;
    for (int place : places) levels.push_back(Around(club.level + LineEdge(place, game), balance::starterSpread));
    *std::ranges::max_element(levels) += balance::starEdge;
    double missing =
        club.level - std::accumulate(levels.begin(), levels.end(), 0.0) / static_cast<double>(levels.size());
    for (double& level : levels) level += missing;
    return levels;
}

void NameCaptain(Club& club) {
    auto authority = [](const Footballer& one) { return one.level + one.InitAge * 1.2; };
    auto eleven = std::span(club.squad).first(11);
    club.captain = std::ranges::max_element(eleven, {}, authority)->id;
}

} // namespace

Footballer MakeFootballer(const Wanted& wanted, const Nation& nation, const Game& game, Names& names,
                          const std::vector<Footballer>& squad) {
    const PositionConfig& place = game.Position(wanted.position);
    Footballer one;
    one.position = wanted.position;
    one.nation = &nation;
    one.level = std::clamp(wanted.level, 40.0, 94.0);
    one.name_cn = one.name_en = names.Person(nation, squad);
    one.GrowType = PickGrowth(wanted.position);
    one.InitAge = std::clamp(static_cast<int>(std::round(wanted.age)), 16, wanted.position == goalkeeper ? 39 : 36);
    // Very good footballers are made older, so that none has more to learn than the game can show.
    while (Potential(one.level, one.GrowType, one.InitAge) > balance::highestPotential && one.InitAge < 30)
        ++one.InitAge;
    one.abilities = MakeAbilities(place, one.level, one.InitAge, wanted.boldness, game);
    one.Price = TransferPrice(one, place);
    // The versus mode's prices depend on the mean of a footballer's present and best level. Otherwise only young
    // footballers would be worth buying.
    double best = Potential(one.level, one.GrowType, one.InitAge), asked = (one.level + best) / 2;
    if (best >= balance::versusStar) asked = std::max(asked, best - balance::versusBargain);
    one.NormalValue = Worth(asked, balance::versusMoney);
    one.AuctionValue = std::max(30, Worth(asked, balance::versusCoins));
    return one;
}

void FillSquad(Club& club, const World& world, const Game& game, Names& names) {
    SeedFor(club.id);
    const Character& character = *club.character;
    auto sign = [&](int position, double level, double age) {
        double years = position == goalkeeper ? 2 : 0;
        const Nation& nation = PickNation(club, world.nations);
        club.squad.push_back(
            MakeFootballer({position, level, age + years, character.boldness}, nation, game, names, club.squad));
    };
    std::vector<int> eleven = game.Places(club.Formations.front());
    std::vector<double> levels = ElevenLevels(club, eleven, game);
    double age = balance::starterAge + character.age;
    for (size_t i = 0; i < eleven.size(); ++i) sign(eleven[i], levels[i], Around(age, balance::starterAgeSpread));

    int bench = character.squad - static_cast<int>(eleven.size()), youngsters = character.age < -1 ? 6 : 3;
    std::vector<int> wanted = Bench(club, game);
    for (int i = 0; i < bench; ++i) {
        bool young = i >= bench - youngsters;
        double gap = young ? Around(balance::youngsterGap, balance::youngsterSpread)
                           : Around(balance::deputyGap, balance::deputySpread);
        sign(At(wanted, i), club.level + LineEdge(At(wanted, i), game) - gap,
             young ? Around(18, 1) : Around(age, balance::starterAgeSpread + 1));
    }
    for (Footballer& one : club.squad) {
        one.id = club.id * 100 + static_cast<int>(&one - club.squad.data()) + 1;
        one.club = club.id;
    }
    NameCaptain(club);
    GiveShirts(club.squad, 40);
}

void GiveShirts(std::vector<Footballer>& squad, int highest) {
    // The usual numbers of each position. The first footballer to choose gets one.
    static const std::vector<std::vector<int>> custom = {
        {},          {9, 19, 29}, {10, 9, 18}, {11, 17, 21}, {7, 17, 22}, {10, 20, 21}, {11, 15, 16},
        {7, 16, 22}, {8, 10, 14}, {6, 4, 15},  {3, 13, 23},  {2, 12, 22}, {4, 5, 15},   {1, 12, 13},
    };
    std::set<int> free;
    for (int number = 1; number <= highest; ++number) free.insert(number);
    for (Footballer& one : squad) {
        const std::vector<int>& wishes = At(custom, one.position);
        auto wish = std::ranges::find_if(wishes, [&](int number) { return free.contains(number); });
        // All others take a number from 14 on, if one is left.
        auto beyond = free.lower_bound(14);
        one.Num = wish != wishes.end() ? *wish : beyond != free.end() ? *beyond : *free.begin();
        free.erase(one.Num);
    }
}

} // namespace Kickvale::world
