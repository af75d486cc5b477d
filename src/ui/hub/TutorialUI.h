#pragma once

#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "ui/Screens.h"

namespace Kickvale {

// The guide. It says a little at a time and then points at the one thing to press. A press while something still moves
// shows its end.
class TutorialUI : public Panel<TutorialProperties> {
public:
    TutorialUI();

private:
    // What is said, step by step, and what follows. The names are those by which the makers count how far players come.
    struct Script {
        TutorialId id;
        std::string_view name, description;
        std::vector<std::vector<LangID>> steps;
        void (TutorialUI::*then)() = nullptr;
    };
    static const std::vector<Script> scripts;
    static std::vector<std::vector<LangID>> StepsOf(const Script& script);
    static bool IsForHeir(const Script& script); // he is greeted as one

    void OnPropertiesSet() override;
    void OnHide() override;

    // One step a touch.
    void StartTutorial();
    void OnClick();
    void Say(const std::vector<LangID>& texts);
    void End(const Script& script);
    static void Save(TutorialId id);
    void PointAt(const Button& target, const View& part, const View& arrow);

    // For those who know the game, heirs among them: he gets what the talk leads to, and nobody explains the rest.
    void LeaveGuide();

    // The steps that let him press something.
    void ShowNextBtn();
    void ShowTrain();
    void OnNext();
    void OnTrainUIOpen();

    // What follows when all is said.
    void GoOn(); // with the next step
    void GiveFirstClub();
    void PointAtWhatFollows();
    void OfferTraining();
    void CallClubs(); // for a new coach

    // The versus mode: into the first league, and to the market.
    void ShowVersusEnroll();
    void OnVersusEnroll();
    void OnVersusFriends();
    void OnVersusEnrollResult(bool isEnrolled);
    void ShowVersusMarket();
    void GiveWayTo(std::string_view screen);
    void EndVersusTutorial(bool opensMarket);

    View background{*this, "background"}, normalGo{*this, "normalGo"}, blueTextBack{*this, "blueTextBack"},
        continueText{*this, "continueText"}, messageArrow{*this, "messageArrow"};
    Text tutorialText{*this, "tutorialText"};
    View nextBtnGo{*this, "nextBtnGo"}, desImage{*this, "desImage"}, nextBtnArrow{*this, "nextBtnArrow"},
        dateRT{*this, "dateRT"};
    Text dateText{*this, "dateText"};
    View trainGo{*this, "trainGo"}, trainTextGo{*this, "trainTextGo"}, trainRoutineTextGo{*this, "trainRoutineTextGo"},
        trainArrow{*this, "trainArrow"};
    View versusEnrollPanel{*this, "versusEnrollPanel"}, versusEnrollArrow{*this, "versusEnrollArrow"},
        versusMarketPanel{*this, "versusMarketPanel"}, versusMarketArrow{*this, "versusMarketArrow"};
    Button versusEnrollBtn{*this, "versusEnrollBtn"}, versusFriendsBtn{*this, "versusFriendsBtn"},
        versusMarketBtn{*this, "versusMarketBtn"};
    Button btn{*this, "btn"}, leaveBtn{*this, "leaveBtn"}, nextBtn{*this, "nextBtn"}, trainBtn{*this, "trainBtn"};

    int index = 1;
    double lastClickTimeSec = 0;
    View _target; // the only thing that can be pressed now; none while he is told something
    Tween _scene, _hint, _bob;
};

} // namespace Kickvale
