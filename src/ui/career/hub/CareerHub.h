#pragma once

#include "career/tutorial/TutorialManager.h"
#include "ui/career/hub/PersonalMessageOSA.h"
#include "ui/career/hub/TurnCard.h"
#include "ui/widgets/CrownTrigger.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/TrottingHorseLamp.h"

namespace Kickvale {

struct BattleMiniData;

// The main page of a career: who is played, their stamina and abilities, what comes next, and the inbox. The largest
// button begins the next turn. Each career's own hub adds what only that career has.
class CareerHub : public Panel<> {
protected:
    explicit CareerHub(std::string_view id);

    void OnPropertiesSet() override;
    void OnUpdate() override;
    void OnHidden() override;

    // What it shows.
    virtual void SetUser();
    virtual void SetDate(); // and everything else that a day changes
    void SetMoney();
    void SetDiamonds();
    void SetClub();
    void SetHPProgress();
    void SetNews();
    void SetMessages();
    static bool IsMailSeen(); // new letters wait for it
    virtual void SetNextMatchInfo();
    virtual void ShowWeek(const BattleMiniData* match); // the coming match, or a week without one
    static bool HasPlayedLastMatch();                   // of the career
    bool IsBusy() const;                                // a turn is running: the hub shows its results only afterwards
    virtual std::vector<float> Abilities() const = 0;   // 0 to 1, in the order of the radar's axes

    // The guide.
    virtual void TutorialCheck() = 0; // opens the first step that is not finished
    static void OpenTutorial(TutorialId id);
    void ShowTutorialArrow();

    // What its buttons do.
    virtual bool MayPlayOn() const { return true; } // if not, tells the player why
    virtual void OnMatch() {}                       // a turn with a match has begun
    virtual void AfterResults() {}                  // the player has seen what the last turn has brought
    virtual void OnRetire() = 0;
    virtual void OnReborn() = 0;
    static void Open(std::string_view screen) { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); }

    PropertyGraph polygon{*this, "polygon"};
    Text roleText{*this, "roleText"};
    TurnCard turn{*this, "turn"};
    Button powerBtn{*this, "powerBtn"};
    Tween _flash;
    int64_t _givenUp = 0;  // the end of the contract that the player lets run out
    int64_t _turnTime = 0; // when the last turn began, by the career's calendar

private:
    bool BeginTurn(std::string_view cue, const Button& button);
    bool HasNewQuestion() const;
    bool AsksAboutContract();
    void MaskFlash();
    void CrownReveal();

    Image portrait{*this, "portrait"}, clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, ageText{*this, "ageText"}, clubText{*this, "clubText"};
    Text dateText{*this, "dateText"}, internationalCoinText{*this, "internationalCoinText"},
        diamondText{*this, "diamondText"};
    View diamondObject{*this, "diamondText/symbol"};
    Bar progress{*this, "stamina"};
    Text powerText{*this, "stamina"};
    Text worldMessageText{*this, "worldMessageText"};
    TrottingHorseLamp _news{{*this, "newsWindow"}, worldMessageText};
    PersonalMessageOSA feed{*this, "feed"};
    View emptyText{*this, "emptyText"};
    CrownTrigger _crown{{turn.crown, turn.bubble, {*this, "spotlight"}}};
    View arrow{*this, "arrow"}, mask{*this, "mask"};
    Button shopBtn{*this, "shopBtn"}, achievementBtn{*this, "achievementBtn"}, setBtn{*this, "setBtn"},
        devBtn{*this, "devBtn"};
    Tween arrowTween;
};

} // namespace Kickvale
