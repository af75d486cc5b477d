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
    return FindLeague(id) ? std::optional(ClubLeagueRankProperties{id}) : std::nullopt;
}

const ScreenEntry<LeagueRankUI> footballer{ScreenIds::LeagueRankUI, OwnLeague, Cup<LeagueType::CHAMPIONS_LEAGUE>,
                                           Cup<LeagueType::WORLD_CUP>},
    coach{ScreenIds::CoachLeagueRankUI, OwnLeague, Cup<LeagueType::CHAMPIONS_LEAGUE>};

// Behind the first tab, the table, the best by what they did.
struct Ranking {
    int type;
    LangID what;
};
constexpr Ranking rankings[] = {{StatisticsType::Goal, LangID::GoalText},
                                {StatisticsType::Assists, LangID::AssistText},
                                {StatisticsType::StealsStls, LangID::StealstlText},
                                {StatisticsType::ZeroKeeper, LangID::ZeroKeeperText}};

} // namespace

LeagueRankUI::LeagueRankUI(std::string_view id) : Panel(id, "LeagueRankUI") {
    tabs.OnSelect([this](int) { ShowRank(); });
    Button(*this, "preBtn").OnClick([this] {
        if (_league) ShowLeague(LeagueBefore(_league->Lid));
    });
    Button(*this, "nextBtn").OnClick([this] {
        if (_league) ShowLeague(LeagueAfter(_league->Lid));
    });
}

void LeagueRankUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    _league = nullptr; // the tabs have nothing to show yet
    tabs.Select(0);
    if (const LeagueBase* league = FindLeague(Properties().LeagueId)) ShowLeague(*league);
}

void LeagueRankUI::ShowLeague(const LeagueBase& league) {
    _league = &league;
    leagueNameText.SetText(league.GetName());
    Set("competition", BackdropOf(league));
    ShowRank();
}

void LeagueRankUI::ShowRank() {
    for (const View& page : {clubRank, groupStage, eliminationStage, playerRank}) page.SetActive(false);
    if (!_league) return;
    if (tabs.Selected() > 0) ShowPlayers(*_league, tabs.Selected());
    else if (auto* domestic = dynamic_cast<const League*>(_league)) ShowTable(*domestic);
    else if (auto* cup = dynamic_cast<const CupBase*>(_league); cup && cup->NowSeason) ShowCup(*cup);
}

void LeagueRankUI::ShowTable(const League& league) {
    clubRank.SetActive(true);
    std::vector<TableLine> lines = TableOf(league);
    legend.Show(lines);
    clubRankList.SetData(std::move(lines));
}

void LeagueRankUI::ShowCup(const CupBase& cup) {
    bool isGroupStage = cup.NowSeason->State == CLSeasonState::GROUP_STAGE;
    groupStage.SetActive(isGroupStage);
    eliminationStage.SetActive(!isGroupStage);
    if (isGroupStage) groups.SetData(GroupsOf(cup).rows);
    else matchMap.Show(KnockoutsOf(cup));
}

void LeagueRankUI::ShowPlayers(const LeagueBase& league, int tab) {
    const Ranking& ranking = rankings[tab - 1];
    playerRank.SetActive(true);
    playerTitle.Set("what", Lang::Get(ranking.what));
    std::vector<RankingLine> lines = RankingOf(league, ranking.type);
    emptyText.SetActive(lines.empty());
    playerRankList.SetData(std::move(lines));
}

} // namespace Kickvale
