#pragma once

#include "career/honours/WorldHonorManager.h"

#include <vector>

namespace Kickvale {

// The world's coach of the year: one of the best coaches of the five great leagues.
class CoachWorldYearMvpChecker : public HonorCheckerBase {
public:
    using HonorCheckerBase::HonorCheckerBase;

    static std::span<const HonorRule> Rules(); // the world's honours for coaches

protected:
    bool IsUserIn() override;
    bool IsUserGetReward() override;
    void DoUserGetHonor() override;
    void DoNotice() override;
    void DoReward() override;

private:
    void MakeRuweiCoachList(bool userIn); // the shortlist; without the user his run of years on it ends

    std::vector<int> _list; // the shortlist, with the user first
};

} // namespace Kickvale
