/*
 * Ties the shared honour manager to the coach's honour table and supplies the count for each
 * honour.
 */
#pragma once

#include "career/honours/HonorManager.h"
#include "data/tables/HonorConfig.h"

namespace Kickvale {

// The coach's honours.
class CoachUserHonorManager : public HonorManager<CoachHonorConfigTable> {
public:
    using HonorManager::GetGainCount;
    int GetGainCount(const CoachHonorConfig& config) const override;
};

} // namespace Kickvale
