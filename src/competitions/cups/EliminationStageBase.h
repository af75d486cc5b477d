#pragma once

#include "competitions/cups/CupStage.h"

#include <vector>

namespace Kickvale {

// The knockouts: a bracket in which neighbours meet, round after round.
class EliminationStageBase : public CupStage {
public:
    using CupStage::CupStage;

    std::vector<CupTeam*> AllList; // the bracket

    std::vector<CupTeam*> GetTeams() const override { return AllList; }

    // The season goes on to the next round and makes its fixtures; after the final it ends.
    void MakeNextCourse();
    int GetRoundType() const; // the round that is played

protected:
    virtual void MakeCourse(int roundType) = 0;

    void AddClub(CupTeam& team); // at the end of the bracket
    void Decide(CupTeam& team, int roundType, bool upgrade);
};

} // namespace Kickvale
