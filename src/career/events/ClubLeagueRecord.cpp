/*
 * Keeps one entry for each club that has moved, and drops it when a later move brings the club
 * back to its table league.
 */
#include "career/events/ClubLeagueRecord.h"

#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

void ClubLeagueRecord::Add(int clubId, int leagueId) {
    auto [entry, isNew] = _leagues.try_emplace(clubId, leagueId);
    // A club without an entry still stands in its table league, so its first move needs no look at
    // the table.
    if (isNew) return;
    const ClubConfig* club = FindConfig<ClubConfigTable>(clubId);
    if (club && club->league == leagueId) _leagues.erase(entry);
    else entry.value() = leagueId;
}

} // namespace Kickvale
