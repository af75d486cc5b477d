/*
 * Lists the season of one league and picks out the player's next match in it. The first league
 * comes from the player's club and the others from the arrows, which step from `_leagueId`; both
 * ways end in `ShowLeague`, which replaces the whole content.
 */
#include "ui/career/club/NextMatchUI.h"

#include "competitions/leagues/League.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

const ScreenEntry<NextMatchUI> footballer{ScreenIds::DetailMatchUI}, coach{ScreenIds::CoachNextMatchUI};

} // namespace

NextMatchUI::NextMatchUI(std::string_view id) : Panel(id, "NextMatchUI") {
    Button(*this, "preBtn").OnClick([this] { ShowLeague(LeagueBefore(_leagueId)); });
    Button(*this, "nextBtn").OnClick([this] { ShowLeague(LeagueAfter(_leagueId)); });
}

void NextMatchUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const ClubBase* club = OwnClub();
    auto* league = club ? dynamic_cast<const League*>(FindLeague(club->LeagueId)) : nullptr;
    // Without a club, or if its league is not a `League`, the page opens with the league that
    // follows id 0.
    ShowLeague(league ? *league : LeagueAfter(0));
}

void NextMatchUI::ShowLeague(const League& league) {
    _leagueId = league.Lid;
    titleText.SetText(league.GetName());
    SeasonSchedule schedule = ScheduleOf(league);
    // Starts at `schedule.next` and passes over headings, matches with an empty `own` and those
    // already played.
    auto next = std::find_if(schedule.rows.begin() + schedule.next, schedule.rows.end(), [](const auto& row) {
        auto* match = std::get_if<FixtureLine>(&row);
        return match && !match->own.empty() && !match->played;
    });
    ownMatch.SetActive(next != schedule.rows.end());
    if (ownMatch.IsActive()) ownMatch.Show(std::get<FixtureLine>(*next));
    emptyText.SetActive(schedule.rows.empty());
    // `next` points into these rows, so they may be moved only after `ownMatch` has read its line.
    list.SetData(std::move(schedule.rows));
    list.ScrollTo(schedule.next);
}

} // namespace Kickvale
