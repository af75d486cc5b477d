#pragma once

#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "ui/Screens.h"

namespace Kickvale {

// The guide. It says a few words at a time, then points at the one thing to press. A press while something still moves
// shows its end.
class TutorialUI : public Panel<TutorialProperties> {
public:
    TutorialUI();

private:
    // What the guide says, step by step, and what follows. Statistics use the names to show how far players come.
    struct Script {
        TutorialId id;
        std::string_view name, description;
        std::vector<std::vector<LangID>> steps;
        void (TutorialUI::*then)() = nullptr;
    };
    static const std::vector<Script> scripts;

    void OnPropertiesSet() override;
    void OnUpdate() override;
    void OnHide() override;

    // Each touch leads one step on.
    void StartTutorial();
    void OnClick();
    void Say(const std::vector<LangID>& texts);
    Motion Type(const std::vector<LangID>& texts);
    void End(const Script& script);
    static void Save(TutorialId id);
    void PointAt(const Button& target, const View& part, const View& arrow);

    // Skips the guide, for players who know the game. What the talk would have led to, like a first club, still
    // happens.
    void LeaveGuide();

    // Steps in which the player presses something.
    void ShowNextBtn();
    void ShowTrain();
    void OnNext();
    void OnTrainUIOpen();

    // What follows a talk.
    void NextTalk();
    void GiveFirstClub();
    void PointAtWhatFollows();
    void OfferTraining();
    void BringFirstOffers(); // to a new coach

    // The versus mode: enrolling for the first league, and a look at the market.
    void ShowVersusEnroll();
    void OnVersusEnroll();
    void OnVersusFriends();
    void OnVersusEnrollResult(bool isEnrolled);
    void ShowVersusMarket();
    void CloseForNews(std::string_view screen);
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
    std::string _words; // of the present talk
    View _target;       // the only thing that can be pressed now; none during a talk
    View _below;        // the part of the hub that he talks about, or that `_target` covers
    Tween _scene, _hint, _bob;
};

} // namespace Kickvale
