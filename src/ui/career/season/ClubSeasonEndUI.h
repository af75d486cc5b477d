#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/ClubSeasonSheet.h"

namespace Kickvale {

// The season of the player's club, or of the national team in a world cup. In either career.
class ClubSeasonEndUI : public QueuePanel<ClubSeasonEndProperties> {
public:
    explicit ClubSeasonEndUI(std::string_view id);

private:
    void OnPropertiesSet() override;

    ClubSeasonSheet _sheet{*this};
};

} // namespace Kickvale
