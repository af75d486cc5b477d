/*
 * Ties the shared honour bookkeeping to the footballer; the using line keeps base overloads that
 * the override would hide.
 */
#pragma once

#include "career/honours/HonorManager.h"
#include "data/tables/HonorConfig.h"

namespace Kickvale {

// The footballer's honours.
class UserHonorManager : public HonorManager<HonorConfigTable> {
public:
    using HonorManager::GetGainCount;
    int GetGainCount(const HonorConfig& config) const override;

    void DevAddHonor(const HonorConfig& config);
};

} // namespace Kickvale
