#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeaguePages.h"

namespace Kickvale {

// How the user's league stands, while it is played.
class VersusLeagueRankUI : public Panel<> {
public:
    VersusLeagueRankUI();

private:
    void OnPropertiesSet() override;
    void ShowRank();

    LeaguePages _pages{*this};
};

} // namespace Kickvale
