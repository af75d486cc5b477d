/*
 * Looks up the rest after a season round, with one table for footballers and another for coaches.
 */
#include "career/player/SeasonCdTimeLogic.h"

#include "data/constants/GameConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

namespace {

// The table is the only difference between the two lookups; a round without a row rests for 8
// hours.
template <class Table>
int Find(int seasonRoundId) {
    const auto* row = FindConfig<Table>(seasonRoundId);
    return row ? row->CD : 8 * GameConst::HOUR;
}

} // namespace

int SeasonCdTimeLogic::GetCD(int seasonRoundId) { return Find<SeasonCDConfigTable>(seasonRoundId); }

int SeasonCdTimeLogic::GetCoachCD(int seasonRoundId) { return Find<CoachSeasonCDConfigTable>(seasonRoundId); }

} // namespace Kickvale
