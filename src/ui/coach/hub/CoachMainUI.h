#pragma once

#include "ui/career/hub/CareerHub.h"

namespace Kickvale {

// The main page of the coach's career.
class CoachMainUI : public CareerHub {
public:
    CoachMainUI();

private:
    void OnPropertiesSet() override;
    void SetFormation(); // the coach's best formation and his usual tactic
    void SetNextMatchInfo() override;
    std::vector<float> Abilities() const override;
    void TutorialCheck() override;

    void OnRetire() override;
    void OnReborn() override;

    Image formationIcon{*this, "formationIcon"};
};

} // namespace Kickvale
