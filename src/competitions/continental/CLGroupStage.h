#pragma once

#include "competitions/cups/GroupStageBase.h"

namespace Kickvale {

// What a club won and scored in its matches against another.
struct CLGroupResultBetweenClubs {
    int result = 0; // points
    int goalDiff = 0, goalTotal = 0;
};

// The groups of the continental cup. Clubs of one country are drawn into different groups; clubs with equal points are
// ranked by their matches against each other.
class CLGroupStage : public GroupStageBase {
public:
    using GroupStageBase::GroupStageBase;

    void GroupedClub() override;

    CLGroupResultBetweenClubs GetResultWithClub(int aClubId, int bClubId) const;

protected:
    std::vector<int> GetRankKey(const CLClub& team, const CLGroup& group) const override;

private:
    bool Draw(std::vector<CLClub*>& clubs, bool countriesApart);
};

} // namespace Kickvale
