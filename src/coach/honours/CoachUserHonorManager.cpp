/*
 * Tells how often the user has earned an honour, by choosing the career total that fits its
 * ConditionType. Nothing is counted here, so the statistics must be up to date first.
 */
#include "coach/honours/CoachUserHonorManager.h"

#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "data/constants/HonorId.h"

namespace Kickvale {

int CoachUserHonorManager::GetGainCount(const CoachHonorConfig& config) const {
    const CoachUserStatisticsManager& statistics = *CoachUser::Instance().StatisticsManager;
    const CoachUserStatisticsSaveData& life = statistics.PackData();
    switch (config.ConditionType) {
    // League and cup titles share one lookup, since Param says which competition is meant.
    case HonorConditionType::LEAGUE_CHAMPION:
    case HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION: return statistics.GetLeagueChampionCount(config.Param);
    case HonorConditionType::WIN_COUNT: return life.WinCount;
    case HonorConditionType::COACH_MVP: return life.Mvp;
    case HonorConditionType::COACH_MONTH_MVP: return life.MonthMvp;
    case HonorConditionType::COACH_LEAGUE_YEAR_MVP: return life.LeagueMvp;
    case HonorConditionType::COACH_WORLD_YEAR_MVP: return life.WorldYearMvp;
    // A condition without a case here counts as not gained.
    default: return 0;
    }
}

} // namespace Kickvale
