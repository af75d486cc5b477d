#pragma once

#include "coach/world/CoachNPCPlayer.h"
#include "competitions/PlayerRegistry.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The footballers of the coach career's world, and who of them has left the club of his table row.
class CoachPlayerManager : public Tavo::Singleton<CoachPlayerManager>,
                           public PlayerRegistry<CoachNPCPlayer>,
                           public IRecord {
public:
    void LoadConfig(); // puts them into their clubs, which must be there
    void Logout();

    // A transfer. The caller must save.
    void PlayerChangeClub(CoachNPCPlayer& player, CoachClub& newClub);

    // The record has the state of the user's squad, and all transfers.
    bool LoadData() override;
    void Save() override;

private:
    void Move(CoachNPCPlayer& player, CoachClub& newClub);

    Tavo::OrderedMap<int, int> _playerClubDic;
};

} // namespace Kickvale
