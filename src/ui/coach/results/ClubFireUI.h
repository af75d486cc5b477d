#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Tells the coach that his club has dismissed him, and why.
class ClubFireUI : public QueuePanel<ClubFireProperties> {
private:
    void OnPropertiesSet() override;

    Text reasonText{*this, "reasonText"}, damagesText{*this, "damagesText"};
};

} // namespace Kickvale
