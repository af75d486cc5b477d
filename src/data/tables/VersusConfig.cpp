/*
 * Assigns clubs their starting squads and finds the award row for a league grade.
 */
#include "data/tables/VersusConfig.h"

namespace Kickvale {

int VersusPlayerConfigTable::RandomGroupId(int clubId) const {
    std::vector<int> groups;
    for (const VersusPlayerConfig& row : _list)
        if (std::find(groups.begin(), groups.end(), row.groupId) == groups.end()) groups.push_back(row.groupId);
    if (groups.empty()) return 0;
    // Squads are numbered by first appearance: with three of them, club 7 gets index 1.
    int place = clubId % static_cast<int>(groups.size());
    return place < 0 ? 0 : groups[static_cast<size_t>(place)];
}

const VersusLeagueAwardConfig* VersusLeagueAwardConfigTable::GetConfigByID(int id) const {
    if (const auto* row = IdentityConfigTable::GetConfigByID(id)) return row;
    if (_list.empty()) return nullptr;
    int last = static_cast<int>(_list.size()) - 1;
    // With five rows, grade 9 gets index 4; a single row serves every grade.
    return &_list[static_cast<size_t>(std::min(std::max(id, 1), last))];
}

} // namespace Kickvale
