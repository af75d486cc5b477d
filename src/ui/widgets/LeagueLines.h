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

// Turns competitions into lines for lists, in either career.

// Any competition by its id, and the club that the footballer plays for or the coach leads. Null if there is none.
const LeagueBase* FindLeague(int id);
const ClubBase* OwnClub();

bool HasPlayedAll(const ClubBase& club); // its league season is over

// What the board asks of the club, and the lowest rank that it accepts. After a season it is still that season's. If the
// player came later, it is that of the coming season, which has no rank in the present table.
struct SeasonGoal {
    std::string text;
    int rank = 0;
};
SeasonGoal GoalOf(const ClubBase& club);

// The current tables, with at most twenty clubs. The lines are copies: they do not change while the world plays on.
// `isOpen`: a match of the group's latest day still waits, so its table is compared with that after the day before.
std::vector<TableLine> TableOf(const League& league);
std::vector<TableLine> TableOf(const GroupBase& group, bool isOpen);

// What the player's side has certainly reached, however the rest of the league season ends: "title", "up", "cup", or
// empty.
std::string_view SecuredPlaceOf(const std::vector<TableLine>& table);

// All groups of a cup, for List<HeadRow, LeagueRow>. `own` is the row where the group of the player's side begins.
struct GroupTables {
    std::vector<std::variant<HeadLine, TableLine>> rows;
    int own = 0;
};
GroupTables GroupsOf(const CupBase& cup);

// The twenty best footballers by a StatisticsType. Empty until a footballer has counted in it.
std::vector<RankingLine> RankingOf(const LeagueBase& league, int type);

// One footballer of a competition, without a rank. His name is empty if the id is unknown.
RankingLine FootballerOf(const LeagueBase& league, int id);

// A fixture with its result, or with its day if it has not been played. `isDated` adds the day to played ones.
FixtureLine FixtureOf(const BattleMiniData& fixture, bool isDated = false);
std::vector<FixtureLine> FixturesOf(const std::vector<const BattleMiniData*>& fixtures); // all of one side
std::vector<FixtureLine> FixturesOf(const CourseBase& round);

// The round in which a match was played, or the current round if the match is not found. Null without a competition.
const CourseBase* RoundOf(const LeagueBase* league, const BattleBase* battle);

// Whether this match is the final of a cup.
bool IsFinal(int battleType, const CourseBase& round);
bool IsFinal(const LeagueBase* league, const BattleMiniData& fixture);

// The picture that result screens show behind a match of a BattleType, or behind a competition.
std::string_view BackdropOf(int battleType);
std::string_view BackdropOf(const LeagueBase& league);

// The years of its season: "2026/27", for a world cup "2026".
std::string SeasonYearsOf(const LeagueBase& league);

// Two sides that will meet in a match of a BattleType, without result or day.
FixtureLine PairingOf(int battleType, int homeId, int awayId);

// A whole league season, round by round, for List<HeadRow, FixtureRow>. `next` is the row where the next round begins.
struct SeasonSchedule {
    std::vector<std::variant<HeadLine, FixtureLine>> rows;
    int next = 0;
};
SeasonSchedule ScheduleOf(const League& league);

// The league before or after this one. After the last comes the first again.
const League& LeagueBefore(int id);
const League& LeagueAfter(int id);

// The row of the last match that was played, where a list of a season's fixtures should begin.
int LastPlayedOf(const std::vector<FixtureLine>& fixtures);

} // namespace Kickvale
