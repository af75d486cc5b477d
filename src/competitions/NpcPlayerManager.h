#pragma once

#include "competitions/PlayerRegistry.h"
#include "framework/Singleton.h"
#include "world/NPCPlayer.h"

namespace Kickvale {

// The footballers of the player career's world.
class NpcPlayerManager : public Tavo::Singleton<NpcPlayerManager>, public PlayerRegistry<NPCPlayer> {
public:
    void LoadConfig(); // puts them into their clubs, which must be there

    // Swaps the clubs of two footballers; does nothing unless they play for different ones.
    void ExchangeClub(int a, int b);
};

} // namespace Kickvale
