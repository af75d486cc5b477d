#pragma once

#include "data/world/NPCPlayer.h"
#include "framework/Singleton.h"

#include <deque>
#include <unordered_map>

namespace Kickvale {

// Owns every footballer of the computer, one for each row of the footballer table, and places them in their clubs.
class NpcPlayerManager : public Tavo::Singleton<NpcPlayerManager> {
public:
    void Init();
    void LoadConfig(); // the clubs must be there
    void Clear();

    NPCPlayer* GetNpcPlayer(int id) const;
    const std::deque<NPCPlayer>& GetPlayers() const { return _players; }

    // Both change places; nothing happens unless they play for two clubs.
    void ExchangeClub(int a, int b);

private:
    std::deque<NPCPlayer> _players; // in the order of the table; they never move
    std::unordered_map<int, NPCPlayer*> _dic;
};

} // namespace Kickvale
