/*
 * Browses the competitions: the arrows change `_league`, the tabs change the page, and both end in
 * `ShowRank`, which hides everything and then shows what fits the two. While `_league` is null,
 * `ShowRank` shows nothing and the arrows do nothing.
 */
#include "ui/career/club/LeagueRankUI.h"

#include "competitions/cups/CupBase.h"
#include "competitions/leagues/League.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

std::optional<ClubLeagueRankProperties> OwnLeague() {
    const ClubBase* club = OwnClub();
    return club ? std::optional(ClubLeagueRankProperties{club->LeagueId}) : std::nullopt;
}
template <int id>
std::optional<ClubLeagueRankProperties> Cup() {
    // A cup without a season is accepted here too. `ShowRank` can still rank its footballers, and
    // only the table tab stays blank.
    return FindLeague(id) ? std::optional(ClubLeagueRankProperties{id}) : std::nullopt;
}

const ScreenEntry<LeagueRankUI> footballer{ScreenIds::LeagueRankUI, OwnLeague, Cup<LeagueType::CHAMPIONS_LEAGUE>,
                                           Cup<LeagueType::WORLD_CUP>},
    coach{ScreenIds::CoachLeagueRankUI, OwnLeague, Cup<LeagueType::CHAMPIONS_LEAGUE>};

} // namespace

LeagueRankUI::LeagueRankUI(std::string_view id) : Panel(id, "LeagueRankUI") {
    _pages.OnSelect([this] { ShowRank(); });
    Button(*this, "preBtn").OnClick([this] {
        if (_league) ShowLeague(LeagueBefore(_league->Lid));
    });
    Button(*this, "nextBtn").OnClick([this] {
        if (_league) ShowLeague(LeagueAfter(_league->Lid));
    });
}

void LeagueRankUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    _league = nullptr; // `Begin` selects a tab, which must not show the last league
    _pages.Begin();
    // Comes after `Begin`, because `ShowRank` asks `_pages` which tab is selected. For an unknown
    // id `_league` stays null.
    if (const LeagueBase* league = FindLeague(Properties().LeagueId)) ShowLeague(*league);
}

void LeagueRankUI::ShowLeague(const LeagueBase& league) {
    _league = &league;
    leagueNameText.SetText(league.GetName());
    Set("competition", BackdropOf(league));
    ShowRank();
}

void LeagueRankUI::ShowRank() {
    for (const View& page : {groupStage, eliminationStage}) page.SetActive(false);
    _pages.Hide();
    if (!_league) return;
    // The rankings of footballers need only a `LeagueBase`, so they serve leagues and cups alike.
    // The function reads `_league` when it is called, not when it is passed.
    if (!_pages.IsOnTable()) _pages.ShowPlayers([this](int type) { return RankingOf(*_league, type); });
    else if (auto* domestic = dynamic_cast<const League*>(_league)) _pages.ShowTable(TableOf(*domestic));
    else if (auto* cup = dynamic_cast<const CupBase*>(_league); cup && cup->NowSeason) ShowCup(*cup);
}

void LeagueRankUI::ShowCup(const CupBase& cup) {
    // Every state other than `GROUP_STAGE` counts as knockouts.
    bool isGroupStage = cup.NowSeason->State == CLSeasonState::GROUP_STAGE;
    groupStage.SetActive(isGroupStage);
    eliminationStage.SetActive(!isGroupStage);
    if (isGroupStage) groups.SetData(GroupsOf(cup).rows);
    else matchMap.Show(KnockoutsOf(cup));
}

} // namespace Kickvale
