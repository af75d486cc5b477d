#pragma once

#include "competitions/PlayerRegistry.h"
#include "data/world/NPCPlayer.h"
#include "framework/Singleton.h"

namespace Kickvale {

// The footballers of the player career's world.
class NpcPlayerManager : public Tavo::Singleton<NpcPlayerManager>, public PlayerRegistry<NPCPlayer> {
public:
    void LoadConfig(); // into their clubs, which must be there

    // Both change places; nothing happens unless they play for two clubs.
    void ExchangeClub(int a, int b);
};

} // namespace Kickvale
