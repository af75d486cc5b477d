#pragma once

namespace Kickvale {

// What every record of a season has. Serves both ways; a coach's career counts its statistics again from the matches.
void CopySeason(const auto& from, auto& to) {
    to.Id = from.Id;
    to.SeasonRound = from.SeasonRound;
    to.NowRoundId = from.NowRoundId;
    to.BeginTime = from.BeginTime;
    to.EndTime = from.EndTime;
    to.State = from.State;
    if constexpr (requires { from.StatisticsHelper, to.StatisticsHelper; }) to.StatisticsHelper = from.StatisticsHelper;
}

} // namespace Kickvale
