#pragma once

#include "career/results/ResultReports.h"
#include "data/constants/EventConfig.h"
#include "data/tables/ConfigManger.h"
#include "framework/EventManager.h"

#include <algorithm>

namespace Kickvale {

// The honours of a career. They are not saved, but computed from the career's counters.
template <class Table>
class HonorManager {
public:
    using Honor = typename Table::Row;
    virtual ~HonorManager() = default;

    const std::vector<Honor>& GetAllHonor() const { return ConfigList<Table>(); }
    virtual int GetGainCount(const Honor& config) const = 0;
    bool CheckGain(const Honor& config) const { return GetGainCount(config) >= config.ConditionCount; }
    int GetGainCount() const { // honours that the user has
        return static_cast<int>(
            std::ranges::count_if(GetAllHonor(), [&](const Honor& honor) { return CheckGain(honor); }));
    }

    // Shows it after the turn. Call this before the honour is counted, because a held button stops only at new ones.
    void AddHonor(int id) {
        const Honor* honour = FindConfig<Table>(id);
        ChangeRedPointNotice(true);
        ResultReports::Instance().AddHonorUI(id, honour && !CheckGain(*honour));
    }

    // There is something new on the honours' screen.
    bool RedPointNotice = false;
    void ChangeRedPointNotice(bool flag) {
        if (std::exchange(RedPointNotice, flag) != flag) Tavo::EventManager::Dispatch(EventConfig::MainUIRedPoint);
    }
};

} // namespace Kickvale
