#pragma once

#include "data/constants/Vocabulary.h"
#include "ui/Screens.h"

namespace Kickvale {

// What a button of the panel does, and under which heading it stands.
struct DevCommand {
    std::string_view name;
    std::function<void()> run = {}; // empty: there is nothing to do yet
};
struct DevCommands {
    std::string_view title;
    std::vector<DevCommand> commands;
    int career = 0; // the PlayModelType that they work in; 0: any
};

class DevButton : public Layout {
public:
    static constexpr std::string_view File = "DevButton";
    using Layout::Layout;

    void Show(const DevCommand& command, int index);
    void SetWorks(bool works) { btn.SetInteractable(works); }

private:
    Button btn{*this, "btn"};
};

class DevGroup : public Layout {
public:
    static constexpr std::string_view File = "DevGroup";
    using Layout::Layout;

    void Show(const DevCommands& group, int index);

private:
    Text titleText{*this, "titleText"};
    Several<DevButton> buttons{*this, "buttons"};
};

// Cheats on the career that is open, and tests of what the platform does. Most buttons take what stands in the field.
class DevUI : public Panel<> {
public:
    DevUI();

private:
    void OnPropertiesSet() override { groups.SetData(_commands); }

    // The field. What is no number counts as the usual amount.
    int GetInputInt() const;
    float GetInputFloat() const;
    std::string GetInputString() const { return InputText.GetText(); }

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

    static void OnSuccess();
    void Finish(); // success, and back to the game

    InputField InputText{*this, "inputText"};
    Several<DevGroup> groups{*this, "groups"};
    std::vector<DevCommands> _commands;
    int contractId = 9865481; // of the last club change
    int64_t opt_time = 0;     // of the last notification
};

} // namespace Kickvale
