#pragma once

#include "ui/career/hub/CareerHub.h"

namespace Kickvale {

// The main page of the footballer's career.
class MainUI : public CareerHub {
public:
    MainUI();

private:
    void SetUser() override;
    void SetDate() override;
    void SetInjury();
    void SetNextMatchInfo() override;
    void SetFitness(); // what is shown while he is neither injured nor banned
    void SetBan();
    void ShowWeek(const BattleMiniData* match) override;
    std::vector<float> Abilities() const override;
    void TutorialCheck() override;

    bool MayPlayOn() const override;
    void OnMatch() override;
    void AfterResults() override;
    void OnRetire() override;
    void OnReborn() override;

    Text injuryText{*this, "injuryText"}, matchText{*this, "matchText"};
    Button treatBtn{*this, "treatBtn"}, advocateBtn{*this, "advocateBtn"}, wclRankBtn{*this, "wclRankBtn"};
    bool _isGuideWaiting = false; // until the player has seen the results of the last turn
};

} // namespace Kickvale
