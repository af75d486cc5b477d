#pragma once

#include "data/constants/Vocabulary.h"
#include "ui/makers/DevPanel.h"

namespace Kickvale {

// Cheats on the career that is open, and tests of what the platform does. Most buttons take what stands in the field.
class DevUI : public DevPanel {
public:
    DevUI();

private:
    // The field. What is no number counts as the usual amount.
    int GetInputInt() const;
    float GetInputFloat() const;

    // Whoever is played.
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

    // One of both.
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
