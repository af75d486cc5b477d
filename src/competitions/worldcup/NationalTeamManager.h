#pragma once

#include "competitions/worldcup/NationalTeam.h"
#include "framework/Singleton.h"

#include <memory>

namespace Kickvale {

// Owns every national team for as long as a career is played.
class NationalTeamManager : public Tavo::Singleton<NationalTeamManager> {
public:
    void LoadConfig();
    void Logout() { _worldCupDic.clear(); }

    NationalTeam* GetNationalTeam(int id) const;
    void ClearAllPlayers();

    NationalTeamManagerSaveData PackData() const;
    void LoadData(const NationalTeamManagerSaveData& data);

private:
    Tavo::OrderedMap<int, std::unique_ptr<NationalTeam>> _worldCupDic;
};

} // namespace Kickvale
