/*
 * Counts what footballers did in a season and ranks them. Each type has its own table in
 * StatisticsDic, and a count goes from the outer Add to the table of its type, where footballer
 * and club together pick the row. GetRank compares rows by their count, then by the count in the
 * table named by SecondType. The leader and the top scorer are read from that ranking.
 */
#include "versus/club/VersusBattleStatisticsHelper.h"

#include "persistence/records/GameData.h"
#include "versus/club/VersusClubManager.h"

#include <algorithm>

#include <fmt/format.h>

namespace Kickvale {

using Tavo::Find;

namespace {

// Has to be at least 2, because GetRankTop recognises a leader by the number of rows it gets back.
constexpr int RowsOfTheTop = 3;

} // namespace

std::string VersusPlayerStatisticsHelper::GetDicKey(int playerId, int clubId) {
    return fmt::format("{}_{}", playerId, clubId);
}

void VersusPlayerStatisticsHelper::Add(int playerId, const std::string& playerName, int position, int clubId,
                                       int count) {
    auto [row, isNew] = Dic.try_emplace(GetDicKey(playerId, clubId));
    // The count is added to new and old rows alike; the fields below are written just once, when
    // the row is made.
    row.value().Count += count;
    if (!isNew) return;
    VersusPlayerStatisticsMin& made = row.value();
    made.Id = playerId;
    made.PlayerName = playerName;
    made.Position = position;
    made.ClubId = clubId;
    // When the club is not found, its name and icon stay empty and the row still counts.
    if (const VersusClubBase* club = VersusClubManager::Instance().GetVersusClubBase(clubId)) {
        made.ClubName = club->Name;
        made.ClubIcon = std::to_string(club->Icon);
    }
}

int VersusPlayerStatisticsHelper::GetPlayerCount(int playerId, int clubId) const {
    const VersusPlayerStatisticsMin* row = Find(Dic, GetDicKey(playerId, clubId));
    return row ? row->Count : 0;
}

void VersusBattleStatisticsHelper::Add(int type, int clubId, int playerId, const std::string& playerName, int position,
                                       int count) {
    VersusPlayerStatisticsHelper* table = Find(StatisticsDic, type);
    // A type without a table is dropped, and HaveUserPlayerData stays as it was.
    if (!table) return;
    table->Add(playerId, playerName, position, clubId, count);
    HaveUserPlayerData = true;
}

int VersusBattleStatisticsHelper::GetPlayerCount(int type, int playerId, int clubId) const {
    const VersusPlayerStatisticsHelper* table = Find(StatisticsDic, type);
    return table ? table->GetPlayerCount(playerId, clubId) : 0;
}

std::vector<const VersusPlayerStatisticsMin*> VersusBattleStatisticsHelper::GetRank(int type, int maxCount) const {
    const VersusPlayerStatisticsHelper* table = Find(StatisticsDic, type);
    if (!table) return {};
    struct Row {
        const VersusPlayerStatisticsMin* row;
        int second;
    };
    std::vector<Row> rows;
    // The pointers lead into the table's Dic, so the returned list must not be used after Clear.
    // With a SecondType of 0 no table is found and the second count is 0 for everybody.
    for (const auto& [key, row] : table->Dic)
        rows.push_back({&row, GetPlayerCount(table->SecondType, row.Id, row.ClubId)});
    std::ranges::stable_sort(rows, [](const Row& a, const Row& b) {
        // Negated counts put the highest first, while the id sorts upwards. Counts of 5, 5 and 4
        // with second counts of 1, 3 and 9 give the order second, first, third row.
        return std::tuple(-a.row->Count, -a.second, a.row->Id) < std::tuple(-b.row->Count, -b.second, b.row->Id);
    });
    // A negative maxCount must become 0 before the cast, or it would turn into a huge size and
    // return the whole table.
    rows.resize(std::min(rows.size(), static_cast<size_t>(std::max(maxCount, 0))));
    std::vector<const VersusPlayerStatisticsMin*> rank;
    for (const Row& row : rows) rank.push_back(row.row);
    return rank;
}

const VersusPlayerStatisticsMin* VersusBattleStatisticsHelper::GetRankTop(int type) const {
    auto rank = GetRank(type, RowsOfTheTop);
    return rank.size() < 2 ? nullptr : rank.front();
}

int VersusBattleStatisticsHelper::GetMaxGoalPlayerId() const {
    const VersusPlayerStatisticsMin* top = GetRankTop(StatisticsType::Goal);
    return top ? top->Id : 0;
}

const OrderedMap<std::string, VersusPlayerStatisticsMin>* VersusBattleStatisticsHelper::GetGoalList() const {
    const VersusPlayerStatisticsHelper* table = Find(StatisticsDic, StatisticsType::Goal);
    return table ? &table->Dic : nullptr;
}

} // namespace Kickvale
