/*
 * Builds one checker for each honour row that has a rule and whose reward time is still ahead,
 * then passes every clock move to them.
 */
#include "career/honours/WorldHonorManager.h"

#include "data/common/GameTime.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

void WorldHonorManager::LoadConfig(std::span<const HonorRule> rules) {
    _list.clear();
    for (const WorldHonorConfig& row : ConfigList<WorldHonorConfigTable>()) {
        auto rule = std::ranges::find(rules, row.HonorId, &HonorRule::honorId);
        // A row that is due right now gets no checker.
        if (rule != rules.end() && GameTime::NowTime < row.RewardTime) _list.push_back(rule->create(row));
    }
}

void WorldHonorManager::CheckAllHonor(int64_t beforeTime, int64_t nowTime) {
    for (const auto& checker : _list) checker->Check(beforeTime, nowTime);
}

} // namespace Kickvale
