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
    const CourseBase* round = league ? league->GetNextCourse() : nullptr;
    titleText.SetText(round ? round->GetRoundTitle() : std::string());
    list.SetData(round ? FixturesOf(*round) : std::vector<FixtureLine>());
    emptyText.SetActive(!round);
}

} // namespace Kickvale
