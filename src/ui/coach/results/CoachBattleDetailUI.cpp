/*
 * Turns a battle into the report that the match page tells, and fills the coach's card beside it.
 * Setting the properties keeps the battle pointer and resets the card; rating and experience are
 * filled in later by their own overrides. The page does not own the battle, which must outlive its
 * use here.
 */
#include "ui/coach/results/CoachBattleDetailUI.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "data/common/Tips.h"
#include "data/constants/HelpTipsId.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachBattleDetailUI> entry{
    ScreenIds::CoachBattleDetailUI,
    [] { return CoachBattleDetailProperties{CoachUser::Instance().BattleManager->CurBattle.get()}; }};

} // namespace

CoachBattleDetailUI::CoachBattleDetailUI()
    : OwnMatchPage({SoundId::LOSE_GAME_COACH, SoundId::DRAW_GAME_COACH, SoundId::WIN_GAME_COACH}) {
    own.ratingBtn.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PERFOMANCE); });
    own.experienceGo.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PRESTIGE); });
    own.potionBtn.OnClick(
        [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI, ShopProperties{}); });
}

void CoachBattleDetailUI::OnPropertiesSet() {
    _battle = Properties().battleData;
    // `ShowRating` dereferences the battle and its coach without a test, so it relies on this one
    // having passed.
    if (!_battle || !_battle->GetUserCoach()) return;
    MatchReport report = ReportOf(*_battle);
    // Without the coach, the first half has not been told yet.
    if (!_battle->GetUserCoach()->Playing) report.tale.from = report.tale.known = 0;
    ShowMatch(std::move(report));
    own.Show(*_battle->GetUserCoach());
}

void CoachBattleDetailUI::ShowRating() { own.ShowRating(*_battle->GetUserCoach()); }

void CoachBattleDetailUI::ShowExperience() {
    const CoachUserModel& coach = *CoachUser::Instance().UserModel;
    // With 30 assigned, 10 from medicine and a count of 2, the card gets 60 and 20.
    own.ShowExperience(coach.AssignedExp * coach.AssignedExpCount, coach.MedicineExp * coach.AssignedExpCount);
}

} // namespace Kickvale
