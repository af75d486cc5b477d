/*
 * Shows the table and the player rankings of the user's current season. Opening, a page change and
 * a match change all end in ShowRank, which fetches the season anew and fills whichever page the
 * page helper is on. Without a season the pages are hidden.
 */
#include "ui/versus/league/VersusLeagueRankUI.h"

#include "ui/common/AudioManager.h"
#include "ui/versus/VersusLines.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusLeagueRankUI> entry{ScreenIds::VersusLeagueRankUI};

} // namespace

VersusLeagueRankUI::VersusLeagueRankUI() : Panel(ScreenIds::VersusLeagueRankUI, "LeagueRankUI") {
    Set("competition", "versus");
    for (const char* page : {"groupStage", "eliminationStage"}) View(*this, page).SetActive(false);
    _pages.OnSelect([this] { ShowRank(); });
    // A changed match passes Place::Kept, while opening and page changes use the default
    // Place::Start, so an update is told apart from a fresh look at a ranking.
    Listen(EventConfig::VersusMatchChange, [this] { ShowRank(LeaguePages::Place::Kept); });
    Button(*this, "helpBtn").OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusLeagueIntroductionUI);
    });
}

void VersusLeagueRankUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::LEAGUE_RANK_SHOW);
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    Text(*this, "titleText").SetText(season ? LeagueNameOf(*season) : std::string());
    _pages.Begin();
    ShowRank();
}

void VersusLeagueRankUI::ShowRank(LeaguePages::Place place) {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    if (!season) return _pages.Hide();
    // The place matters only to the rankings. Their lambda holds the season by pointer and
    // computes a ranking for the type it is given, so it must not be called after that season is
    // gone.
    if (_pages.IsOnTable()) _pages.ShowTable(TableOf(*season));
    else _pages.ShowPlayers([season](int type) { return RankingOf(*season, type); }, place);
}

} // namespace Kickvale
