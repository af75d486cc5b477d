#pragma once

#include "data/constants/HonorId.h"
#include "persistence/records/StatisticsSaveData.h"

namespace Kickvale {

// The counter of a footballer's career that a HonorConditionType asks for. Null for titles, the best footballer of a
// season and the world cup.
inline int StatisticsSaveData::*FindHonorCounter(int conditionType) {
    switch (conditionType) {
    case HonorConditionType::MVP: return &StatisticsSaveData::Mvp;
    case HonorConditionType::GOLDEN_BOOT_AWARD: return &StatisticsSaveData::GoldenBootAward;
    case HonorConditionType::BEST_TEAM: return &StatisticsSaveData::BestTeam;
    case HonorConditionType::WIN_COUNT: return &StatisticsSaveData::WinCount;
    case HonorConditionType::GOAL_COUNT: return &StatisticsSaveData::TotalGoal;
    case HonorConditionType::EUROPE_MVP: return &StatisticsSaveData::EuropeMvp;
    case HonorConditionType::EUROPE_GOLDEN_BOOT_AWARD: return &StatisticsSaveData::EuropeGoldenBoot;
    case HonorConditionType::WORLD_PLAYER: return &StatisticsSaveData::WorldPlayer;
    default: return nullptr;
    }
}

} // namespace Kickvale
