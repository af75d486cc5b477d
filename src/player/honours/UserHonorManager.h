#pragma once

#include "data/tables/HonorConfig.h"

#include <vector>

namespace Kickvale {

// The footballer's honours: each follows from one of the counters of his career.
class UserHonorManager {
public:
    const std::vector<HonorConfig>& GetAllHonor() const;
    int GetGainCount(const HonorConfig& config) const;
    bool CheckGain(const HonorConfig& config) const { return GetGainCount(config) >= config.ConditionCount; }
    int GetGainCount() const; // honours that he holds

    // Shows it after the turn.
    void AddHonor(int id);

    // There is something new on the honours' screen.
    bool RedPointNotice = false;
    void ChangeRedPointNotice(bool flag);

    void DevAddHonor(const HonorConfig& config);
};

} // namespace Kickvale
