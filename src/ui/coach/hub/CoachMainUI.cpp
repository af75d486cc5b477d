/*
 * Fills the coach's variant of the career hub with his formation, tactic, abilities and state
 * before the next match, and carries out his retirement or the start of a successor. The general
 * work stays in CareerHub, whose overridden methods are extended here. Events about matches,
 * health and messages refresh the parts they concern, so the page stays right while it is open.
 * The shared CoachUser holds the data, and the page keeps no copy.
 */
#include "ui/coach/hub/CoachMainUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "persistence/RecordManager.h"
#include "shell/GameManager.h"
#include "ui/modes/CoachRadar.h"
#include "ui/modes/PlayMode.h"
#include "ui/modes/SaveSlots.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMainUI> entry{ScreenIds::CoachMainUI};

CoachUser& Me() { return CoachUser::Instance(); }

// No screen owns this routine, because the logout closes the hub.
engine::Routine<> BeginNextLife(int recordId) {
    // The creation page opens only after the logout has finished. `recordId` is a parameter by
    // value, so it outlives the hub that started the routine.
    co_await GameManager::Instance().Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachCreateUI, CoachCreateProperties{recordId, true});
}

} // namespace

CoachMainUI::CoachMainUI() : CareerHub(ScreenIds::CoachMainUI) {
    Listen(EventConfig::CoachBattleEnd, [this] { SetFormation(); });
    // SetNextMatchInfo sets the same flag, so both places must use the same condition.
    Listen(EventConfig::HP, [this] { Set("isTired", !Me().CanPlay()); });
    for (std::string_view change : {EventConfig::NewMessageAnimation, EventConfig::MainUIRedPoint})
        Listen(change, [this] { SetNextMatchInfo(); }); // he may have got offers, or declined the last one
    powerBtn.OnClick([] { Open(ScreenIds::CoachPowerRecoveryUI); });
}

void CoachMainUI::OnPropertiesSet() {
    SetFormation();
    CareerHub::OnPropertiesSet();
}

void CoachMainUI::SetFormation() {
    int best = Me().FormationManager->GetMaxLevelFormation();
    const auto* formation = FindConfig<CoachFormationConfigTable>(best);
    // Without a config row the icon and both texts stay as they were.
    if (!formation) return;
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(Me().BattleManager->GetCommonlyUsedTactics());
    formationIcon.SetPicture(ResPath::FORMATION_ICON, best);
    Set("formation", formation->Name());
    Set("tactic", tactic ? tactic->name() : std::string());
}

std::vector<float> CoachMainUI::Abilities() const {
    // The lambda supplies the level for an ability id, and CoachRadar decides which ids are asked
    // for and in what order.
    auto levels = CoachRadar([](int id) { return Me().GetAbilityLevel(id); });
    return {levels.begin(), levels.end()};
}

void CoachMainUI::TutorialCheck() {
    // Nothing is uploaded or opened once the tutorial has been done.
    if (TutorialManager::Instance().IsTutored(TutorialId::CoachStart)) return;
    EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    OpenTutorial(TutorialId::CoachStart);
}

void CoachMainUI::SetNextMatchInfo() {
    // These flags are set before the base method runs, which does the rest of the refresh.
    Set("isFree", !Me().GetClub());
    Set("isWanted", Me().ClubManager->RedPointNotice);
    Set("isTired", !Me().CanPlay());
    Set("isJobless", Me().ClubManager->HasLostJob());
    turn.Set("isToday", PlayMode::Current().IsTeamWaiting());
    CareerHub::SetNextMatchInfo();
}

void CoachMainUI::OnRetire() { Me().Retire(); }

// Begins the career of a successor, who inherits a part of what this coach knows.
void CoachMainUI::OnReborn() {
    // Checked before anything changes: without a free slot the coach plays on and no reincarnation
    // is counted.
    if (!SaveSlots::OfCoaches().EnsureFreeSlot()) return;
    Me().UserModel->AddReincarnation();
    // The record id is read here, as an argument, and therefore before the logout begins.
    engine::Start(BeginNextLife(RecordManager::Instance().RecordId));
}

} // namespace Kickvale
