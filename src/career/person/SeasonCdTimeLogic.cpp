/*
 * Looks up how long a career rests after a given season round, and whether that rest can be
 * cleared, in the table of the coach or of the footballer.
 */
#include "career/person/SeasonCdTimeLogic.h"

#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

SeasonCdTimeLogic::Terms SeasonCdTimeLogic::Get(int career, int seasonRoundId) {
    const SeasonCDConfig* row = career == PlayModelType::Coach ? FindConfig<CoachSeasonCDConfigTable>(seasonRoundId)
                                                               : FindConfig<SeasonCDConfigTable>(seasonRoundId);
    // A round without a row rests for 8 hours and cannot be cleared, because canClear keeps its
    // default. In a row, only the value 1 allows it.
    return row ? Terms{row->CD, row->CanClear == 1} : Terms{8 * GameConst::HOUR};
}

int SeasonCdTimeLogic::GetCD(int seasonRoundId) { return Get(PlayModelType::Player, seasonRoundId).seconds; }

int SeasonCdTimeLogic::GetCoachCD(int seasonRoundId) { return Get(PlayModelType::Coach, seasonRoundId).seconds; }

} // namespace Kickvale
