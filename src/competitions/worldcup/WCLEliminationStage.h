#pragma once

#include "competitions/cups/EliminationStageBase.h"

namespace Kickvale {

// The knockouts of the world cup: single matches in a fixed bracket. All days are there from the start, and
// get their teams when the round before was played.
class WCLEliminationStage : public EliminationStageBase {
public:
    using EliminationStageBase::EliminationStageBase;

    void GroupedClub() override;

    std::vector<WCLTeam*> GetPlayingTeams(int roundType) const;

protected:
    void MakeCourse(int roundType) override;
    void RoundEnded(const WCLCourseRound& round) override;

private:
    void PreMakeCourses();
    void FillRound(int roundType);
};

} // namespace Kickvale
