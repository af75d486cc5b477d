/*
 * Keeps a table of counts by type and then by footballer, and ranks it. A type must have its entry
 * before Add can count for it, while the readers take a missing type or footballer as zero or as
 * an empty ranking.
 */
#include "versus/club/VersusStatistics.h"

#include "persistence/records/GameData.h"

#include <algorithm>
#include <tuple>

namespace Kickvale {

using Tavo::Find;

bool VersusCounts::Add(VersusStatistics& counts, int type, int playerId, int count) {
    OrderedMap<int, int>* players = Find(counts, type);
    // Checked before operator[] creates an entry, so a refused count leaves no footballer with
    // zero behind.
    if (count <= 0 || !players) return false;
    (*players)[playerId] += count;
    return true;
}

int VersusCounts::Get(const VersusStatistics& counts, int type, int playerId) {
    const OrderedMap<int, int>* players = Find(counts, type);
    const int* count = players ? Find(*players, playerId) : nullptr;
    return count ? *count : 0;
}

int VersusCounts::GetTotal(const VersusStatistics& counts, int type) {
    int total = 0;
    if (const OrderedMap<int, int>* players = Find(counts, type))
        for (const auto& [playerId, count] : *players) total += count;
    return total;
}

VersusCounts::Rank VersusCounts::GetTop(const VersusStatistics& counts, int type, int count) {
    Rank rank;
    const OrderedMap<int, int>* players = Find(counts, type);
    if (!players) return rank;
    for (const auto& entry : *players) rank.push_back(entry);
    std::reverse(rank.begin(), rank.end()); // among equal appearances the latest comer is first
    // Stable sorting keeps the reversed order for equal appearances, which have no further key.
    std::stable_sort(rank.begin(), rank.end(), [&](const auto& a, const auto& b) {
        if (type == StatisticsType::PlayingCount) return a.second > b.second;
        auto key = [&](const auto& entry) {
            return std::tuple(entry.second, Get(counts, StatisticsType::PlayingCount, entry.first), entry.first);
        };
        return key(a) > key(b);
    });
    // A negative count gives an empty ranking, and 5 asked of 3 entries gives 3.
    rank.resize(std::min(rank.size(), static_cast<size_t>(std::max(count, 0))));
    return rank;
}

} // namespace Kickvale
