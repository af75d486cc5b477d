#include "ui/coach/results/CoachFirstHalfUI.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "ui/common/AudioManager.h"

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
    sheet.onWhistle = [this] { OnWhistle(); };
}

void CoachFirstHalfUI::OnPropertiesSet() {
    _leaving.Kill();
    if (Properties().battleData) sheet.Show(ReportOf(*Properties().battleData));
}

void CoachFirstHalfUI::OnHide() {
    sheet.Leave();
    _leaving.Kill();
    Properties() = {}; // the next turn deletes the match
}

void CoachFirstHalfUI::OnWhistle() {
    constexpr double Rest = 1.2;
    AudioManager::Instance().PlaySound(SoundId::FORMATION_HALF_PERFORMANCE);
    _leaving = Motion(*this).Pause(Rest).Call([this] { Hide(); }).Play();
}

} // namespace Kickvale
