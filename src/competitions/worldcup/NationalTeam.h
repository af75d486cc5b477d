#pragma once

#include "data/tables/WorldCupConfig.h"
#include "persistence/records/WorldCupSaveData.h"
#include "world/Club.h"

#include <string>

namespace Kickvale {

// A national team. It has a squad only while it is in the current or last world cup.
class NationalTeam : public ClubBase {
public:
    explicit NationalTeam(const WorldCupNationalTeamConfig& row);

    int GetUserPlayerAdd() const override { return 0; }

    // Gives the user the place and the shirt number of one of the cheapest footballers. False when there is none to
    // replace.
    bool AddUser(IPlayer& user);
    void AddUserBySave(IPlayer& user);
    void ClearAllPlayers();

    // How far it has come, as a text.
    std::string GetRankName() const;

    NationalTeamSaveData PackData() const;
    void LoadData(const NationalTeamSaveData& data);
};

} // namespace Kickvale
