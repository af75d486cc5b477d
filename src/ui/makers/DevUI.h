#pragma once

#include "data/constants/Vocabulary.h"
#include "ui/makers/DevPanel.h"

namespace Kickvale {

// Cheats for the open career, and tests of the platform's services. Most buttons use the number in the field.
class DevUI : public DevPanel {
public:
    DevUI();

private:
    // The number in the field, or the usual amount.
    int GetInputInt() const;
    float GetInputFloat() const;

    // In both careers.
    void OnDevHp();
    void OnDevMoney();
    void OnDevGoodFeeling();
    void OnSalary();
    void OnAbilityUp();
    void OnClearSeasonEndCD();
    void OnDevTimeChange();
    void OnQuickBattle();
    void OnKaigua();
    void OnDraw();
    void OnChangeClub();
    void OnDevClearClub();

    // In only one career.
    void OnDevFans();
    void OnHurt();
    void OnFinishCurSkill();
    void OnClubTarget();
    void OnAddClubAsset();

    // Screens.
    void OnDevHonor();
    void OnHonorNotice();
    void OnAddAddDiamonds();

    // The device and the platform.
    void SendNotification(int seconds);
    void OnClearNotification();
    bool IsTooSoon();
    void OnSetTestAchievementProgress();
    void OnSetTestLeaderboardScore();

    int contractId = 9865481; // of the last club change
    int64_t opt_time = 0;     // of the last notification
};

} // namespace Kickvale
