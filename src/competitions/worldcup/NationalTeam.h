#pragma once

#include "data/tables/WorldCupConfig.h"
#include "data/world/Club.h"
#include "persistence/records/WorldCupSaveData.h"

#include <string>

namespace Kickvale {

// A national team. It has a squad only while it is in the current or last world cup.
class NationalTeam : public ClubBase {
public:
    explicit NationalTeam(const WorldCupNationalTeamConfig& row);

    int GetUserPlayerAdd() const override { return 0; }

    // The user takes the place and the shirt of one of the less valuable men. False when there is none.
    bool AddUser(IPlayer& user);
    void AddUserBySave(IPlayer& user);
    void ClearAllPlayers();

    // How far it has come, as a text.
    std::string GetRankName() const;

    NationalTeamSaveData PackData() const;
    void LoadData(const NationalTeamSaveData& data);
};

} // namespace Kickvale
