/*
 * Adds each gain to two sums per scene, of which the daily ones count only for the day stored
 * beside them.
 */
#include "persistence/HonorDiamonds.h"

namespace Kickvale {

void HonorDiamonds::AddHonorDiamond(int dayOfYear, int scene, int diamond) {
    SaveConfig& config = _config.EditConfig();
    // With day 41 stored, a gain on day 42 stores 42 and empties the daily sums before it is
    // added.
    if (std::exchange(config.DayOfYear, dayOfYear) != dayOfYear) config.TodayDiamondDic.clear();
    config.TodayDiamondDic[scene] += diamond;
    config.TotoalDiamondDic[scene] += diamond;
    _config.SaveConfig();
}

int HonorDiamonds::GetHonorTodayDiamond(int dayOfYear, int scene) const {
    const SaveConfig& config = _config.Config();
    // Reading clears nothing: sums of another day just count as 0.
    const int* diamonds = dayOfYear == config.DayOfYear ? Tavo::Find(config.TodayDiamondDic, scene) : nullptr;
    return diamonds ? *diamonds : 0;
}

int HonorDiamonds::GetHonorTotalDiamond(int scene) const {
    const int* diamonds = Tavo::Find(_config.Config().TotoalDiamondDic, scene);
    return diamonds ? *diamonds : 0;
}

} // namespace Kickvale
