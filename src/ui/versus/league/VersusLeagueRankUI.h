#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeaguePages.h"

namespace Kickvale {

// The table and the rankings of the player's league.
class VersusLeagueRankUI : public Panel<> {
public:
    VersusLeagueRankUI();

private:
    void OnPropertiesSet() override;
    void ShowRank(LeaguePages::Place place = LeaguePages::Place::Start);

    LeaguePages _pages{*this};
};

} // namespace Kickvale
