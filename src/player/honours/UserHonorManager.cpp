#include "player/honours/UserHonorManager.h"

#include "data/constants/HonorId.h"
#include "persistence/RecordManager.h"
#include "player/person/User.h"
#include "player/person/UserStatisticsManager.h"

#include <algorithm>

namespace Kickvale {

namespace {

UserStatisticsManager& Statistics() { return *User::Instance().StatisticsManager; }

// A condition that asks for nothing but a counter of the career's statistics.
struct Counter {
    int conditionType;
    int StatisticsSaveData::*count;
};

constexpr Counter counters[] = {
    {HonorConditionType::MVP, &StatisticsSaveData::Mvp},
    {HonorConditionType::GOLDEN_BOOT_AWARD, &StatisticsSaveData::GoldenBootAward},
    {HonorConditionType::BEST_TEAM, &StatisticsSaveData::BestTeam},
    {HonorConditionType::WIN_COUNT, &StatisticsSaveData::WinCount},
    {HonorConditionType::GOAL_COUNT, &StatisticsSaveData::TotalGoal},
    {HonorConditionType::EUROPE_MVP, &StatisticsSaveData::EuropeMvp},
    {HonorConditionType::EUROPE_GOLDEN_BOOT_AWARD, &StatisticsSaveData::EuropeGoldenBoot},
    {HonorConditionType::WORLD_PLAYER, &StatisticsSaveData::WorldPlayer},
    {HonorConditionType::THE_WORLD_CUP_MVP, &StatisticsSaveData::WCLMvp},
    {HonorConditionType::THE_WORLD_CUP_GOLDEN_BOOT, &StatisticsSaveData::WCLGoldenBoot},
};

const Counter* FindCounter(int conditionType) {
    auto found = std::ranges::find(counters, conditionType, &Counter::conditionType);
    return found == std::end(counters) ? nullptr : found;
}

} // namespace

int UserHonorManager::GetGainCount(const HonorConfig& config) const {
    switch (config.ConditionType) {
    case HonorConditionType::LEAGUE_MVP: return Statistics().GetLeagueMvpCount(config.Param);
    case HonorConditionType::LEAGUE_CHAMPION:
    case HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION:
    case HonorConditionType::THE_WORLD_CUP: return Statistics().GetLeagueChampionCount(config.Param);
    }
    const Counter* counter = FindCounter(config.ConditionType);
    return counter ? Statistics().PackData().*counter->count : 0;
}

void UserHonorManager::DevAddHonor(const HonorConfig& config) {
    int type = config.ConditionType;
    const Counter* counter = type <= HonorConditionType::WORLD_PLAYER ? FindCounter(type) : nullptr; // no world cups
    if (counter) Statistics().Count(counter->count);
    if (type == HonorConditionType::LEAGUE_MVP) Statistics().Count(&StatisticsSaveData::LeagueMvp);
    if (type == HonorConditionType::LEAGUE_CHAMPION) Statistics().AddChampion(config.Param, 1);
    RecordManager::Instance().SaveRecord();
}

} // namespace Kickvale
