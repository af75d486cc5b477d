#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/LeagueSeasonSheet.h"

namespace Kickvale {

// How a competition has ended: its champion, and the best footballers and coach of the season.
class LeagueSeasonEndUI : public QueuePanel<LeagueSeasonEndProperties> {
public:
    explicit LeagueSeasonEndUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void OnShown() override;

    LeagueSeasonSheet _sheet{*this};
};

} // namespace Kickvale
