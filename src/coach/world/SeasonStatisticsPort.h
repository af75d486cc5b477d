#pragma once

#include "framework/Ports.h"
#include "persistence/records/BattleStatistics.h"

namespace Kickvale {

// What the coach's footballers ask of the leagues that they play in. The competitions answer.
class SeasonStatisticsPort : public Tavo::Port<SeasonStatisticsPort> {
public:
    // Of the league's present season; null before its first.
    virtual const BattleStatisticsHelper* GetSeasonStatistics(int leagueId) const = 0;

protected:
    ~SeasonStatisticsPort() = default;
};

} // namespace Kickvale
