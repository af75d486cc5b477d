#include "career/honours/WorldHonorManager.h"

#include "career/honours/PlayerHonors.h"
#include "data/common/GameTime.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

void WorldHonorManager::Load(Career type) {
    _list.clear();
    for (const WorldHonorConfig& row : ConfigList<WorldHonorConfigTable>()) {
        if (row.Type != type || GameTime::NowTime >= row.RewardTime) continue;
        if (auto checker = CreateChecker(row)) _list.push_back(std::move(checker));
    }
}

void WorldHonorManager::CheckAllHonor(int64_t beforeTime, int64_t nowTime) {
    for (const auto& checker : _list) checker->Check(beforeTime, nowTime);
}

std::unique_ptr<HonorCheckerBase> WorldHonorManager::CreateChecker(const WorldHonorConfig& config) {
    switch (config.HonorId) {
    case HonorId::WORLD_PLAYER: return std::make_unique<WorldPlayerChecker>(config);
    case HonorId::EUROPE_MVP: return std::make_unique<EuropeMVPChecker>(config);
    case HonorId::EUROPE_GOLDEN_BOOT_AWARD: return std::make_unique<EuropeGoldenChecker>(config);
    case HonorId::COACH_WORLD_YEAR_MVP: return CreateCoachChecker ? CreateCoachChecker(config) : nullptr;
    default: return nullptr;
    }
}

} // namespace Kickvale
