#pragma once

#include "career/results/ResultQueue.h"
#include "coach/results/CoachScreenProperties.h"
#include "data/constants/ScreenIds.h"

namespace Kickvale {

// The screens that follow a turn of the coach's career. What both careers report goes to ResultReports; what needs a
// screen of the coach's own is reported here.
class CoachBattleResultUIManager : public Tavo::Singleton<CoachBattleResultUIManager>, public ResultQueue {
public:
    CoachBattleResultUIManager() : ResultQueue(ScreenIds::CoachPropertyUI) {}

    void AddUserSeasonEnd(int type, int seasonId, int beginYear);
    void AddSeasonEnd(int leagueId, int clubId); // clubId 0: none of the user's
    void AddSalaryAdjustment(const CoachSalaryAdjustmentProperties& properties);
    void AddFireUI(int reason, int64_t damages);
    void AddLostJob();

    // Makes the queue and opens its first screen.
    void ShowBattleEndUI();

protected:
    void AddBattle() override;
    bool IsComplete() const override;
};

} // namespace Kickvale
