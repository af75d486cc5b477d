#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of one of the player's seasons, as the screens that show it are told.

struct VersusMatchPreviewProperties {
    VersusMatchPreviewProperties(const VersusSeason& season, const VersusBattleMiniData& battle)
        : season(&season), battle(&battle), homeClub(season.GetVersusClub(battle.HomeId)),
          awayClub(season.GetVersusClub(battle.AwayId)) {}

    const VersusSeason* season;
    const VersusBattleMiniData* battle;
    const VersusClub *homeClub, *awayClub; // null when it is not in the league
};

struct VersusBattleDetailProperties {
    VersusBattleDetailProperties(const VersusSeason& season, const VersusBattleMiniData& battle)
        : season(&season), battleData(&battle) {}

    const VersusSeason* season;
    const VersusBattleMiniData* battleData;
};

} // namespace Kickvale
