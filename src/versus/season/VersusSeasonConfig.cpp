/*
 * Turns the service's answer about a league into a checked config, and sorts the league's clubs
 * into those of people and those of the computer. The ids stay one text in GroupClubIds, and both
 * the size check and the sorting read them from it through GetClubIds.
 */
#include "versus/season/VersusSeasonConfig.h"

#include "data/constants/VersusConst.h"
#include "framework/StringUtils.h"
#include "versus/clock/DayTable.h"

#include <algorithm>
#include <stdexcept>

#include <nlohmann/json.hpp>

namespace Kickvale {

std::optional<VersusSeasonConfig> VersusSeasonConfig::Read(const nlohmann::ordered_json& answer) {
    VersusSeasonConfig config;
    config.SeasonId = answer.at("seasonId").get<int>();
    // A season id below 1 means that the club is in no league. The fields after it are then not
    // read, so they may be missing.
    if (config.SeasonId < 1) return {};
    config.LeagueId = answer.at("leagueId").get<int>();
    config.GroupId = answer.at("leagueGroupId").get<int>();
    config.LeagueGrade = answer.at("leagueGrade").get<int>();
    config.GroupClubIds = answer.at("leagueClubIds").get<std::string>();
    // No league begins much later than now. From a damaged date, years ahead, rounds would be computed that never come.
    int64_t latest = DayTable::LatestBegin(answer.at("sysTime").get<int64_t>());
    // The inner max keeps the upper bound at 0 or more, because clamp is undefined when the upper
    // bound lies below the lower one.
    config.CreateTime =
        std::clamp<int64_t>(answer.at("leagueCreateTime").get<int64_t>(), 0, std::max<int64_t>(latest, 0));
    if (config.LeagueId < 1 || config.GetClubIds().size() != VersusConst::LEAGUE_TEAM_NUMBER)
        throw std::invalid_argument("a league of twenty clubs was expected");
    return config;
}

std::vector<int> VersusSeasonConfig::GetClubIds() const {
    std::vector<int> ids;
    for (int64_t id : Tavo::StringUtils::ReadNumbers(GroupClubIds)) ids.push_back(static_cast<int>(id));
    return ids;
}

VersusSeasonConfig::OtherClubs VersusSeasonConfig::GetOtherLeagueClubIdsExceptMySelf(int myClubId) const {
    std::vector<int> people;
    OtherClubs others;
    // MAX_NPC_CLUBID itself still belongs to the computer. Both lists keep the order of the slots.
    for (int id : GetClubIds())
        if (id != myClubId) (id > VersusConst::MAX_NPC_CLUBID ? people : others.npcClubIds).push_back(id);
    others.clubIds = Tavo::Utils::ListToString(people);
    return others;
}

} // namespace Kickvale
