/*
 * Turns the plans of clubs into clubs with levels, money, tactics and a coach. Levels come first
 * and for a whole league at once, because a club's level depends on how its draw compares with the
 * others'. Everything after that is derived club by club from the level and the character. The
 * clubs keep pointers into the list of nations and the table of characters, so the list of nations
 * has to outlive them and stay unchanged in size.
 */
#include "Clubs.h"

#include "Balance.h"
#include "Chance.h"

#include <ranges>

namespace Kickvale::world {

namespace {

// clang-format off
const std::vector<Character> characters = {
    //        stature   fame  purse  bold   age   home  men school
    {"giant",     1.6,  0.14, 1.25,   0.7,  0.3, -0.20, 25, 1, {5, 2, 6}},
    {"rich",      1.2,  0.02, 1.45,   0.3, -0.2, -0.18, 24, 3, {9, 5, 1}},
    {"fallen",    0.2,  0.08, 1.10,   0.0,  1.8, -0.04, 22, 1, {1, 9, 3}},
    {"artists",   0.2,  0.00, 0.95,   0.5,  0.0,  0.00, 23, 3, {8, 2, 9}},
    {"academy",   0.1,  0.01, 0.80,  -0.2, -2.2,  0.10, 24, 3, {2, 3, 8}},
    {"steady",   -0.1,  0.00, 1.00,  -0.4,  0.2,  0.02, 23, 4, {1, 3, 4}},
    {"veterans", -0.1,  0.00, 1.05,  -0.4,  2.9,  0.00, 22, 2, {3, 1, 4}},
    {"fighters", -0.5, -0.01, 0.85,  -0.4,  0.5,  0.08, 22, 2, {1, 7, 10}},
    {"poor",     -1.3, -0.03, 0.70,   1.0, -0.4,  0.08, 21, 4, {6, 5, 1}},
};
// clang-format on

constexpr int cupGuests = 9001;

// Returns a reference into the rows, so the caller's list has to live as long as the result is
// used. An unknown name throws and so stops the making of clubs.
template <class Row, class Key>
const Row& Find(const std::vector<Row>& rows, Key Row::*key, std::string_view wanted) {
    auto found = std::ranges::find(rows, wanted, key);
    if (found == rows.end()) throw Tavo::TableError(fmt::format("\"{}\" is unknown", wanted));
    return *found;
}

Club MakeClub(const ClubPlan& plan, const std::vector<Nation>& nations, const Game& game) {
    Club club;
    club.id = club.icon = plan.id;
    club.league = cupGuests;
    club.name_cn = club.name_en = club.name_kr = plan.name;
    club.character = &CharacterOf(plan.character);
    club.nation = &Find(nations, &Nation::name, plan.nation);
    // The id of a league club is made of its country, its division and its place in the list.
    int country = plan.id / 1000, division = plan.id / 100 % 10, league = country * 10 + division;
    // For the id 101203 the country is 101, the division 2 and the league 1012. A club whose
    // league the game doesn't have stays in the cup guests' league; the functions below know such
    // a club by its division 0.
    if (Holds(game.leagues | std::views::transform(&LeagueConfig::id), league)) {
        club.country = country;
        club.division = division;
        club.league = league;
    }
    return club;
}

// The average level of the clubs with which this one is compared.
double Middle(const Club& club) {
    // A first division club of country 101 is compared with 74 + 0.8 = 74.8, a guest whose nation
    // has level 80 with 75.
    return club.division ? At(balance::divisionLevel, club.division - 1) + At(balance::leagueEdge, club.country - 101)
                         : club.nation->level + balance::cupGuestEdge;
}

// A club's character and a random part decide the order. The spread within a division is always the same, but its best
// clubs are closer together.
void SetLevels(std::span<Club> division) {
    // The first loop draws raw values, the second turns them into deviations from the group's
    // mean, and the last makes levels of these. A group needs at least eight clubs, since the
    // eighth best is read below, and their draws must differ, or the deviation would be zero.
    auto count = static_cast<double>(division.size());
    double mean = 0, squares = 0;
    for (Club& club : division) {
        SeedFor(club.id);
        club.level = Around(club.character->stature, 0.35);
        mean += club.level / count;
        squares += club.level * club.level / count;
    }
    double deviation = std::sqrt(squares - mean * mean);
    std::vector<double> order;
    for (Club& club : division) {
        club.level = std::clamp((club.level - mean) / deviation, -2.1, 2.1);
        order.push_back(club.level);
    }
    std::ranges::sort(order, std::ranges::greater());
    double last = At(order, balance::rivals - 1); // the level from which clubs compete for the title
    for (Club& club : division) {
        bool isRival = club.division && club.level >= last;
        // The last rival stands exactly 1.3 spreads above the middle, and one that drew a whole
        // spread more stands at 1.4. Around a middle of 74.8 that makes levels of about 80.05 and
        // 80.45. Cup guests keep the spread they drew.
        double spreads = isRival ? balance::rivalsEdge + balance::rivalsGap * (club.level - last) : club.level;
        club.level = Middle(club) * (1 + balance::clubSpread * spreads);
    }
}

void SetMeans(Club& club) {
    const Character& character = *club.character;
    constexpr std::array middlePrestige{1.1, 1.05, 0.85, 0.65}; // by division, the cup's guests first
    // Guests are measured against the first division's level, not their own middle, so that their
    // prestige can be compared with that of league clubs. A giant four levels above the middle of
    // a first division gets 1.05 + 0.14 + 0.088, rounded to 1.28.
    double middle = club.division ? Middle(club) : balance::divisionLevel.front();
    double prestige = At(middlePrestige, club.division) + character.fame + (club.level - middle) * 0.022;
    club.prestige = static_cast<float>(std::round(prestige * 100) / 100);
    club.Grade = GradeOf(club.level);
    // Clubs of grade 5 make a new coach his first offers. At the weakest clubs of a second or third division he would soon
    // lose his job, so these have grade 4 or 6.
    constexpr double safeLevel = 57.5; // in a third division
    // A lower number is a better grade, so this lifts grades 5 and 6 to 4 and leaves better ones
    // alone. The next line lowers a club of level 57, which has grade 5 by its level, to 6.
    if (club.division == 2) club.Grade = std::min(club.Grade, 4);
    if (club.division == 3 && club.level < safeLevel) club.Grade = 6;
    club.SalaryBase = Worth(club.level, balance::weeklySalary, character.purse);
    club.CoachSalaryBase = Worth(club.level, balance::coachSalary, character.purse);
    club.type = character.school;
}

// The tactic that suits the favourite formation and comes closest to the club's boldness.
int PickTactic(const Club& club, const Game& game) {
    double temper = Around(club.character->boldness * 0.08, 0.05);
    int best = 0;
    double least = 0;
    constexpr double most = 0.36; // the difference between attack and defence in the boldest tactic
    // The favourite is the first formation, so Formations has to be filled before this is called.
    const int favourite = game.Formation(club.Formations.front()).CoachFormationId;
    for (const CoachTacticsConfig& tactic : game.tactics) {
        if (Holds(tactic.conflictFormation, favourite)) continue;
        double distance = std::abs((tactic.atk - tactic.def) / most - temper);
        // Here 0 means that nothing is chosen yet, and it is also the result when every tactic
        // conflicts with the favourite. Of two equally close tactics the earlier one stays.
        if (best == 0 || distance < least) best = tactic.id, least = distance;
    }
    return best;
}

CoachConfig HireCoach(int id, const Club& club, const std::vector<Nation>& nations, Names& names) {
    CoachConfig coach;
    coach.id = id;
    coach.name_cn = coach.name_en = names.Person(PickNation(club, nations), {});
    // Without the lower bound, the square would make coaches of clubs far below coachesFrom good
    // again. A club of level 74 gives 13 x 13 / 2.55, about 66.
    double above = std::max(club.level - balance::coachesFrom, 0.0);
    double skill = std::min(Around(above * above / balance::coachesDivisor, 6), balance::coachesBest);
    for (auto& ability : coach.Ability) ability = std::clamp(static_cast<int>(Around(skill, 6)), 5, 138);
    // Added after the clamp, so that each coach has one ability that stands out; it can reach 138
    // + 12 = 150.
    OneOf(coach.Ability) += 12;
    coach.FormationLevel = std::clamp(static_cast<int>(Around((club.level - 48) * 0.65, 2)), 1, 30);
    return coach;
}

} // namespace

const Character& CharacterOf(std::string_view name) { return Find(characters, &Character::name, name); }

const Nation& PickNation(const Club& club, const std::vector<Nation>& nations) {
    double home = club.division ? At(balance::homeShare, club.division - 1) : balance::guestsHomeShare;
    // The character shifts the share of the division: a giant in the first takes 0.62 - 0.20 =
    // 0.42 of its people from its own nation.
    if (Happens(home + club.character->home)) return *club.nation;
    std::vector<double> weights;
    for (const Nation& nation : nations) {
        double ties = Holds(nation.near, club.country) ? 5 : 1;
        // The club's own nation had its chance above and gets no weight here. It is recognised by
        // its address, so this has to be the same list from which the club was made.
        weights.push_back(&nation == club.nation ? 0 : nation.abroad * ties);
    }
    return nations[Weighted(weights)];
}

int GradeOf(double level) {
    // The marks fall, so the first one reached gives the best grade: level 74 misses 78.3 but
    // reaches 73.5, which is grade 2. If none is reached, the end of the list gives grade 6.
    auto reached = std::ranges::find_if(balance::gradeLevel, [&](double least) { return level >= least; });
    return static_cast<int>(reached - balance::gradeLevel.begin()) + 1;
}

int Worth(double level, const balance::Ladder& ladder, double factor) {
    double worth = factor * ladder.worth * std::exp2((level - ladder.level) / ladder.doubling);
    // The unit keeps two significant digits. A weekly salary at level 74 with factor 1 comes to
    // about 75,250; the unit is 1,000 and the result 75,000. The worth has to be above zero for
    // the logarithm, and the result has to fit an int.
    double unit = std::pow(10, std::floor(std::log10(worth)) - 1);
    return static_cast<int>(std::round(worth / unit) * unit);
}

std::vector<uint8_t> PickFormations(const std::vector<int>& liked) {
    std::vector<uint8_t> picked(liked.begin(), liked.end());
    size_t favourite = Weighted({50, 35, 15});
    // The favourite moves to the front and the others follow in their circle: {5, 2, 6} with
    // favourite 2 becomes {6, 5, 2}. Three weights are drawn from, so the list needs at least
    // three formations.
    std::rotate(picked.begin(), picked.begin() + static_cast<ptrdiff_t>(favourite), picked.end());
    return picked;
}

std::vector<Club> MakeClubs(const std::vector<ClubPlan>& plans, const std::vector<Nation>& nations, const Game& game,
                            Names& names) {
    std::vector<Club> clubs;
    for (const ClubPlan& plan : plans) clubs.push_back(MakeClub(plan, nations, game));
    for (auto first = clubs.begin(); first != clubs.end();) {
        // Only neighbours are joined, so the plans of one league have to stand together; otherwise
        // each part would be spread as a division of its own.
        auto last = std::find_if(first, clubs.end(), [&](const Club& club) { return club.league != first->league; });
        SetLevels({first, last});
        first = last;
    }
    for (Club& club : clubs) {
        // A seed apart from the one in SetLevels, so that these draws don't repeat those that made
        // the level. The order of the steps below decides which draws each one gets.
        SeedFor(club.id + 1'000'000);
        SetMeans(club);
        club.Formations = PickFormations(club.character->formations);
        club.TacticsId = PickTactic(club, game);
        // Coaches are numbered from 1 by their club's place in the list, so a plan put in between
        // changes the ids of all coaches after it.
        club.boss = HireCoach(static_cast<int>(&club - clubs.data()) + 1, club, nations, names);
        club.coach = club.boss.id;
    }
    return clubs;
}

} // namespace Kickvale::world
