/*
 * Counts rows and list entries in the registered tables and adds a fault where a number, a
 * sequence of ids or a schedule differs from what is fixed here. The templates make one kind of
 * test each, for a table and column that the caller picks, and the plain functions test
 * formations, pairings, leagues, seasons and continents. CheckCounts runs them one after the
 * other. They share nothing but the Faults object that is handed through, so a failed test does
 * not stop the ones behind it.
 */
#include "authored/Rules.h"

#include <map>
#include <set>

namespace Kickvale {

namespace {

// CheckPairings picks its rows by these numbers, and CheckLeagues wants LeagueRule in each normal
// league. Whoever changes one must change the tables with it.
constexpr int LeagueRule = 2, CupRule = 3, WorldCupRule = 4; // of the pairings
// The fault text in CheckCounts spells this number out, so the two change together.
constexpr int EmergencyFormation = 99;

// The rows have exactly the ids from first to last, in this order.
template <class Table>
void ExpectIds(Faults& faults, int first, int last) {
    // Comparing whole lists finds a gap, a duplicate, a surplus row and a wrong order in one go:
    // for 1 to 3, the ids 1, 3, 2 fail although none is missing. The fault names the table, as no
    // single row is to blame.
    std::vector<int> wanted, found;
    for (int id = first; id <= last; ++id) wanted.push_back(id);
    for (const auto& row : ConfigList<Table>()) found.push_back(row.id);
    Expect<Table>(faults, found == wanted, fmt::format("the ids must be {} to {}, in order", first, last));
}

// Every row has `size` entries in this column.
template <class Table>
void ExpectSize(Faults& faults, auto column, size_t size) {
    for (const auto& row : ConfigList<Table>()) {
        size_t found = std::invoke(column, row).size();
        Expect<Table>(faults, found == size, row, column, fmt::format("{} entries in place of {}", found, size));
    }
}

// Each level begins where the one before it ends.
template <class Table>
void ExpectLevels(Faults& faults, auto total, auto up) {
    // The sum of all `up` values so far. With 100 and 150 as the first two, the totals must read
    // 0, 100, 250. A wrong total is reported at its own row only, but a wrong `up` shifts what is
    // expected of all rows after it.
    int64_t next = 0;
    for (const auto& row : ConfigList<Table>()) {
        Expect<Table>(faults, std::invoke(total, row) == next, row, total,
                      fmt::format("the level must begin at {}", next));
        // With 0 here, this level and the next would begin at the same total.
        Expect<Table>(faults, std::invoke(up, row) > 0, row, up, "a level cannot be empty");
        next += std::invoke(up, row);
    }
}

// Each value of this column stands in as many rows as `wanted` says.
template <class Table>
void ExpectEach(Faults& faults, auto column, const std::map<int, int>& wanted) {
    std::map<int, int> found;
    for (const auto& row : ConfigList<Table>()) ++found[std::invoke(column, row)];
    // Looking up a value that no row has gives 0, so a missing type is reported as 0 rows. Only
    // the values named in `wanted` are compared.
    for (auto [value, count] : wanted)
        Expect<Table>(faults, found[value] == count,
                      fmt::format("{} rows of type {} in place of {}", found[value], value, count));
}

// Pairings and brackets find a cup's rounds by their numbers, so groups and knockouts must each count from 1.
template <class Table>
void ExpectRoundNames(Faults& faults) {
    // The knockout counter runs on across the types. In the Champions League, type 1 counts from 1
    // to 6, and the types 2 to 5 together from 1 to 7.
    int groups = 0, knockouts = 0;
    for (const auto& round : ConfigList<Table>()) {
        // The condition picks one of the two counters itself, not a copy, so the increment stays
        // for the next row.
        int next = ++(round.Type == 1 ? groups : knockouts);
        Expect<Table>(faults, round.RoundName == next, round, &Table::Row::RoundName,
                      fmt::format("the round must be number {} of its stage", next));
    }
}

void CheckFormation(const FormationConfig& formation, Faults& faults) {
    int men = 0;
    // The sum of men cannot tell one entry of two men from two entries of one man at the same
    // position. The set finds the second entry.
    std::set<int> positions;
    for (auto [position, count] : formation.Formation) {
        men += count;
        Expect<FormationConfigTable>(faults, positions.insert(position).second, formation, &FormationConfig::Formation,
                                     fmt::format("position {} stands there twice", position));
    }
    Expect<FormationConfigTable>(faults, men == 11 && formation.GetPositionCount(PositionId::GK) == 1, formation,
                                 &FormationConfig::Formation, "a team has eleven men and one goalkeeper");
}

void CheckSlots(const CoachFormationConfig& formation, Faults& faults) {
    std::set<int> slots;
    // The row is used at once, so each id in the list must lead to one.
    for (int id : formation.PositionList)
        slots.insert(FindConfig<CoachFormationPositionConfigTable>(id)->FormationPositionIndex);
    // Eleven different whole numbers with 1 as the smallest and 11 as the largest can only be 1 to
    // 11. The size is tested first because an empty set has no first element to read.
    Expect<CoachFormationConfigTable>(faults, slots.size() == 11 && *slots.begin() == 1 && *slots.rbegin() == 11,
                                      formation, &CoachFormationConfig::PositionList,
                                      "the slots 1 to 11 must be there, once each");
}

// Every slot must play in every round, and meet every other slot once; with two legs, once at home and once away.
void CheckPairings(int rule, int slots, int legs, Faults& faults) {
    using Table = RoundBattleRuleConfigTable;
    std::set<int> rounds;
    std::set<std::pair<int, int>> met;
    for (const RoundBattleRuleConfig& row : ConfigList<Table>()) {
        // The table holds the rows of several rules, and one call looks at one of them.
        if (row.roundBattleRule != rule) continue;
        rounds.insert(row.round);
        std::set<int> playing;
        for (auto [home, away] : row.battles) {
            playing.insert({home, away});
            // With two legs, 3 at home to 7 and 7 at home to 3 are two entries. With one leg, both
            // become (3, 7), so a second meeting adds nothing to the set.
            met.insert(legs == 2 ? std::pair(home, away) : std::minmax({home, away}));
        }
        // For 20 slots there must be ten battles with 20 different slots in them, which leaves no
        // room for a slot that plays twice. The sizes come first, so that the ends of an empty set
        // are not read.
        bool all = row.battles.size() * 2 == static_cast<size_t>(slots) &&
                   playing.size() == static_cast<size_t>(slots) && *playing.begin() == 1 && *playing.rbegin() == slots;
        Expect<Table>(faults, all, row, &RoundBattleRuleConfig::battles,
                      fmt::format("the slots 1 to {} must play, once each", slots));
    }
    // Each slot needs one round for each opponent and leg: 2 * 19 = 38 for a league, 2 * 3 = 6 and
    // 1 * 3 = 3 for groups of four.
    int days = legs * (slots - 1);
    Expect<Table>(faults,
                  rounds.size() == static_cast<size_t>(days) && *rounds.begin() == 1 && *rounds.rbegin() == days,
                  fmt::format("rule {} needs the rounds 1 to {}", rule, days));
    // Counting is enough: 38 rounds of ten battles give 380 entries, just as many as 20 slots have
    // ordered pairs (20 * 19). A pair that repeats makes the set smaller.
    Expect<Table>(faults, met.size() == static_cast<size_t>(days * slots / 2),
                  fmt::format("rule {} lets some pairs meet too often and others never", rule));
}

void CheckLeagues(Faults& faults) {
    // Counted before the leagues are read; a league that no club names gets 0.
    std::map<int, int> clubs;
    for (const ClubConfig& club : ConfigList<ClubConfigTable>()) ++clubs[club.league];
    int leagues = 0, places = 0;
    for (const LeagueConfig& league : ConfigList<LeagueConfigTable>()) {
        auto expect = [&](bool right, auto column, std::string what) {
            Expect<LeagueConfigTable>(faults, right, league, column, std::move(what));
        };
        expect(league.Prestige > 0, &LeagueConfig::Prestige, "a league without prestige divides by zero");
        expect(league.SpectatorRound.size() == 2, &LeagueConfig::SpectatorRound, "this must be low|high");
        if (league.Level == 1 && league.Type == LeagueType::NORMAL) places += league.ChampionsLeaguePlaces;
        // What stands above this line holds for cups and reserves too; what follows is for normal
        // leagues only.
        if (league.Type != LeagueType::NORMAL) continue;
        ++leagues;
        expect(league.RoundBattleRule == LeagueRule, &LeagueConfig::RoundBattleRule,
               fmt::format("leagues play rule {}", LeagueRule));
        expect(clubs[league.id] == 20, &LeagueConfig::id, fmt::format("{} clubs in place of 20", clubs[league.id]));
    }
    Expect<LeagueConfigTable>(faults, leagues == 15, fmt::format("{} leagues in place of 15", leagues));
    // Places may not exceed the cup's size, and the reserve must be able to fill what they leave
    // open. A reserve larger than that is accepted.
    Expect<LeagueConfigTable>(faults,
                              places <= CupClubs && places + clubs[LeagueType::CHAMPIONS_LEAGUE_RESERVE] >= CupClubs,
                              fmt::format("{} places and {} reserve clubs do not make a cup of {}", places,
                                          clubs[LeagueType::CHAMPIONS_LEAGUE_RESERVE], CupClubs));
}

// The next round of a season is the next row: ids and rounds go up together.
void CheckRounds(Faults& faults) {
    // Grouped by league and season, with the rows of each group in table order. A group exists
    // only once it has a row, so front() below has something to give.
    std::map<std::pair<int, int>, std::vector<const RoundConfig*>> seasons;
    for (const RoundConfig& round : ConfigList<RoundConfigTable>())
        seasons[{round.league, round.season}].push_back(&round);
    for (const auto& [season, rounds] : seasons) {
        Expect<RoundConfigTable>(faults, rounds.size() == 38, *rounds.front(), &RoundConfig::round,
                                 fmt::format("league {}, season {} has {} rounds in place of 38", season.first,
                                             season.second, rounds.size()));
        for (size_t i = 0; i < rounds.size(); ++i) {
            int place = static_cast<int>(i);
            // If a season begins with id 501, its third row must have id 503 and round 3.
            Expect<RoundConfigTable>(faults, rounds[i]->id == rounds[0]->id + place && rounds[i]->round == place + 1,
                                     *rounds[i], &RoundConfig::round, "the rounds of a season must follow each other");
        }
    }
}

void CheckContinents(Faults& faults) {
    int places = 0;
    for (const auto& continent : ConfigList<WorldCupContinentConfigTable>()) {
        // A continent with 0 places would be left with -1 after giving one away, so the sum alone
        // is not enough.
        places += continent.number;
        Expect<WorldCupContinentConfigTable>(faults, continent.number > 0, continent, &WorldCupContinentConfig::number,
                                             "the last champion's continent gives one place away");
    }
    Expect<WorldCupContinentConfigTable>(faults, places == 29, fmt::format("{} places in place of 29", places));
}

} // namespace

void CheckCounts(Faults& faults) {
    ExpectIds<PositionConfigTable>(faults, PositionId::FW, PositionId::GK);
    ExpectIds<AbilityConfigTable>(faults, 1, 37);
    ExpectIds<AgeConfigTable>(faults, 15, 60);
    ExpectIds<AbilityLevelConfigTable>(faults, 1, 150);
    ExpectIds<CoachAbilityLevelConfigTable>(faults, 1, 150);
    ExpectIds<CoachAbilityConfigTable>(faults, 1, 6);
    ExpectIds<CoachFormationConfigTable>(faults, 1, 10);
    ExpectIds<CoachFormationUpgradeConfigTable>(faults, 1, 30);
    ExpectIds<CoachTacticsConfigTable>(faults, 1, 8);
    ExpectIds<CoachRoundConfigTable>(faults, 1, 38);
    ExpectIds<VersusNpcClubConfigTable>(faults, 1, 100);

    // One entry for each of the 37 rows that AbilityConfigTable must have.
    ExpectSize<PlayerConfigTable>(faults, &PlayerConfig::abilities, 37);
    ExpectSize<WorldCupPlayerConfigTable>(faults, &WorldCupPlayerConfig::abilities, 37);
    ExpectSize<PositionConfigTable>(faults, &PositionConfig::initAbility, 12);
    ExpectSize<PlayerGrowConfigTable>(faults, &PlayerGrowConfig::GrowPath, 45);
    ExpectSize<UserPrestigeConfgTable>(faults, &UserPrestigeConfig::weekAddFansRand, 2);
    ExpectSize<VersusLeagueAwardConfigTable>(faults, &VersusLeagueAwardConfig::leagueRankCoinAward, 20);
    ExpectSize<VersusLeagueAwardConfigTable>(faults, &VersusLeagueAwardConfig::leagueRankMoneyAward, 20);
    ExpectLevels<AbilityLevelConfigTable>(faults, &AbilityLevelConfig::totalExp, &AbilityLevelConfig::upExp);
    ExpectLevels<CoachAbilityLevelConfigTable>(faults, &CoachAbilityLevelConfig::TotalExp,
                                               &CoachAbilityLevelConfig::UpExp);
    ExpectEach<ChampionsLeagueRoundConfigTable>(faults, &ChampionsLeagueRoundConfig::Type,
                                                {{1, 6}, {2, 2}, {3, 2}, {4, 2}, {5, 1}});
    // The three rounds of type 1 are those that CheckPairings finds for a group of four with one
    // leg, as the six of the Champions League are those for two legs.
    ExpectEach<WorldCupRoundConfigTable>(faults, &WorldCupRoundConfig::Type,
                                         {{1, 3}, {2, 1}, {3, 1}, {4, 1}, {5, 1}, {6, 1}});
    ExpectRoundNames<ChampionsLeagueRoundConfigTable>(faults);
    ExpectRoundNames<WorldCupRoundConfigTable>(faults);

    for (const FormationConfig& formation : ConfigList<FormationConfigTable>()) CheckFormation(formation, faults);
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>()) CheckSlots(formation, faults);
    Expect<FormationConfigTable>(faults, FindConfig<FormationConfigTable>(EmergencyFormation),
                                 "formation 99, for emergencies, is missing");

    CheckPairings(LeagueRule, 20, 2, faults);
    CheckPairings(CupRule, 4, 2, faults);
    CheckPairings(WorldCupRule, 4, 1, faults);
    CheckLeagues(faults);
    CheckRounds(faults);
    CheckContinents(faults);
}

} // namespace Kickvale
