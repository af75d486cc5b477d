#pragma once

#include "coach/world/CoachClub.h"
#include "competitions/ClubRegistry.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The clubs of the coach career's world.
class CoachClubManager : public Tavo::Singleton<CoachClubManager>, public ClubRegistry<CoachClub>, public IRecord {
public:
    CoachClubManager();
    ~CoachClubManager();

    void LoadClubNpcPlayer(int clubId, CoachNPCPlayer& player);

    // The clubs that could sign the user: those of this grade that are not on his blacklist.
    std::vector<CoachClub*> GetPlayerContractClubList(int userClubId, int grade,
                                                      const Tavo::OrderedMap<int, int>& blacklist) const;

    // On 1 July, before the new continental cup.
    void OnUpdateClubPrestige();

    bool LoadData() override;
    void Save() override;
};

} // namespace Kickvale
