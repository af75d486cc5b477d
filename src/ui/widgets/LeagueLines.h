#pragma once

#include "ui/widgets/FixtureView.h"
#include "ui/widgets/LeagueRows.h"

#include <variant>
#include <vector>

namespace Kickvale {

struct BattleMiniData;
class ClubBase;
class CourseBase;
class CupBase;
class GroupBase;
class League;
class BattleBase;
class LeagueBase;

// The competitions as the lines of lists, in whichever career is played.

// Any competition by its id, and the club that he plays for or leads; null when there is none.
const LeagueBase* FindLeague(int id);
const ClubBase* OwnClub();

// What the board wants of the club, and the last place that it is content with; after a season still that season's.
struct SeasonGoal {
    std::string text;
    int rank = 0;
};
SeasonGoal GoalOf(const ClubBase& club);

// Tables as they stand, at most twenty clubs. The lines keep what they say while the world plays on.
std::vector<TableLine> TableOf(const League& league);
std::vector<TableLine> TableOf(const GroupBase& group);

// What the player's side has in its pocket, however the rest of a league's season ends: "title", "up", "cup".
std::string_view CertaintyOf(const std::vector<TableLine>& table);

// All groups of a cup, for List<HeadRow, LeagueRow>; `own` is the head of the group in which the player's side is.
struct GroupTables {
    std::vector<std::variant<HeadLine, TableLine>> rows;
    int own = 0;
};
GroupTables GroupsOf(const CupBase& cup);

// The twenty best of a StatisticsType; nobody before somebody has done anything.
std::vector<RankingLine> RankingOf(const LeagueBase& league, int type);

// One footballer of a competition, without a rank; no name when nobody has this id.
RankingLine FootballerOf(const LeagueBase& league, int id);

// A fixture with its result, or the day on which it is played; with `isDated` a played one tells its day too.
FixtureLine FixtureOf(const BattleMiniData& fixture, bool isDated = false);
std::vector<FixtureLine> FixturesOf(const std::vector<const BattleMiniData*>& fixtures); // of one side
std::vector<FixtureLine> FixturesOf(const CourseBase& round);

// The match day of a competition on which a match was played, the present one when it is not known; null without one.
const CourseBase* RoundOf(const LeagueBase* league, const BattleBase* battle);

// Whether a cup is handed over after it.
bool IsFinal(int battleType, const CourseBase& round);
bool IsFinal(const LeagueBase* league, const BattleMiniData& fixture);

// The place that a result screen shows behind a match of a BattleType, or behind a competition.
std::string_view BackdropOf(int battleType);
std::string_view BackdropOf(const LeagueBase& league);

// When its season is played: "2026/27"; a world cup's "2026".
std::string SeasonYearsOf(const LeagueBase& league);

// Two sides that have just been drawn to play in a BattleType.
FixtureLine PairingOf(int battleType, int homeId, int awayId);

// A whole league season, round by round, for List<HeadRow, FixtureRow>; `next` is the row of the round that comes next.
struct SeasonSchedule {
    std::vector<std::variant<HeadLine, FixtureLine>> rows;
    int next = 0;
};
SeasonSchedule ScheduleOf(const League& league);

// Leafs through the domestic leagues, in a circle.
const League& LeagueBefore(int id);
const League& LeagueAfter(int id);

// Where a list of a season's fixtures should begin: at the last one that was played.
int LastPlayedOf(const std::vector<FixtureLine>& fixtures);

} // namespace Kickvale
