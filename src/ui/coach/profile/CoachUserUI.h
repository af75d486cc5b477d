#pragma once

#include "ui/widgets/AbilityRows.h"
#include "ui/widgets/CareerDesk.h"
#include "ui/widgets/TrainerSlot.h"

namespace Kickvale {

// The coach's profile: his club and his money, what he can do, and who teaches him.
class CoachUserUI : public Panel<> {
public:
    CoachUserUI();

private:
    void OnPropertiesSet() override;
    void ShowDesk();

    CareerDesk desk{*this, "desk"};
    Several<AbilityItem> content{*this, "content"};
    TrainerSlot powerTrainer{*this, "powerTrainer", PTType::POWER},
        tacticsTrainer{*this, "tacticsTrainer", PTType::SKILL};
};

} // namespace Kickvale
