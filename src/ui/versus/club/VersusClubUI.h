#pragma once

#include "ui/Screens.h"
#include "ui/versus/club/TopManItem.h"
#include "ui/versus/league/VersusMatchRow.h"
#include "ui/widgets/HonorRowItem.h"

namespace Kickvale {

struct VersusClub;
struct VersusSeason;

// The page of the player's club: one of its seasons, and all that it has won. Arrows lead to the other seasons.
class VersusClubUI : public Panel<> {
public:
    VersusClubUI();

private:
    void OnPropertiesSet() override;

    void ShowClubInfo();
    void ShowTopInfo(const VersusSeason* season);
    void ShowStatistics(const VersusSeason* season);
    void ShowPlayerStatistics(const VersusClub& club);
    void ShowFixtures(const VersusSeason* season);
    void UpdateHonors();

    // Shows the season of this league; Load fetches it first when it is not on this device.
    void ShowSeason(int leagueId);
    engine::Routine<> Load(int leagueId);
    int CurSeason = 0;     // its league id; 0 before the first season
    int _listedSeason = 0; // whose matches the list has
    bool _isLoading = false;

    ToggleGroup tabs{*this, "tabs"};
    View honorTab{*this, "honorTab"};
    Image clubIcon{*this, "clubIcon"}, formationIcon{*this, "formationIcon"};
    Text clubName{*this, "clubName"}, clubValue{*this, "clubValue"}, rankText{*this, "rankText"},
        winDrawLost{*this, "winDrawLost"}, tacticName{*this, "tacticName"};
    Button leftArrow{*this, "seasons/preBtn"}, rightArrow{*this, "seasons/nextBtn"}, squadBtn{*this, "squadBtn"},
        legendBtn{*this, "legendBtn"}, scheduleBtn{*this, "scheduleBtn"}, usageBtn{*this, "usageBtn"};
    Several<TopManItem> goalRows{*this, "goalRows"}, assistRows{*this, "assistRows"}, stealRows{*this, "stealRows"},
        keeperRows{*this, "keeperRows"}, playedRows{*this, "playedRows"};
    List<VersusMatchRow> fixtures{*this, "fixtures"};
    List<HonorRowItem> honorScroll{*this, "honorScroll"};
};

} // namespace Kickvale
