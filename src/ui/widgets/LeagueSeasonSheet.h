#pragma once

#include "ui/widgets/HonorAnimation.h"
#include "ui/widgets/LeagueRows.h"

#include <array>

namespace Kickvale {

// How a competition has ended, in whichever mode.
struct LeagueSeason {
    std::string title, league;
    std::string_view competition = "league"; // the backdrop
    std::string champion, icon;              // its badge by its path; no name while there is none
    bool isOwn = false;                      // the user's side has won it
    RankingLine scorer = {}, assistant = {}, stealer = {}, keeper = {};
    RankingLine mvp = {};
    int mvpGoals = 0, mvpAssists = 0, mvpSteals = 0;
    RankingLine coach = {}; // no name where coaches are not honoured
    std::string coachRecord = {};
};

// Fills the layout LeagueSeasonEndUI with it.
class LeagueSeasonSheet {
public:
    explicit LeagueSeasonSheet(const engine::Layout& screen) : _screen(screen) { _honour.EnableHalo(); }

    void Show(const LeagueSeason& season) const;
    void Celebrate() { _honour.Play(); } // when the screen is there

private:
    void ShowAward(const char* id, const RankingLine& line, const std::string& number) const;

    const engine::Layout& _screen;
    engine::Text titleText{_screen, "titleText"}, leagueNameText{_screen, "leagueNameText"},
        clubNameText{_screen, "clubNameText"};
    engine::Image clubIcon{_screen, "clubIcon"};
    HonorAnimation _honour{clubIcon, {_screen, "halo"}, {_screen, "haloGroup"}};
};

} // namespace Kickvale
