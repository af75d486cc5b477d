#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/MatchMapComponent.h"

namespace Kickvale {

class CupBase;
class League;
class LeagueBase;

struct ClubLeagueRankProperties {
    int LeagueId = 0;
};

// How a competition stands: the table of a league, the groups or the knockout rounds of a cup, and its best footballers.
// Leagues can be leafed through.
class LeagueRankUI : public Panel<ClubLeagueRankProperties> {
public:
    explicit LeagueRankUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void ShowLeague(const LeagueBase& league);
    void ShowRank(); // what the tabs say of it
    void ShowTable(const League& league);
    void ShowCup(const CupBase& cup);
    void ShowPlayers(const LeagueBase& league, int tab);

    const LeagueBase* _league = nullptr;

    Text leagueNameText{*this, "titleText"};
    ToggleGroup tabs{*this, "tabs"};
    View clubRank{*this, "clubRank"}, groupStage{*this, "groupStage"}, eliminationStage{*this, "eliminationStage"},
        playerRank{*this, "playerRank"}, playerTitle{*this, "playerTitle"}, emptyText{*this, "emptyText"};
    List<LeagueRow> clubRankList{*this, "clubRankList"};
    LeagueLegend legend{*this, "legend"};
    List<HeadRow, LeagueRow> groups{*this, "groups"};
    MatchMapComponent matchMap{*this, "matchMap"};
    List<RankingRow> playerRankList{*this, "playerRankList"};
};

} // namespace Kickvale
