#pragma once

#include "data/world/BattleMiniData.h"
#include "data/world/Club.h"
#include "framework/Singleton.h"
#include "persistence/records/LeagueSaveData.h"

#include <memory>
#include <vector>

namespace Kickvale {

// Owns every club of the player career's world, one for each row of the club table.
class ClubManager : public Tavo::Singleton<ClubManager> {
public:
    void LoadConfig();
    void Logout() { _dic.clear(); }

    Club* GetClub(int id) const;
    std::vector<Club*> GetClubs() const;
    void AddClubNpcPlayer(int clubId, NPCPlayer& player);

    // A result that a save brings back, counted for both clubs.
    void LoadResult(const BattleMiniData& data);

    void ClearChampionsLeagueRank();

    // Clubs that suit the user's abilities and could sign him.
    int GetClubGradeListByLevel() const;
    std::vector<Club*> GetPlayerContractClubList(int userClubId) const;

    ClubManagerSaveData PackData() const;
    void LoadData(const ClubManagerSaveData& data);

private:
    Tavo::OrderedMap<int, std::unique_ptr<Club>> _dic;
};

} // namespace Kickvale
