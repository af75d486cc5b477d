#pragma once

#include "career/honours/WorldHonorManager.h"
#include "persistence/records/BattleStatistics.h"

#include <vector>

namespace Kickvale {

// The world's honours for footballers.
class PlayerHonors {
public:
    static std::span<const HonorRule> Rules();
};

// The footballer of the year. Titles and awards of the year before raise the user's chance.
class WorldPlayerChecker : public HonorCheckerBase {
public:
    using HonorCheckerBase::HonorCheckerBase;

protected:
    bool IsUserIn() override;
    bool IsUserGetReward() override;
    void DoUserGetHonor() override;
    void DoNotice() override;
};

// The best footballer of the great leagues.
class EuropeMVPChecker : public HonorCheckerBase {
public:
    using HonorCheckerBase::HonorCheckerBase;

protected:
    bool IsUserIn() override;
    bool IsUserGetReward() override;
    void DoUserGetHonor() override;
};

// The most goals in the great leagues and the continental cup together. Only the goals decide; nothing is drawn.
class EuropeGoldenChecker : public HonorCheckerBase {
public:
    using HonorCheckerBase::HonorCheckerBase;

protected:
    bool IsUserIn() override;
    bool IsUserGetReward() override;
    void DoUserGetHonor() override;
    void DoNotice() override;
    void DoReward() override;

private:
    void MakeRuweiPlayerList(); // the shortlist

    std::vector<PlayerStatisticsMin> _shortlist;
};

} // namespace Kickvale
