/*
 * Writes the end-of-season data into a fixed layout: Show() fills the heading, then sends six
 * honours through ShowAward(), which sets one named part of the layout. The mvp and the coach get
 * extra fields of their own afterwards. An honour without a winner shows the Nobody text instead
 * of a blank.
 */
#include "ui/widgets/LeagueSeasonSheet.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"

namespace Kickvale {

void LeagueSeasonSheet::Show(const LeagueSeason& season) const {
    _screen.Set("competition", season.competition);
    _screen.Set("own", season.isOwn);
    titleText.SetText(season.title);
    leagueNameText.SetText(season.league);
    clubNameText.SetText(season.champion.empty() ? Lang::Get(LangID::CupStillPlayed) : season.champion);
    clubIcon.SetPicture(season.icon);

    // Pairs a part of the layout with a pointer to a member of LeagueSeason, so one loop reads a
    // different winner each turn.
    struct Award {
        const char* id;
        RankingLine LeagueSeason::*winner;
    };
    static constexpr Award awards[] = {{"goalKing", &LeagueSeason::scorer},
                                       {"assistsKing", &LeagueSeason::assistant},
                                       {"stealsStlsKing", &LeagueSeason::stealer},
                                       {"zeroKeeperKing", &LeagueSeason::keeper}};
    for (const Award& award : awards) {
        const RankingLine& winner = season.*award.winner;
        // Without a winner the number stays blank; a count of 0 beside Nobody would look like a
        // result.
        ShowAward(award.id, winner, winner.name.empty() ? "" : std::to_string(winner.count));
    }
    ShowAward("mvp", season.mvp, "");
    engine::View mvp(_screen, "mvp");
    mvp.Set("goals", season.mvpGoals);
    mvp.Set("assists", season.mvpAssists);
    mvp.Set("tackles", season.mvpSteals);
    mvp.Set("hasDeeds", season.mvpGoals + season.mvpAssists + season.mvpSteals > 0);
    ShowAward("bestCoach", season.coach, "");
    engine::View coach(_screen, "bestCoach");
    coach.Set("record", season.coachRecord);
    // Unlike the other honours, the coach's part is hidden when nobody is honoured.
    coach.SetActive(!season.coach.name.empty());
}

void LeagueSeasonSheet::ShowAward(const char* id, const RankingLine& line, const std::string& number) const {
    engine::View award(_screen, id);
    award.Set("name", line.name.empty() ? Lang::Get(LangID::Nobody) : line.name);
    award.Set("face", line.face);
    award.Set("badge", line.icon);
    award.Set("club", line.team);
    award.Set("number", number);
    award.Set("own", line.own);
}

} // namespace Kickvale
