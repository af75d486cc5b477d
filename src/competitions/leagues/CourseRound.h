#pragma once

#include "competitions/LeagueBase.h"

#include <string>

namespace Kickvale {

// A match day of a league. Each career has a calendar of its own.
class CourseRound : public CourseBase {
public:
    CourseRound(int leagueId, int roundId, int roundName, int64_t time);

    // Fixtures from the pairings, which name slots of the season's draw.
    void MakeBattleCourse(const Tavo::OrderedMap<int, int>& clubMap);

    std::string GetRoundTitle() const override;

private:
    int _leagueId;
};

} // namespace Kickvale
