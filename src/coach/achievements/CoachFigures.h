#pragma once

#include "framework/OrderedMap.h"
#include "framework/Ports.h"
#include "match/BattleClub.h"

namespace Kickvale {

// What achievements ask of his relation to his clubs, and of his statistics.
struct CoachFigures {
    int NowClubTime = 0; // days
    int ContinuousTargetAchieveCount = 0, ClubChangeCount = 0, FireTimes = 0, playersSignedByScout = 0;

    Tavo::OrderedMap<int, int> LeagueChampion = {}; // titles by league
    int ContinuousTacticsRestrict = 0, ContinuousGoalThree = 0, ContinuousZeroKeeper = 0, ContinuousSLeagueChampion = 0,
        ContinuousCLChampion = 0, ContinuousCandidateWorldYearMvp = 0, ContinuousWorldYearMvp = 0;
};

// The coach's career derives from this while it is played.
class CoachFiguresPort : public Tavo::Port<CoachFiguresPort> {
public:
    virtual CoachFigures GetFigures() const = 0;

protected:
    ~CoachFiguresPort() = default;
};

// A finished match of his, as the checks after it hand it over.
struct CoachBattleResult {
    const BattleClubBase *own = nullptr, *opponent = nullptr;
    double ownBallControl = 0, opponentBallControl = 0;
};

} // namespace Kickvale
