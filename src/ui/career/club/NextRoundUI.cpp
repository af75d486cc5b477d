/*
 * Shows the round that `GetNextCourse` returns for the league of the player's club, with his own
 * match in a view of its own.
 */
#include "ui/career/club/NextRoundUI.h"

#include "competitions/leagues/League.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

const ScreenEntry<NextRoundUI> entry{ScreenIds::NextRoundUI};

} // namespace

void NextRoundUI::OnPropertiesSet() {
    const ClubBase* club = OwnClub();
    auto* league = club ? dynamic_cast<const League*>(FindLeague(club->LeagueId)) : nullptr;
    // Null is passed on from step to step: without a club, a league or a next round, the title and
    // list stay empty and `emptyText` appears.
    const CourseBase* round = league ? league->GetNextCourse() : nullptr;
    titleText.SetText(round ? round->GetRoundTitle() : std::string());
    std::vector<FixtureLine> matches = round ? FixturesOf(*round) : std::vector<FixtureLine>();
    if (ownMatch.TakeFrom(matches))
        for (FixtureLine& match : matches) match.score = "–"; // `ownMatch` shows the date
    list.SetData(std::move(matches));
    emptyText.SetActive(!round);
}

} // namespace Kickvale
