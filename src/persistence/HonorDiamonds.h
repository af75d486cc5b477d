#pragma once

#include "persistence/DeviceConfig.h"

namespace Kickvale {

// Counts the diamonds that honours gave, by the scene that gave them: on the present day of the year, and in all.
class HonorDiamonds {
public:
    void AddHonorDiamond(int dayOfYear, int scene, int diamond);
    int GetHonorTodayDiamond(int dayOfYear, int scene) const;
    int GetHonorTotalDiamond(int scene) const;

protected:
    explicit HonorDiamonds(DeviceConfig& config) : _config(config) {}

private:
    DeviceConfig& _config;
};

} // namespace Kickvale
