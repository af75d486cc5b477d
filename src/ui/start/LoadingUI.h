#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The gate of the game, also between two careers. When it is first shown it sees to the start-up; then it leads into the
// modes.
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
    void SetWaits(bool waits); // for a service that does not answer
    engine::Routine<> WaitForService();
    void Enter(int mode, int lastPlayed, std::string_view creation);
    static bool Begin(int mode); // says why not

    void OnShowGM();

    View bg{*this, "bg"}, barFrame{*this, "barFrame"}, modes{*this, "modes"}, hotImage{*this, "hotImage"};
    Bar progress{*this, "progress"};
    Button playerBtn{*this, "playerBtn"}, coachBtn{*this, "coachBtn"}, versusBtn{*this, "versusBtn"};
    Button achievementBtn{*this, "achievementBtn"}, settingBtn{*this, "settingBtn"}, recruitBtn{*this, "recruitBtn"},
        ageBtn{*this, "ageBtn"}, gmBtn{*this, "gmBtn"};

    bool _firstShow = true;
    engine::RoutineId _waiting = 0;
    Tween _loadingAnimation;
    int _debugBtnClickCnt = 0;
    double _debugBtnLastClickTime = 0;
};

} // namespace Kickvale
