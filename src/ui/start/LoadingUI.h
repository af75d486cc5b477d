#pragma once

#include "framework/net/ClubKeys.h"
#include "ui/Screens.h"
#include "ui/widgets/HiddenTouches.h"

namespace Kickvale {

// The title screen, also shown between two careers. The first time it runs the start-up. Then the player chooses a
// mode.
class LoadingUI : public Panel<> {
public:
    LoadingUI();

private:
    void OnPropertiesSet() override;

    // The start-up.
    void BeginStart();
    void FillTo(double part, double seconds);
    void OnLoaded(bool hasAccount);
    void AfterLoad(bool hasAccount);
    void LoadCompleted();
    void CheckRecruit();
    void SetBg();
    void ShowLoginButtons(bool ready);
    void NameCareers();

    // The ways to play.
    void OnEnterGame();
    void OnCoachGame();
    void OnVersusGame();
    engine::Routine<> EnterVersus();
    void AskAboutClaim(const Tavo::ClubKeys::Claim& claim);
    void SetWaits(bool waits); // the service does not answer: enters once it does
    engine::Routine<> WaitForService();
    void ShowService();
    void ChangeService();
    void Enter(int mode, int lastPlayed, std::string_view creation);
    static bool Begin(int mode); // false: the mode cannot be opened, and a message says why

    void OnShowGM();

    View bg{*this, "bg"}, barFrame{*this, "barFrame"}, modes{*this, "modes"}, hotImage{*this, "hotImage"},
        uninstallTip{*this, "uninstallTip"};
    Bar progress{*this, "progress"};
    Button playerBtn{*this, "playerBtn"}, coachBtn{*this, "coachBtn"}, versusBtn{*this, "versusBtn"},
        serviceBtn{*this, "serviceBtn"};
    Button achievementBtn{*this, "achievementBtn"}, settingBtn{*this, "settingBtn"}, recruitBtn{*this, "recruitBtn"},
        ageBtn{*this, "ageBtn"}, gmBtn{*this, "gmBtn"};

    bool _firstShow = true;
    engine::RoutineId _waiting = 0;
    Tween _loadingAnimation;
    HiddenTouches _gmTouches;
};

} // namespace Kickvale
