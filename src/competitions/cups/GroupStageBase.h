#pragma once

#include "competitions/cups/CupStage.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

// Four sides who all meet; two of them go on.
class GroupBase {
public:
    static constexpr int GROUP_CLUB_MAX = 4;

    int GroupId = 0;
    std::vector<CupTeam*> TeamList; // in the order of the draw, after a match day in that of the table

    void AddTeam(CupTeam& team);
    const CupTeam* GetTeam(int groupIndex) const;

    // For the draw's screen: the user's opponents in this group.
    std::string GetNames() const;

    // For the log: a line with everybody in it.
    std::string ToString() const;
};

// Each cup has its own name for this class.
using CLGroup = GroupBase;
using WCLGroup = GroupBase;

// Eight groups: their fixtures and their tables.
class GroupStageBase : public CupStage {
public:
    static constexpr int GROUP_MAX = 8;

    explicit GroupStageBase(CupSeason& season);

    std::array<GroupBase, GROUP_MAX> Groups;
    GroupBase* GetGroup(int groupId); // null outside 1 to 8

    std::vector<CupTeam*> GetTeams() const override;

    void InitBattleCourse(); // after the draw

    // The sides of a group in the order of its table, as far as it is played.
    std::vector<CupTeam*> GetTable(const GroupBase& group) const;

    // Sorts all groups into tables. With true each side also remembers its last place.
    void UpdateRank(bool isUpdateLastRank);

protected:
    void RoundEnded(const CupRound& round) override;

    // The numbers that sort a group, compared one after another, the smaller first.
    virtual std::vector<int> GetRankKey(const CupTeam& team, const GroupBase& group) const = 0;
};

} // namespace Kickvale
