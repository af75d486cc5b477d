#include "ui/coach/results/CoachBattleDetailUI.h"

#include "career/tutorial/TutorialManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "data/common/Tips.h"
#include "data/constants/HelpTipsId.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachBattleDetailUI> entry{
    ScreenIds::CoachBattleDetailUI,
    [] { return CoachBattleDetailProperties{CoachUser::Instance().BattleManager->CurBattle.get()}; }};

} // namespace

CoachBattleDetailUI::CoachBattleDetailUI() {
    nextBtn.OnClick([this] {
        if (sheet.SkipAhead()) return;
        TutorialManager::Instance().IsTutored(TutorialId::BattleEnd) ? Finish() : OpenGuide();
    });
    sheet.onWhistle = [this] { OnWhistle(); };
    own.ratingBtn.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PERFOMANCE); });
    own.experienceGo.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PRESTIGE); });
    own.potionBtn.OnClick(
        [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI, ShopProperties{}); });
    Listen(EventConfig::BuyExpMedicineWhenBattleEnd, [this] { ShowExperience(); });
    Listen(EventConfig::UpgradeExpMedicineWhenBattleEnd, [this] { ShowExperience(); });
}

void CoachBattleDetailUI::OnPropertiesSet() {
    _battle = Properties().battleData;
    if (!_battle || !_battle->GetUserCoach()) return;
    MatchReport report = ReportOf(*_battle);
    // Without the coach, the first half has not been told yet.
    if (!_battle->GetUserCoach()->Playing) report.tale.from = report.tale.known = 0;
    sheet.Show(std::move(report));
    own.Show(*_battle->GetUserCoach());
    nextBtn.SetText(Lang::Get(LangID::UINextStep));
}

void CoachBattleDetailUI::OnHide() {
    sheet.Leave();
    _guide.Kill();
    _battle = nullptr; // the next turn deletes it
    AudioManager::Instance().StopSound(SoundId::EXPERIENCE_NUMBER);
}

void CoachBattleDetailUI::OnWhistle() {
    constexpr std::string_view Sounds[] = {SoundId::LOSE_GAME_COACH, SoundId::DRAW_GAME_COACH, SoundId::WIN_GAME_COACH};
    AudioManager::Instance().PlaySound(Sounds[_battle->GetUserBattleResult() + 1]);
    own.ShowRating(*_battle->GetUserCoach());
    own.ShowReason(*_battle->GetUserClub());
    ShowExperience();
    constexpr double Reading = 5; // time for the first result, before the guide opens
    if (!TutorialManager::Instance().IsTutored(TutorialId::BattleEnd))
        _guide = Motion(*this).Pause(Reading).Call([this] { OpenGuide(); }).Play();
}

void CoachBattleDetailUI::OpenGuide() {
    _guide.Kill();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI, TutorialProperties{TutorialId::BattleEnd});
}

void CoachBattleDetailUI::ShowExperience() {
    if (!_battle) return; // a potion that was bought after the page had closed
    const CoachUserModel& coach = *CoachUser::Instance().UserModel;
    int experience = coach.AssignedExp * coach.AssignedExpCount;
    own.ShowExperience(experience, coach.MedicineExp * coach.AssignedExpCount);
    nextBtn.SetText(Lang::Get(experience > 0 ? LangID::UIAssignedExp : LangID::UINextStep));
}

} // namespace Kickvale
