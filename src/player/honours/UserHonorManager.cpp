/*
 * Tells how often the user has gained an honour, and can add a gain directly. Both methods rely on
 * FindHonorCounter, which leads from a condition type to a member of the statistics; GetGainCount
 * answers the types in its switch first, as some of those are counted per league.
 */
#include "player/honours/UserHonorManager.h"

#include "career/honours/HonorCounter.h"
#include "persistence/RecordManager.h"
#include "player/person/User.h"
#include "player/person/UserStatisticsManager.h"

namespace Kickvale {

namespace {

UserStatisticsManager& Statistics() { return *User::Instance().StatisticsManager; }

} // namespace

int UserHonorManager::GetGainCount(const HonorConfig& config) const {
    switch (config.ConditionType) {
    case HonorConditionType::LEAGUE_MVP: return Statistics().GetLeagueMvpCount(config.Param);
    case HonorConditionType::LEAGUE_CHAMPION:
    case HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION:
    // These three kinds of title share one lookup, and config.Param tells them apart.
    case HonorConditionType::THE_WORLD_CUP: return Statistics().GetLeagueChampionCount(config.Param);
    case HonorConditionType::THE_WORLD_CUP_MVP: return Statistics().PackData().WCLMvp;
    case HonorConditionType::THE_WORLD_CUP_GOLDEN_BOOT: return Statistics().PackData().WCLGoldenBoot;
    }
    auto counter = FindHonorCounter(config.ConditionType);
    // The counter is a pointer to a member; a type that has none counts as 0 gains.
    return counter ? Statistics().PackData().*counter : 0;
}

void UserHonorManager::DevAddHonor(const HonorConfig& config) {
    int type = config.ConditionType;
    if (auto counter = FindHonorCounter(type)) Statistics().Count(counter);
    if (type == HonorConditionType::LEAGUE_MVP) Statistics().Count(&StatisticsSaveData::LeagueMvp);
    if (type == HonorConditionType::LEAGUE_CHAMPION) Statistics().AddChampion(config.Param, 1);
    RecordManager::Instance().SaveRecord();
}

} // namespace Kickvale
