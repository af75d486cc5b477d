#pragma once

#include "ui/career/hub/PersonalMessageOSA.h"
#include "ui/career/hub/TurnCard.h"
#include "ui/widgets/CrownTrigger.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/TrottingHorseLamp.h"

namespace Kickvale {

// The home of the footballer's career. At a glance it says how he is, what comes next and what wants him, and its largest
// button plays on.
class MainUI : public Panel<> {
public:
    MainUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override;

    // What it shows.
    void SetUser();
    void SetDate(); // and all that a day changes
    void SetMoney();
    void SetDiamonds();
    void SetClub();
    void SetHPProgress();
    void SetInjury();
    void RefreshPolygon();
    void SetNews();
    void SetMessages();
    void SetNextMatchInfo();

    // The guide, and what a new day at the hub begins with.
    void TutorialCheck();
    void ShowTutorialArrow();
    void MaskFlash();
    void CrownReveal();

    // What its buttons do.
    void OnPlayNextMatch();
    void OnPlayNextWeek();
    bool BeginTurn(std::string_view cue);
    void OnRetire();
    void OnReborn();

    Image portrait{*this, "portrait"}, clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, roleText{*this, "roleText"}, ageText{*this, "ageText"},
        clubText{*this, "clubText"};
    Text dateText{*this, "dateText"}, internationalCoinText{*this, "internationalCoinText"},
        diamondText{*this, "diamondText"};
    View diamondObject{*this, "diamondText/symbol"};
    Bar progress{*this, "stamina"};
    Text powerText{*this, "stamina"}, injuryText{*this, "injuryText"}, matchText{*this, "matchText"};
    PropertyGraph polygon{*this, "polygon"};
    Text worldMessageText{*this, "worldMessageText"};
    TrottingHorseLamp _news{{*this, "newsWindow"}, worldMessageText};
    PersonalMessageOSA feed{*this, "feed"};
    View emptyText{*this, "emptyText"};
    TurnCard turn{*this, "turn"};
    CrownTrigger _crown{{turn.crown, turn.bubble, {*this, "spotlight"}}};
    View arrow{*this, "arrow"}, mask{*this, "mask"};
    Button powerBtn{*this, "powerBtn"}, treatBtn{*this, "treatBtn"}, shopBtn{*this, "shopBtn"},
        advocateBtn{*this, "advocateBtn"}, achievementBtn{*this, "achievementBtn"}, wclRankBtn{*this, "wclRankBtn"},
        setBtn{*this, "setBtn"}, devBtn{*this, "devBtn"};

    Tween arrowTween, _flash;
};

} // namespace Kickvale
