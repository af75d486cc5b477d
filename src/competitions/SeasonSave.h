#pragma once

namespace Kickvale {

// Copies what every record of a season has, for saving and for loading. A coach's save has no statistics: they are
// counted again from the matches.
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
