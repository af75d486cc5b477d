/*
 * Lists the results of the round that a match belongs to, going from the match to its league and
 * on to the round. Without a round, title and time are empty and there are no lines to show.
 */
#include "ui/career/results/LeagueResultUI.h"

#include "competitions/CourseBase.h"
#include "data/common/GlobalizationResource.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

const ScreenEntry<LeagueResultUI> entry{ScreenIds::LeagueResultUI,
                                        [] { return LeagueResultProperties{CareerMode::Current().Match()}; }};

} // namespace

LeagueResultUI::LeagueResultUI() {
    _slide.mode = ShiftFX::FromOneSide;
    _slide.showTime = 0.3;
    _slide.gap = 0.03;
}

void LeagueResultUI::OnPropertiesSet() {
    const auto* battle = Properties().battleData;
    const LeagueBase* league = battle ? FindLeague(battle->LeagueId) : nullptr;
    const CourseBase* round = RoundOf(league, battle);
    std::vector<FixtureLine> lines = round ? FixturesOf(*round) : std::vector<FixtureLine>();
    Set("competition", BackdropOf(battle ? battle->Type : 0));
    titleText.SetText(round ? round->GetRoundTitle() : std::string());
    timeText.SetText(round ? GlobalizationResource::GetDayString(round->Time) : std::string());
    // The order matters: ownMatch gets the lines first, then they are checked for being empty, and
    // only then moved into the list, after which they can't be relied on here.
    ownMatch.TakeFrom(lines);
    emptyText.SetActive(lines.empty());
    fixtures.SetData(std::move(lines));
    _slide.Show(fixtures);
    AudioManager::Instance().PlaySound(SoundId::ROUND_RESULT_LIST);
}

} // namespace Kickvale
