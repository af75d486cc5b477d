/*
 * Shows one competition on a full screen: the table of a league, the group tables of a cup, or its
 * knockout rounds. OnPropertiesSet hides the three views, looks the competition up by its id and
 * lets one Show method fill and open the view that fits. The knockout map starts to play in
 * OnShown, which takes the active view as its sign.
 */
#include "ui/player/results/FullScreenLeagueRankUI.h"

#include "competitions/LeagueManager.h"
#include "data/common/StringUtil.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

std::optional<LeagueRankProperties> OwnLeague() {
    const League* league = User::Instance().ClubManager->GetLeague();
    return league ? std::optional(LeagueRankProperties{league->Lid}) : std::nullopt;
}

std::optional<LeagueRankProperties> ContinentalCup() {
    const CupBase* cup = LeagueManager::Instance().GetChampionsLeague();
    return cup && cup->NowSeason ? std::optional(LeagueRankProperties{cup->Lid}) : std::nullopt;
}

std::optional<LeagueRankProperties> WorldCup() {
    const CupBase* cup = LeagueManager::Instance().GetWorldCupLeague();
    return cup && cup->NowSeason ? std::optional(LeagueRankProperties{cup->Lid}) : std::nullopt;
}

const ScreenEntry<FullScreenLeagueRankUI> entry{ScreenIds::FullScreenLeagueRankUI, OwnLeague, ContinentalCup, WorldCup};

} // namespace

FullScreenLeagueRankUI::FullScreenLeagueRankUI() : QueuePanel(ScreenIds::FullScreenLeagueRankUI) {
    _turn.showTime = 0.3;
    _turn.gap = 0.02;
    // While the map still plays, a click takes it to its end, and it takes another click to leave
    // the screen. With a table on show the first click leaves.
    Button(*this, "nextBtn").OnClick([this] { matchMap.IsPlaying() ? matchMap.End() : Finish(); });
}

void FullScreenLeagueRankUI::OnPropertiesSet() {
    // Hidden first, because the panel may still show the view of an earlier competition. An
    // unknown id, or a cup without a current season, leaves all three hidden.
    for (const View& part : {normalLeague, groupStage, eliminationStage}) part.SetActive(false);
    const LeagueBase* league = LeagueManager::Instance().GetLeague(Properties().LeagueId);
    titleText.SetText(league ? league->GetName() : std::string());
    noteText.SetText("");
    if (auto* domestic = dynamic_cast<const League*>(league)) return ShowLeague(*domestic);
    auto* cup = dynamic_cast<const CupBase*>(league);
    if (!cup || !cup->NowSeason) return;
    Set("competition", cup->Type == LeagueType::WORLD_CUP ? "world_cup" : "continental");
    cup->NowSeason->State == CLSeasonState::GROUP_STAGE ? ShowGroups(*cup) : ShowKnockouts(*cup);
}

void FullScreenLeagueRankUI::ShowLeague(const League& league) {
    AudioManager::Instance().PlaySound(SoundId::SCORE_TABLE_LIST);
    Set("competition", "league");
    normalLeague.SetActive(true);
    std::vector<TableLine> lines = TableOf(league);
    auto own = std::ranges::find(lines, true, &TableLine::own);
    // If none of the clubs is his own, the table is shown from its top row.
    int ownRow = own == lines.end() ? 0 : int(own - lines.begin());
    Set("best", lines.empty() ? "" : lines.front().prospect);
    Set("hasLosers", !lines.empty() && !lines.back().prospect.empty());
    table.SetData(std::move(lines));
    table.Reveal(ownRow);
    _turn.Show(table);
}

void FullScreenLeagueRankUI::ShowGroups(const CupBase& cup) {
    AudioManager::Instance().PlaySound(SoundId::LEAGUE_RESULT_SHOW);
    groupStage.SetActive(true);
    cup.NowSeason->GroupUpdateRank(false);
    std::vector<std::variant<HeadLine, TableLine>> lines;
    int ownRow = 0;
    for (const GroupBase& group : cup.NowSeason->GetGroupStage().Groups) {
        lines.push_back(HeadLine{.title = StringUtil::NumberToChar(group.GroupId), .isGroup = true});
        for (TableLine& line : TableOf(group)) {
            // The index is taken before the line is added, so it is the row's own place. In groups
            // of four, the second club of the second group gets 7: five rows of the first group, a
            // heading and one club. A heading always stands at 0, so 0 can mean that there is no
            // own row.
            if (line.own) ownRow = int(lines.size());
            lines.push_back(std::move(line));
        }
    }
    groups.SetData(std::move(lines));
    if (ownRow) groups.Reveal(ownRow);
}

void FullScreenLeagueRankUI::ShowKnockouts(const CupBase& cup) {
    eliminationStage.SetActive(true);
    EliminationRounds rounds = KnockoutsOf(cup);
    // The title must be read before the rounds are moved into the map.
    noteText.SetText(rounds.nowTitle);
    matchMap.Show(std::move(rounds));
}

void FullScreenLeagueRankUI::OnShown() {
    if (eliminationStage.IsActive()) matchMap.Play();
}

} // namespace Kickvale
