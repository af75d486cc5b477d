#pragma once

#include "world/NPCPlayer.h"

namespace Kickvale {

// A footballer of a national team, who exists for one world cup. In matches he is like any other.
class WCLNPCPlayer : public NPCPlayer {
public:
    WCLNPCPlayer(const PlayerConfig& config, int national) : NPCPlayer(config), National(national) {}

    const int National; // id of the national team
    std::string GetNationalName() const;

    // Equally good in every position.
    std::vector<AbilityMin> GetAbilitysByPosition(int) const override { return Abilitys(); }
};

} // namespace Kickvale
