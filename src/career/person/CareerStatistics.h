#pragma once

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "framework/OrderedMap.h"

namespace Kickvale {

// Titles and awards by league, and the abilities at the start of the year. Both careers count them, each in its own
// record.
template <class Saved>
class CareerStatistics : protected Saved {
public:
    using Record = Saved;
    const Record& PackData() const { return *this; }

    // A league id of 0 asks for all leagues.
    void AddChampion(int lid, int count) { this->LeagueChampion[lid] += count; }
    void AddLeagueMvp(int lid) {
        ++this->LeagueMvp;
        ++this->LeagueMvpDic[lid];
    }
    int GetLeagueMvpCount(int lid) const { return lid == 0 ? this->LeagueMvp : CountOf(this->LeagueMvpDic, lid); }
    int GetLeagueChampionCount(int lid) const {
        return lid == 0 ? GetTotalChampionCount() : CountOf(this->LeagueChampion, lid);
    }
    int GetTotalChampionCount() const {
        int total = 0;
        for (const auto& [lid, count] : this->LeagueChampion) total += count;
        return total;
    }

    // True until something is written down this year.
    bool CheckClearSeason() const {
        return TimeStamp::GetDateTime(this->NewYearLogData.CTime).year != GameTime::GetYearInt();
    }

private:
    static int CountOf(const auto& counts, int lid) {
        const int* count = Tavo::Find(counts, lid);
        return count ? *count : 0;
    }
};

} // namespace Kickvale
