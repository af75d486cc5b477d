#pragma once

#include "competitions/ClubRegistry.h"
#include "framework/Singleton.h"
#include "persistence/records/LeagueSaveData.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

// The clubs of the player career's world.
class ClubManager : public Tavo::Singleton<ClubManager>, public ClubRegistry<Club> {
public:
    ClubManager();
    ~ClubManager();

    void AddClubNpcPlayer(int clubId, NPCPlayer& player);

    // Counts a saved result for both clubs.
    void LoadResult(const BattleMiniData& data);

    // The grade of the clubs that suit the user's abilities, and the clubs of this grade that could sign him.
    int GetClubGradeListByLevel() const;
    std::vector<Club*> GetPlayerContractClubList(int userClubId) const;

    ClubManagerSaveData PackData() const;
    void LoadData(const ClubManagerSaveData& data);
};

} // namespace Kickvale
