#pragma once

#include "competitions/cups/GroupStageBase.h"

namespace Kickvale {

// The groups of the continental cup: clubs of one country keep apart, and clubs that are level look at their own matches.
class CLGroupStage : public GroupStageBase {
public:
    using GroupStageBase::GroupStageBase;

    void GroupedClub() override;

protected:
    std::vector<int> GetRankKey(const CLClub& team, const CLGroup& group) const override;

private:
    bool Draw(std::vector<CLClub*>& clubs, bool countriesApart);

    // A club's matches against another, or against several.
    struct Meetings {
        int result = 0, goalDiff = 0, goalTotal = 0; // points, goals
    };
    void AddMeetings(const CLClub& club, const CLClub& rival, Meetings& sum) const;
};

} // namespace Kickvale
