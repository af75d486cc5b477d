/*
 * Presents the standings of one competition in one of three parts: a league table, the group
 * tables of a cup, or its knockout rounds. `OnPropertiesSet` hides all three and clears the note,
 * then picks a `Show...` method by the competition's type and the cup's state, and that method
 * turns its own part on. The league table starts its turn as soon as it is filled, but the
 * knockout map waits for `OnShown`.
 */
#include "ui/career/club/FullScreenLeagueRankUI.h"

#include "competitions/cups/CupBase.h"
#include "competitions/leagues/League.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

std::optional<LeagueRankProperties> OwnLeague() {
    const ClubBase* club = OwnClub();
    return club ? std::optional(LeagueRankProperties{club->LeagueId}) : std::nullopt;
}
template <int id>
std::optional<LeagueRankProperties> Cup() {
    const LeagueBase* cup = FindLeague(id);
    // A cup without a running season gives nothing, because `OnPropertiesSet` could fill no part
    // of the page for it.
    return cup && cup->GetNowSeason() ? std::optional(LeagueRankProperties{id}) : std::nullopt;
}

const ScreenEntry<FullScreenLeagueRankUI> footballer{ScreenIds::FullScreenLeagueRankUI, OwnLeague,
                                                     Cup<LeagueType::CHAMPIONS_LEAGUE>, Cup<LeagueType::WORLD_CUP>},
    coach{ScreenIds::CoachFullScreenLeagueRankUI, OwnLeague, Cup<LeagueType::CHAMPIONS_LEAGUE>};

} // namespace

FullScreenLeagueRankUI::FullScreenLeagueRankUI(std::string_view id) : QueuePanel(id, "FullScreenLeagueRankUI") {
    _turn.showTime = 0.3;
    _turn.gap = 0.02;
}

void FullScreenLeagueRankUI::OnPropertiesSet() {
    // `OnShown` asks whether `eliminationStage` is active, so a part left on from an earlier
    // competition would start the map by mistake.
    for (const View& part : {normalLeague, groupStage, eliminationStage}) part.SetActive(false);
    nextBtn.SetActive(true);
    const LeagueBase* league = FindLeague(Properties().LeagueId);
    titleText.SetText(league ? league->GetName() : std::string());
    noteText.SetText("");
    Set("hasPlace", false);
    if (auto* domestic = dynamic_cast<const League*>(league)) return ShowLeague(*domestic);
    auto* cup = dynamic_cast<const CupBase*>(league);
    // Without a season there are neither groups nor rounds, and the page keeps only its title.
    if (!cup || !cup->NowSeason) return;
    AudioManager::Instance().PlaySound(SoundId::LEAGUE_RESULT_SHOW);
    Set("competition", cup->Type == LeagueType::WORLD_CUP ? "world_cup" : "continental");
    cup->NowSeason->State == CLSeasonState::GROUP_STAGE ? ShowGroups(*cup) : ShowKnockouts(*cup);
}

void FullScreenLeagueRankUI::ShowLeague(const League& league) {
    AudioManager::Instance().PlaySound(SoundId::SCORE_TABLE_LIST);
    Set("competition", "league");
    normalLeague.SetActive(true);
    std::vector<TableLine> lines = TableOf(league);
    auto own = std::ranges::find(lines, true, &TableLine::own);
    int ownRow = own == lines.end() ? 0 : int(own - lines.begin());
    // `ShowOwn` writes the side's name into `noteText`. It must run before the note below, which
    // replaces that name.
    if (own != lines.end()) ShowOwn(*own);
    // After the last match no note is needed, because the table shows the final places.
    bool isOver = own != lines.end() && own->played == 2 * (std::ssize(lines) - 1);
    // Each side meets every other one twice: with 20 lines the season is over after 2 * (20 - 1) =
    // 38 matches. If nothing is certain yet, the text is empty and the note stays as it is. Any
    // answer but "title" and "up" is announced as a cup place.
    if (std::string_view certain = isOver ? "" : SecuredPlaceOf(lines); !certain.empty())
        noteText.SetText(Lang::Get(certain == "title" ? LangID::TitleIsCertain
                                   : certain == "up"  ? LangID::PromotionIsCertain
                                                      : LangID::CupIsCertain));
    // The legend reads the lines before the table takes them over.
    legend.Show(lines);
    table.SetData(std::move(lines));
    table.Reveal(ownRow);
    _turn.Show(table);
}

// Shows the player's side at the top of the page.
void FullScreenLeagueRankUI::ShowOwn(const TableLine& side) {
    noteText.SetText(side.name);
    standing.Show(side);
    Set("hasPlace", true);
}

void FullScreenLeagueRankUI::ShowGroups(const CupBase& cup) {
    groupStage.SetActive(true);
    GroupTables tables = GroupsOf(cup);
    // The rows mix headings with table lines, so `get_if` skips the headings. This must happen
    // before the rows are moved into the list.
    for (const auto& row : tables.rows)
        if (auto* side = std::get_if<TableLine>(&row); side && side->own) ShowOwn(*side);
    groups.SetData(std::move(tables.rows));
    // Only `rows` was moved out, so `own` still tells where to scroll.
    groups.ScrollTo(tables.own);
}

void FullScreenLeagueRankUI::ShowKnockouts(const CupBase& cup) {
    eliminationStage.SetActive(true);
    EliminationRounds rounds = KnockoutsOf(cup);
    // The title is read first, because the next line gives the rounds away.
    noteText.SetText(rounds.nowTitle);
    matchMap.Show(std::move(rounds), nextBtn);
}

void FullScreenLeagueRankUI::OnShown() {
    if (eliminationStage.IsActive()) matchMap.Play();
}

} // namespace Kickvale
