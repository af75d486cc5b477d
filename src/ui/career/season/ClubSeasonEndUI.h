#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/ClubSeasonSheet.h"

namespace Kickvale {

// What the season was for the user's club, or for his country in a world cup. In whichever career is played.
class ClubSeasonEndUI : public QueuePanel<ClubSeasonEndProperties> {
public:
    explicit ClubSeasonEndUI(std::string_view id);

private:
    void OnPropertiesSet() override;

    ClubSeasonSheet _sheet{*this};
};

} // namespace Kickvale
