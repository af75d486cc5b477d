#include "ui/coach/results/CoachFirstHalfUI.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"

namespace Kickvale {

namespace {

// Sample: the first half of the coach's last match, played again.
std::optional<CoachBattleDetailProperties> Sample() {
    static std::unique_ptr<CoachBattle> match;
    CoachBattle* last = CoachUser::Instance().BattleManager->CurBattle.get();
    if (!last) return std::nullopt;
    match = std::make_unique<CoachBattle>(
        CoachFixture{.LeagueId = last->LeagueId, .Home = &last->HomeClub.Club, .Away = &last->AwayClub.Club});
    match->BeginFirstHalf();
    return CoachBattleDetailProperties{match.get()};
}

const ScreenEntry<CoachFirstHalfUI> entry{ScreenIds::CoachFirstHalfUI, &Sample};

} // namespace

CoachFirstHalfUI::CoachFirstHalfUI() {
    nextBtn.OnClick([this] { Hide(); }); // the line-up below shows the figures
}

void CoachFirstHalfUI::OnPropertiesSet() {
    if (Properties().battleData) sheet.Show(ReportOf(*Properties().battleData));
}

void CoachFirstHalfUI::OnHide() {
    sheet.Leave();
    Properties() = {}; // the next turn deletes the match
}

} // namespace Kickvale
