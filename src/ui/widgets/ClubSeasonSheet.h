#pragma once

#include "screen/Several.h"
#include "ui/widgets/SeasonEndRankItem.h"

#include <optional>

namespace Kickvale {

// A club's season, in any mode.
struct ClubSeason {
    static constexpr int GoodRank = 6; // the last place of a league that counts as good
    std::string title;
    std::string_view competition = "league"; // the backdrop
    std::string name, icon;                  // the icon is a path
    std::string place, rank;                 // the words above the rank, and the rank
    bool isGood = true;                      // the rank is shown in gold
    std::optional<bool> reachesCup = {}; // whether the club reaches the continental cup; empty where that is not shown
    std::string habit = {};              // the tactic that it played most often; empty if unknown
    int won = 0, drawn = 0, lost = 0;
    int goals = 0, conceded = 0, assists = 0, steals = 0, cards = 0;
    std::vector<RankingLine> scorers = {}, assistants = {}, stealers = {}; // the three best
};

// Fills the layout ClubSeasonEndUI with a ClubSeason.
class ClubSeasonSheet {
public:
    explicit ClubSeasonSheet(const engine::Layout& screen) : _screen(screen) {}

    void Show(const ClubSeason& season);

private:
    const engine::Layout& _screen;
    engine::Text titleText{_screen, "titleText"}, clubName{_screen, "clubName"}, rankName{_screen, "rankName"},
        rankText{_screen, "rankText"}, championsLeagueRankText{_screen, "championsLeagueRankText"},
        habitText{_screen, "habitText"}, winRatioText{_screen, "winRatioText"}, resultText{_screen, "resultText"};
    engine::Image clubIcon{_screen, "clubIcon"};
    ClubSeasonEndDataItem goal{{_screen, "goal"}}, loseGoal{{_screen, "loseGoal"}}, assists{{_screen, "assists"}},
        stealsStls{{_screen, "stealsStls"}}, yellowCard{{_screen, "yellowCard"}};
    engine::Several<SeasonEndRankItem> goalRankList{_screen, "goalRankList/rows"},
        assistsRankList{_screen, "assistsRankList/rows"}, stealsStlsRankList{_screen, "stealsStlsRankList/rows"};
};

} // namespace Kickvale
