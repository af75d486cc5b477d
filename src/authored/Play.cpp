/*
 * Finds out whether the tables give a game that can be played: each club and national team must be
 * able to fill one of its first formations, and the continental cup must be drawable. CheckPlay
 * counts the footballers by team and position, hands the counts to CheckSquads, which tries
 * formations through CanFill and Take, and ends with the random draws of CheckCupDraw. Problems go
 * into the list of faults.
 */
#include "authored/Rules.h"

#include <array>
#include <map>

namespace Kickvale {

namespace {

using Men = std::map<int, int>; // footballers by position

// The positions from which footballers fill in where some are lacking.
const std::map<int, std::vector<int>> neighbours = {{2, {1}},          {3, {1, 6}},       {4, {1, 7}},   {5, {8}},
                                                    {6, {5, 8, 9, 3}}, {7, {5, 8, 9, 4}}, {8, {5, 9}},   {9, {8}},
                                                    {10, {12, 11}},    {11, {12, 10}},    {12, {10, 11}}};

// Takes `need` footballers from these positions; false when there are not enough.
bool Take(Men& men, const std::vector<int>& positions, int need) {
    // Positions are used up in the order given: with need 3, two men at 5 and four at 8, the list
    // {5, 8} takes two and then one. A position without an entry counts as 0. Men taken stay taken
    // even when the result is false.
    for (int position : positions) {
        int taken = std::min(need, men[position]);
        men[position] -= taken;
        need -= taken;
    }
    return need == 0;
}

// The squad comes by value, so each formation is tried with all its men.
bool CanFill(const FormationConfig& formation, Men men) {
    // Places short of men wait here until the others are filled, so neighbours give only those
    // left over.
    std::vector<std::pair<int, int>> lacking;
    for (auto [position, need] : formation.GetFormation()) {
        std::vector<int> from = {position};
        // A formation without one of the wings frees the men of that wing for FW, after FW's own.
        if (position == PositionId::FW)
            for (int wing : {PositionId::LW, PositionId::RW})
                if (formation.GetPositionCount(wing) == 0) from.push_back(wing);
        // A place short of men is filled wholly by neighbours: with need 2 and one man there, two
        // must still come from them. FW never waits; too few men end the attempt.
        if (position != PositionId::FW && men[position] < need) lacking.emplace_back(position, need);
        else if (!Take(men, from, need)) return false;
    }
    return std::all_of(lacking.begin(), lacking.end(), [&](const auto& place) {
        auto found = neighbours.find(place.first);
        return found != neighbours.end() && Take(men, found->second, place.second);
    });
}

// Only the first three formations of a team are ever played, so its squad must be able to fill one of them.
template <class Table>
void CheckSquads(std::map<int, Men> squads, auto formations, Faults& faults) {
    for (const auto& team : ConfigList<Table>()) {
        const auto& ids = std::invoke(formations, team);
        // The minimum keeps the range inside a list shorter than three. An empty list counts as
        // unplayable.
        bool playable = std::any_of(ids.begin(), ids.begin() + std::min<ptrdiff_t>(3, std::ssize(ids)), [&](int id) {
            // Each id tried must have a row, since it is dereferenced at once; CheckReferences
            // looks up the same columns.
            return CanFill(*FindConfig<FormationConfigTable>(id), squads[team.id]);
        });
        Expect<Table>(faults, playable, team, formations, "the squad can fill none of the first three");
    }
}

// One try to put the clubs, given by their countries, into eight groups of four without compatriots.
bool DrawGroups(std::vector<int> countries) {
    ArrayUtil::Shuffle(countries);
    std::array<std::vector<int>, 8> groups;
    for (int country : countries) {
        // The first group with room and no compatriot takes the club, and nobody is moved later,
        // so an unlucky order fails where another would succeed. Country 0 clashes with nobody.
        auto group = std::find_if(groups.begin(), groups.end(), [=](const auto& clubs) {
            return clubs.size() < 4 && (country == 0 || std::find(clubs.begin(), clubs.end(), country) == clubs.end());
        });
        if (group == groups.end()) return false;
        group->push_back(country);
    }
    return true;
}

// The cup draws until it succeeds, so a draw must succeed soon, whichever clubs qualify.
void CheckCupDraw(Faults& faults) {
    constexpr int draws = 1000, patience = 10'000;
    std::vector<int> qualified, reserve;
    for (const LeagueConfig& league : ConfigList<LeagueConfigTable>()) {
        auto clubs = ConfigManger::Instance().GetTable<ClubConfigTable>()->Where(&ClubConfig::league, league.id);
        if (league.id == LeagueType::CHAMPIONS_LEAGUE_RESERVE)
            for (const ClubConfig* club : clubs) reserve.push_back(club->country);
        else if (league.Level == 1)
            for (int i = 0; i < std::min<int>(league.ChampionsLeaguePlaces, std::ssize(clubs)); ++i)
                qualified.push_back(clubs[static_cast<size_t>(i)]->country);
    }
    for (int draw = 0; draw < draws; ++draw) {
        ArrayUtil::Shuffle(reserve);
        std::vector<int> entrants = qualified;
        // With 28 qualified clubs, four of the shuffled reserve make up the 32.
        entrants.insert(entrants.end(), reserve.begin(), reserve.begin() + (CupClubs - std::ssize(qualified)));
        // A draw that fails 9,999 times in a row is a fault, and the first such draw ends the
        // check.
        int tries = 1;
        while (tries < patience && !DrawGroups(entrants)) ++tries;
        if (tries < patience) continue;
        return Expect<ClubConfigTable>(faults, false,
                                       "the groups of the continental cup cannot be drawn: too many compatriots");
    }
}

} // namespace

void CheckPlay(Faults& faults) {
    std::map<int, Men> clubs, teams;
    for (const PlayerConfig& man : ConfigList<PlayerConfigTable>()) ++clubs[man.club][man.position];
    for (const WorldCupPlayerConfig& man : ConfigList<WorldCupPlayerConfigTable>()) ++teams[man.national][man.position];
    CheckSquads<ClubConfigTable>(std::move(clubs), &ClubConfig::Formations, faults);
    CheckSquads<WorldCupNationalTeamConfigTable>(std::move(teams), &WorldCupNationalTeamConfig::formations, faults);
    CheckCupDraw(faults);
}

} // namespace Kickvale
