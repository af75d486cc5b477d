/*
 * Reads and writes a club's long-term records: counts per statistic type and footballer, first
 * known names, and lists of honours. Counting goes through VersusCounts, which works on
 * LegendStatistics, while names are kept beside it so that they can be shown without a squad
 * entry.
 */
#include "versus/club/VersusClubLegendStat.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "persistence/records/GameData.h"

namespace Kickvale {

void VersusClubLegendStat::AddLegendStatistics(int type, int playerid, const std::string& name, int count) {
    // The name is stored only when Add reports success, and try_emplace leaves an earlier one as
    // it is.
    if (VersusCounts::Add(LegendStatistics, type, playerid, count)) LegendPlayerNameDic.try_emplace(playerid, name);
}

int VersusClubLegendStat::GetLegendPlayCount(int playerId) const {
    return VersusCounts::Get(LegendStatistics, StatisticsType::PlayingCount, playerId);
}

std::string VersusClubLegendStat::GetLegendPlayerName(int playerId) const {
    // The recorded name wins over the player table; an id found in neither gives an empty string.
    if (const std::string* name = Tavo::Find(LegendPlayerNameDic, playerId)) return *name;
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(playerId);
    return row ? row->name() : std::string();
}

VersusCounts::Rank VersusClubLegendStat::GetTopStatisticRank(int type, int count) const {
    return VersusCounts::GetTop(LegendStatistics, type, count);
}

void VersusClubLegendStat::AddHornorStatistics(int hornorId, int grade, int64_t _time, int playerId,
                                               const std::string& playerName, const std::string& detail) {
    // The index creates the list at an honour's first win. Appending keeps the list oldest first
    // only if callers add honours in order of time. Title takes the footballer and PlayerName the
    // detail.
    HornorStatistics[hornorId].push_back({.LeagueGrade = grade,
                                          .HonorId = hornorId,
                                          .Time = _time,
                                          .Title = playerName,
                                          .PlayerId = playerId,
                                          .PlayerName = detail});
}

const std::vector<VersusHonor>* VersusClubLegendStat::GetHornorStatistics(int hornorId) const {
    return Tavo::Find(HornorStatistics, hornorId);
}

int VersusClubLegendStat::GetHornorStatisticsCount(int hornorId) const {
    const std::vector<VersusHonor>* honors = GetHornorStatistics(hornorId);
    return honors ? static_cast<int>(honors->size()) : 0;
}

} // namespace Kickvale
