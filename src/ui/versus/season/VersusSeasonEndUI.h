#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/ClubSeasonSheet.h"
#include "ui/widgets/LeagueSeasonSheet.h"

namespace Kickvale {

// Three screens at a season's end: the club's rank and prizes, how the club has played, and who has won what.

class VersusSeasonEndUI : public QueuePanel<> {
private:
    void OnPropertiesSet() override;

    Image clubIcon{*this, "clubIcon"};
    Text moneyText{*this, "moneyText"}, coinText{*this, "coinText"};
};

class VersusClubSeasonEndUI : public QueuePanel<> {
public:
    VersusClubSeasonEndUI();

private:
    void OnPropertiesSet() override;

    ClubSeasonSheet _sheet{*this};
};

class VersusLeagueSeasonEndUI : public QueuePanel<> {
public:
    VersusLeagueSeasonEndUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { _sheet.Celebrate(); }

    LeagueSeasonSheet _sheet{*this};
};

} // namespace Kickvale
