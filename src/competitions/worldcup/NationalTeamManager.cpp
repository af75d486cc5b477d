/*
 * Keeps one team for each config id and hands out plain pointers that hold until Logout.
 * LoadConfig has to run before LoadData, which writes results into existing teams and passes over
 * saved ids that it does not find.
 */
#include "competitions/worldcup/NationalTeamManager.h"

#include "data/tables/ConfigManger.h"

namespace Kickvale {

void NationalTeamManager::LoadConfig() {
    // A repeated call leaves existing teams alone, with their squads and results.
    for (const WorldCupNationalTeamConfig& row : ConfigList<WorldCupNationalTeamConfigTable>())
        if (!_worldCupDic.contains(row.id)) _worldCupDic.emplace(row.id, std::make_unique<NationalTeam>(row));
}

NationalTeam* NationalTeamManager::GetNationalTeam(int id) const {
    const auto* team = Tavo::Find(_worldCupDic, id);
    return team ? team->get() : nullptr;
}

void NationalTeamManager::ClearAllPlayers() {
    for (const auto& [id, team] : _worldCupDic) team->ClearAllPlayers();
}

NationalTeamManagerSaveData NationalTeamManager::PackData() const {
    NationalTeamManagerSaveData data;
    for (const auto& [id, team] : _worldCupDic) data.TeamList.push_back(team->PackData());
    return data;
}

void NationalTeamManager::LoadData(const NationalTeamManagerSaveData& data) {
    for (const NationalTeamSaveData& saved : data.TeamList)
        if (NationalTeam* team = GetNationalTeam(saved.Id)) team->LoadData(saved);
}

} // namespace Kickvale
