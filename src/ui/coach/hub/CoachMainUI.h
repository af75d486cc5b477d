#pragma once

#include "ui/career/hub/CareerHub.h"

namespace Kickvale {

// The home of the coach's career.
class CoachMainUI : public CareerHub {
public:
    CoachMainUI();

private:
    void OnPropertiesSet() override;
    void SetFormation(); // that he knows best, and the tactic that he likes
    void SetTiredness();
    void SetNextMatchInfo() override;
    bool IsTimeToRetire() const override;
    std::vector<float> Abilities() const override;
    void TutorialCheck() override;

    void OnRetire() override;
    void OnReborn() override;

    Image formationIcon{*this, "formationIcon"};
};

} // namespace Kickvale
