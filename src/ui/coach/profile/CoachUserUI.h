#pragma once

#include "ui/career/profile/ProfilePage.h"
#include "ui/widgets/TrainerSlot.h"

namespace Kickvale {

// The coach's profile, with those who teach him.
class CoachUserUI : public ProfilePage {
public:
    CoachUserUI();

private:
    void OnPropertiesSet() override;
    Earnings GetEarnings() const override;

    TrainerSlot powerTrainer{*this, "powerTrainer", PTType::POWER},
        tacticsTrainer{*this, "tacticsTrainer", PTType::SKILL};
};

} // namespace Kickvale
