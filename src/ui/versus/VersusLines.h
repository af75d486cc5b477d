#pragma once

#include "ui/widgets/FixtureView.h"
#include "ui/widgets/LeagueRows.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// The leagues of the versus mode as the lines of lists, like those of the careers in LeagueLines.h.

// "League C". Friends of different grades may meet: "League C, prizes of D".
std::string LeagueNameOf(const VersusSeason& season);

std::vector<TableLine> TableOf(const VersusSeason& season);

// The twenty best of a StatisticsType.
std::vector<RankingLine> RankingOf(const VersusSeason& season, int type);

// A club's rank; 0 before the first round.
int PlaceOf(const VersusSeason& season, int clubId);

// The same in words: "18th", or nothing.
std::string RankOf(const VersusSeason& season, int clubId);

// "3W 1D 1L": how a club has played in the whole season.
std::string RecordOf(const VersusSeason& season, int clubId);

// Pictures of a club's last five results, the oldest first: "img_393 img_394 img_392". Missing matches are empty, at the
// end or before the others.
std::string LastFiveOf(const VersusSeason& season, int clubId, bool isEmptyFirst = false);

// A fixture with its result, or the moment at which it is played.
FixtureLine FixtureOf(const VersusSeason& season, const VersusBattleMiniData& fixture);

// "14 Dec", "14 Dec 2026" and "18:30" on the device's clock. A moment is "18:30" today, and "14 Dec, 18:30" on another day.
std::string DayOf(int64_t time);
std::string FullDayOf(int64_t time);
std::string HourOf(int64_t time);
std::string DayOrHourOf(int64_t time);
std::string MomentOf(int64_t time);

// Tells the player that a request to the service has failed.
void ShowVersusError(int state);

} // namespace Kickvale
