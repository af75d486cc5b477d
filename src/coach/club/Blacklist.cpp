/*
 * Counts time in whole days since 1970, because the map holds one int for each club: either such a
 * day or the mark Forever.
 */
#include "coach/club/Blacklist.h"

#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"

#include <algorithm>

namespace Kickvale {

namespace {

int DayOf(int64_t time) { return static_cast<int>(time / GameConst::DAY); }

} // namespace

int Blacklist::GetForgetDay() { return DayOf(GameTime::NowTime + WeeksUntilForgotten * GameConst::WEEK); }

void Blacklist::RemoveExpired(Clubs& clubs) {
    for (auto club = clubs.begin(); club != clubs.end();) {
        // Forever is 1, which is less than today's day number, so it must be ruled out before the
        // days are compared. A club goes on its forget day itself.
        bool isOver = club->second != Forever && club->second <= DayOf(GameTime::NowTime);
        club = isOver ? clubs.erase(club) : std::next(club);
    }
}

int64_t Blacklist::GetTotalRefusalEnd(const Clubs& clubs, size_t clubCount) {
    int last = 0;
    for (const auto& [id, until] : clubs) last = std::max(last, until);
    return clubs.size() < clubCount || last == Forever ? 0 : int64_t{last + 1} * GameConst::DAY; // for all time zones
}

} // namespace Kickvale
