/*
 * Holds values, required rows and ranges of the registered tables against bounds that are fixed
 * here. Between and Needs cover the simple cases for any table; the other checks follow a table
 * from row to row, or collect teams and numbers before they judge. CheckLimits calls them all and
 * gathers the findings in one Faults object. Some follow an id into a second table and use the row
 * at once, so those ids must lead somewhere.
 */
#include "data/constants/GameConst.h"
#include "authored/Rules.h"
#include "framework/StringUtils.h"

#include <charconv>
#include <limits>
#include <map>
#include <ranges>
#include <set>

namespace Kickvale {

namespace {

// Every value of this column lies between these, both included.
template <class Table>
void Between(Faults& faults, auto column, double least, double most) {
    // The bounds are doubles so that one template serves whole numbers and fractions; a double
    // holds every int exactly.
    for (const auto& row : ConfigList<Table>()) {
        auto value = std::invoke(column, row);
        Expect<Table>(faults, value >= least && value <= most, row, column,
                      fmt::format("{} is not within {} and {}", value, least, most));
    }
}

// The code asks for these rows by their number.
template <class Table>
void Needs(Faults& faults, std::initializer_list<int> ids) {
    for (int id : ids) Expect<Table>(faults, FindConfig<Table>(id), fmt::format("row {} is missing", id));
}

// There must be clubs for every sum of ability levels that a person can have.
template <class Table>
void CheckLevelRanges(Faults& faults, int least, int most) {
    // The lowest sum that no row has covered yet. After a row from 12 to 40 it is 41; a row from
    // 38 to 70 covers that, as overlaps are allowed, but one from 45 to 70 leaves a gap. The rows
    // must therefore go up.
    int next = least;
    for (const MatchClubGradeConfig& row : ConfigList<Table>()) {
        Expect<Table>(faults, row.MinLevel <= next && row.MaxLevel >= next, row, &MatchClubGradeConfig::MinLevel,
                      fmt::format("nobody wants somebody with {}", next));
        // Goes on from this row's end even after a gap, so that one gap does not make faults of
        // the rows behind it.
        next = row.MaxLevel + 1;
    }
    // The last row must reach `most`. An empty table fails here, with `least` as the sum that
    // nobody wants.
    Expect<Table>(faults, next > most, fmt::format("nobody wants somebody with {}", next));
}

// Words that name a place without a number.
constexpr std::pair<std::string_view, int> PlacePhrases[] = {
    {"Win the league", 1}, {"top two", 2}, {"top three", 3}, {"top four", 4}, {"Stay up", 17}};

// The last place that a target's words allow; 0 when they name none.
int PlaceIn(std::string_view target) {
    // Phrases go before digits: a text with "top four" and some number in it gives 4.
    for (auto [phrase, place] : PlacePhrases)
        if (target.find(phrase) != target.npos) return place;
    int place = 0;
    // Without a digit, find_first_of gives npos, and min turns it into the end of the text.
    // from_chars then gets an empty range and leaves the place at 0. "Finish 12th" gives 12, since
    // reading stops at the first letter.
    size_t digits = std::min(target.find_first_of("0123456789"), target.size());
    std::from_chars(target.data() + digits, target.data() + target.size(), place);
    return place;
}

// The text of a target must name the place that the target asks for.
template <class Table>
void CheckTargets(Faults& faults) {
    // The separator brings the inner quotation marks; the fault text below adds the outer two.
    std::string known = Tavo::StringUtils::CollectionToString(PlacePhrases | std::views::keys, "\", \"");
    for (const ClubTargetConfig& target : ConfigList<Table>()) {
        std::string text = target.TargetContent();
        bool fixed = target.TargetType == ClubTargetTargetType::APPOINT_TARGET_RANK;
        // A target with a fixed rank of 4 may say "top four" or "4". Any other needs the
        // placeholder, as its text cannot know the place.
        bool right = fixed ? PlaceIn(text) == target.TargetMinRank : text.find("{rank}") != text.npos;
        Expect<Table>(faults, right, target, &ClubTargetConfig::TargetContent,
                      fixed ? fmt::format("\"{}\" does not ask for place {}. Name it by its number or by one of \"{}\"",
                                          text, target.TargetMinRank, known)
                            : "the text needs {rank}");
    }
}

// Every shirt number in a team must be used once, and every team needs a second goalkeeper.
template <class Table>
void CheckShirts(Faults& faults, auto team, auto number, auto positionOf) {
    std::set<std::pair<int, int>> shirts;
    std::map<int, int> goalkeepers;
    for (const auto& row : ConfigList<Table>()) {
        int of = std::invoke(team, row);
        // Rows with team 0 are left out, so they may share numbers and need no goalkeepers.
        if (of == 0) continue;
        Expect<Table>(faults, shirts.emplace(of, std::invoke(number, row)).second, row, number,
                      fmt::format("the number is taken in {}", of));
        // Adds 1 or 0. The 0 matters: it enters the team into the map, so one without any
        // goalkeeper is found by the loop below.
        goalkeepers[of] += positionOf(row) == PositionId::GK;
    }
    for (auto [of, count] : goalkeepers)
        Expect<Table>(faults, count >= 2, fmt::format("{} has fewer than two goalkeepers", of));
}

// Every ability of a position must help its line, because the early-morning training offers no others.
void CheckAbilities(Faults& faults) {
    for (const PositionConfig& position : ConfigList<PositionConfigTable>())
        for (int id : position.initAbility) {
            const AbilityConfig& ability = *FindConfig<AbilityConfigTable>(id);
            // An ability with atk 0 and def 3 counts 3 for midfield and 0 for forwards. Types
            // other than these two are judged by def alone.
            int counts = position.type == PlayerPositionType::FORWARD_FIELD ? ability.atk
                         : position.type == PlayerPositionType::MID_FIELD   ? ability.atk + ability.def
                                                                            : ability.def;
            Expect<PositionConfigTable>(faults, counts > 0, position, &PositionConfig::initAbility,
                                        fmt::format("ability {} does nothing for this line", id));
        }
}

// Achievements of a level all bring the same points.
void CheckPoints(Faults& faults) {
    constexpr std::array points{5, 10, 25, 50}; // of the levels 1 to 4
    // Reports the levels outside the array, which the loop below passes over.
    Between<AchievementConfigTable>(faults, &AchievementConfig::level, 1, points.size());
    for (const AchievementConfig& row : ConfigList<AchievementConfigTable>())
        if (size_t place = static_cast<size_t>(row.level) - 1; place < points.size())
            Expect<AchievementConfigTable>(faults, row.point == points[place], row, &AchievementConfig::point,
                                           fmt::format("level {} brings {} points", row.level, points[place]));
}

} // namespace

void CheckLimits(Faults& faults) {
    // For columns that have a lower bound only.
    constexpr double any = std::numeric_limits<int>::max();
    Between<ClubConfigTable>(faults, &ClubConfig::prestige, 0.01, 10);
    Between<ClubConfigTable>(faults, &ClubConfig::CoachSalaryBase, 1, CoachConst::MAX_SALARY);
    Between<CoachConfigTable>(faults, &CoachConfig::FormationLevel, 1, CoachConst::COACH_FORMATION_MAX_LEVEL);
    Between<PlayerConfigTable>(faults, &PlayerConfig::id, 1, 99'999'999);
    Between<PlayerConfigTable>(faults, &PlayerConfig::InitAge, 16, 60);
    Between<PlayerConfigTable>(faults, &PlayerConfig::AuctionValue, GameConst::MinPlayerAuctionPrice, 65'535);
    Between<WorldCupPlayerConfigTable>(faults, &WorldCupPlayerConfig::num, 1, 255);
    Between<AgeConfigTable>(faults, &AgeConfig::Level, 1, any);
    Between<ClubRoutineTrainConfigTable>(faults, &ClubRoutineTrainConfig::positionId, PositionId::FW, PositionId::GK);

    Needs<ClubConfigTable>(faults, {GameConst::FIRST_CLUB_ID});
    Needs<LeagueConfigTable>(faults, {1011, 1021, 1031, 1041, 1051, 2001, 3001, 9001});
    Needs<CountryConfigTable>(faults, {1, 101, 102, 103, 104, 105});
    Needs<CountryCodeConfigTable>(faults, {CountryCodeConst::Holand, CountryCodeConst::Turkey});
    Needs<WorldCupNationalTeamConfigTable>(faults, {1002, 4009});
    Needs<HonorConfigTable>(faults, {1, 2, 3, 4, 5, 6, 7, 13, 14, 101, 102, 201});
    Needs<CoachHonorConfigTable>(faults, {101, 102, 1001, 1002, 1003, 1005});
    Needs<VersusHonorConfigTable>(faults, {2001, 2002, 2003, 2004, 2005, 2006});
    Needs<HelpTipsConfigTable>(faults, {1001, 1002});

    // From twelve abilities at level 1 up to twelve at the highest level. The range for coaches
    // ends with six abilities at their highest level, and begins at 15.
    CheckLevelRanges<MatchClubGradeConfigTable>(faults, 12, 12 * GameConst::ABILITY_MAX_LEVEL);
    CheckLevelRanges<CoachMatchClubGradeConfigTable>(faults, 15, 6 * CoachConst::COACH_ABILITY_MAX_LEVEL);
    CheckTargets<ClubTargetConfigTable>(faults);
    CheckTargets<CoachClubTargetConfigTable>(faults);
    CheckShirts<PlayerConfigTable>(faults, &PlayerConfig::club, &PlayerConfig::Num,
                                   [](const auto& row) { return row.position; });
    CheckShirts<WorldCupPlayerConfigTable>(faults, &WorldCupPlayerConfig::national, &WorldCupPlayerConfig::num,
                                           [](const auto& row) { return row.position; });
    // The position is taken from the row in PlayerConfigTable that playerId names, so each
    // playerId must exist there.
    CheckShirts<VersusPlayerConfigTable>(
        faults, &VersusPlayerConfig::groupId, &VersusPlayerConfig::Num,
        [](const auto& row) { return FindConfig<PlayerConfigTable>(row.playerId)->position; });
    CheckAbilities(faults);
    CheckPoints(faults);
}

} // namespace Kickvale
