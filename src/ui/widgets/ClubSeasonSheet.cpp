/*
 * Spreads a ClubSeason over the views and layout values of one screen. The win ratio is computed
 * here, the other figures are shown as they come.
 */
#include "ui/widgets/ClubSeasonSheet.h"

#include "data/common/Lang.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"

#include <cmath>

namespace Kickvale {

void ClubSeasonSheet::Show(const ClubSeason& season) {
    _screen.Set("competition", season.competition);
    _screen.Set("isGood", season.isGood);
    titleText.SetText(season.title);
    clubIcon.SetPicture(season.icon);
    clubName.SetText(season.name);
    rankName.SetText(season.place);
    rankText.SetText(season.rank);
    // There are three states: without a value the text is hidden, and reachesCup below is false,
    // just as for a club that misses the cup.
    championsLeagueRankText.SetActive(season.reachesCup.has_value());
    bool reachesCup = season.reachesCup.value_or(false);
    championsLeagueRankText.SetText(Lang::Get(reachesCup ? LangID::Get : LangID::NoGet));
    _screen.Set("reachesCup", reachesCup);
    habitText.SetActive(!season.habit.empty());
    habitText.SetText(season.habit);

    int all = season.won + season.drawn + season.lost;
    _screen.Set("hasPlayed", all > 0);
    // 10 wins in 38 matches give 26.3 and so 26 percent. Without matches it is 0, which avoids a
    // division by zero.
    winRatioText.SetText(StringUtil::Percent(all ? std::lround(100.0 * season.won / all) : 0));
    resultText.SetText(WinsDrawsLosses(season.won, season.drawn, season.lost));
    goal.SetData(season.goals);
    loseGoal.SetData(season.conceded);
    assists.SetData(season.assists);
    stealsStls.SetData(season.steals);
    yellowCard.SetData(season.cards);
    goalRankList.SetData(season.scorers);
    assistsRankList.SetData(season.assistants);
    stealsStlsRankList.SetData(season.stealers);
}

} // namespace Kickvale
