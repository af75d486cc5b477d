/*
 * Turns the candidates of a world honour into a weighted draw and writes an achievement's target
 * into its description as money.
 */
#include "data/tables/HonorConfig.h"

#include "data/common/StringUtil.h"

namespace Kickvale {

XShakeBucket<int> WorldHonorConfig::GetRander() const {
    XShakeBucket<int> rander;
    for (auto [footballer, weight] : Candidates) rander.AddItem(weight, footballer);
    return rander;
}

std::string AchievementConfig::Des() const { return Fill(des(), "{target}", StringUtil::MoneyToString(target)); }

} // namespace Kickvale
