#pragma once

#include "ui/widgets/HonorAnimation.h"
#include "ui/widgets/LeagueRows.h"

#include <array>

namespace Kickvale {

// The end of a competition's season, in any mode.
struct LeagueSeason {
    std::string title, league;
    std::string_view competition = "league"; // the backdrop
    std::string champion, icon;              // the icon is a path; no name until there is a champion
    bool isOwn = false;                      // the player's side is the champion
    RankingLine scorer = {}, assistant = {}, stealer = {}, keeper = {};
    RankingLine mvp = {};
    int mvpGoals = 0, mvpAssists = 0, mvpSteals = 0;
    RankingLine coach = {}; // no name if no coach is honoured
    std::string coachRecord = {};
};

// Fills the layout LeagueSeasonEndUI with a LeagueSeason.
class LeagueSeasonSheet {
public:
    explicit LeagueSeasonSheet(const engine::Layout& screen) : _screen(screen) { _honour.EnableHalo(); }

    void Show(const LeagueSeason& season) const;
    void Celebrate() { _honour.Play(); } // call it once the screen is open

private:
    void ShowAward(const char* id, const RankingLine& line, const std::string& number) const;

    const engine::Layout& _screen;
    engine::Text titleText{_screen, "titleText"}, leagueNameText{_screen, "leagueNameText"},
        clubNameText{_screen, "clubNameText"};
    engine::Image clubIcon{_screen, "clubIcon"};
    HonorAnimation _honour{clubIcon, {_screen, "halo"}, {_screen, "haloGroup"}};
};

} // namespace Kickvale
