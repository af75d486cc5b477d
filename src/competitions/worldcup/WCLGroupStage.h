#pragma once

#include "competitions/cups/GroupStageBase.h"

namespace Kickvale {

// The groups of the world cup: teams are drawn from pots, and those with equal figures are ranked by lot.
class WCLGroupStage : public GroupStageBase {
public:
    WCLGroupStage(CupSeason& season, int hostTeam) : GroupStageBase(season), _hostTeam(hostTeam) {}

    void GroupedClub() override;

    // For the log.
    void PrintWCLGroups() const;

protected:
    std::vector<int> GetRankKey(const WCLTeam& team, const WCLGroup& group) const override;

private:
    int _hostTeam;
};

} // namespace Kickvale
