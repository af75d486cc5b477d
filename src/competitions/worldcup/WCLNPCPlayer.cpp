/*
 * Finds the team's name through National; an id without a row in the table gives an empty name.
 */
#include "competitions/worldcup/WCLNPCPlayer.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"

namespace Kickvale {

std::string WCLNPCPlayer::GetNationalName() const {
    const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(National);
    return team ? team->Name() : std::string();
}

} // namespace Kickvale
