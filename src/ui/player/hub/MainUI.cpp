/*
 * Fills the hub page of the footballer's career from the user's model, the clock and the next
 * match, and keeps parts of it current through events. Its overrides mostly run the CareerHub step
 * first and then add what only a footballer has: position, injury, fitness, ban and endorsements.
 * ShowWeek leaves its verdict in the static AdvocateLogic::Status, which the endorsement page
 * reads later. TutorialCheck picks the next guide step, but gives way while results are queued.
 */
#include "ui/player/hub/MainUI.h"

#include "career/results/ScreenProperties.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "persistence/RecordManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/club/AdvocateLogic.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/guide/NavigationBar.h"
#include "ui/modes/SaveSlots.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

namespace {

const ScreenEntry<MainUI> entry{ScreenIds::MainUI};

// Dereferences the model unchecked, so a user with a model must be present before anything here
// reads it.
const UserModel& Body() { return *User::Instance().Model; }

// No screen owns this routine, because the logout closes the hub.
engine::Routine<> BeginNextLife(PlayerRebornData heir) {
    // The hub may be gone after this wait, so the heir is held by value in the routine and not
    // taken from the page.
    co_await GameManager::Instance().Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CreateUI, CreateProperties{std::move(heir)});
}

} // namespace

MainUI::MainUI() : CareerHub(ScreenIds::MainUI) {
    Listen(EventConfig::Injury, [this] {
        // An injury event that arrives while the hub is busy is dropped here; SetDate calls
        // SetInjury as well, so the next date refresh catches up.
        if (!IsBusy()) SetInjury();
    });
    Listen(EventConfig::HP, [this] { SetFitness(); });
    Listen(EventConfig::AdvocateShow, [this] { advocateBtn.SetActive(true); });
    Listen(EventConfig::AdvocateHid, [this] { advocateBtn.SetActive(false); });
    Listen(EventConfig::EnterMainUI, [this] {
        // True as long as the TrainMessage step is open, so until then each entry runs the guide.
        // Later only a guide held back by results is resumed here.
        bool isFirstWeekOver = !TutorialManager::Instance().IsTutored(TutorialId::TrainMessage);
        if (_isGuideWaiting || isFirstWeekOver) TutorialCheck();
    });
    Listen(EventConfig::TutorialCheckForTrigger, [](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        if (TutorialManager::Instance().Check(id)) OpenTutorial(id);
    });
    powerBtn.OnClick([] { Open(ScreenIds::PowerRecoveryUI); });
    treatBtn.OnClick([] { Open(ScreenIds::TreatmentUI); });
    advocateBtn.OnClick([] { Open(ScreenIds::AdvocateUI); });
    wclRankBtn.OnClick([] { Open(ScreenIds::RankingListUI); });
}

void MainUI::SetUser() {
    CareerHub::SetUser();
    const auto* position = FindConfig<PositionConfigTable>(Body().Position);
    // An unknown position clears the text instead of leaving an old one.
    roleText.SetText(position ? position->name() : std::string());
}

void MainUI::SetDate() {
    CareerHub::SetDate();
    SetInjury();
}

void MainUI::SetInjury() {
    bool isHurt = Body().InjuredType != InjuryType::NORMAL;
    std::string rest = isHurt ? TimeStamp::GetWeekString(Body().InjuredEndTime - GameTime::NowTime) : std::string();
    injuryText.SetText(rest);
    Set("isHurt", isHurt);
    // Treatment is offered only to an injured player who has neither given it up nor finished it,
    // and no longer after his last match.
    bool isTreatable = isHurt && Body().TreatedType != TreatmentType::GIVE_UP && !Body().IsTreatedEnd;
    treatBtn.SetActive(isTreatable && !HasPlayedLastMatch());
}

std::vector<float> MainUI::Abilities() const {
    std::vector<float> parts;
    for (int type : UserModel::ChartAttributes) parts.push_back(Body().GetAttributePercent(type));
    return parts;
}

void MainUI::SetNextMatchInfo() {
    CareerHub::SetNextMatchInfo();
    SetFitness();
    SetBan();
    AdvocateLogic::ShowButton();
}

void MainUI::SetFitness() {
    Set("isRetired", Body().IsRetire);
    // HP equal to the cost is still enough: with 20 HP and a cost of 20, 20 < 20 is false and he
    // is not tired.
    Set("isTired", Body().HP < Body().GetBattleHPSpend());
}

// A ban counts in its own competition: that of the next match is shown.
void MainUI::SetBan() {
    const BattleMiniData* next = TimeManager::Instance().GetUserNextBattleInfo();
    // Without a next match the ban in the league is shown.
    int ban = Body().GetBanCount(next ? next->LeagueType : BattleType::LEAGUE);
    matchText.SetText(Lang::Count(LangID::PlayCount, ban));
    Set("isBanned", ban > 0);
}

// Offers endorsements in a week without a match. The guide explains the weeks first; until then such a week shows no
// button.
void MainUI::ShowWeek(const BattleMiniData* match) {
    bool isFree = !match && TutorialManager::Instance().IsTutored(TutorialId::NextBtn);
    // A free week before the guide step NextBtn also gets HasBattle, so the endorsement page
    // refuses deals then too.
    AdvocateLogic::Status = isFree ? AdvocateStatus::CanOpen : AdvocateStatus::HasBattle;
    if (match || isFree) CareerHub::ShowWeek(match);
    else turn.ShowNothing();
}

// After a restart, results of the last turn may still wait for the player: the guide speaks after them. Once he knows the
// match reports, the results themselves bring its last step.
void MainUI::TutorialCheck() {
    const TutorialManager& tutorial = TutorialManager::Instance();
    const bool hasResults = !BattleResultUIManager::Instance().GetQueue().empty();
    // Remembered only while the BattleEnd step is open; the EnterMainUI listener reads it to call
    // this method again.
    _isGuideWaiting = hasResults && !tutorial.IsTutored(TutorialId::BattleEnd);
    if (hasResults) return;
    if (!tutorial.IsTutored(TutorialId::GameStart)) EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    // The order of this list is the order of the guide. The first open step is shown and ends the
    // call: with GameStart and ClubEnter done, NextBtn opens and the later steps wait for another
    // call.
    for (TutorialId step : {TutorialId::GameStart, TutorialId::ClubEnter, TutorialId::NextBtn, TutorialId::TrainMessage,
                            TutorialId::BattleStart, TutorialId::TutorialEnd}) {
        if (tutorial.IsTutored(step)) continue;
        return step == TutorialId::BattleStart ? ShowTutorialArrow() : OpenTutorial(step);
    }
}

void MainUI::AfterResults() {
    if (TutorialManager::Instance().Check(TutorialId::Train)) OpenTutorial(TutorialId::Train);
}

// Going into a match completes the step, so TutorialCheck no longer points the arrow at it.
void MainUI::OnMatch() { TutorialManager::Instance().Save(TutorialId::BattleStart); }

bool MainUI::MayPlayOn() const {
    // A balance of 0 may play on; -1 shows the error and stops him.
    bool isSolvent = DiamondServiceManager::Instance().Diamond() >= 0;
    if (!isSolvent) ErrorTips::Show(LangID::DIamondBelowZeroError);
    return isSolvent;
}

void MainUI::OnRetire() {
    constexpr int EndOfCareer = 99999;
    // Retires before the saves below, so that they run on the changed state.
    User::Instance().Retire();
    RecordManager::Instance().SaveUnlockCoach();
    RecordManager::Instance().SaveRecord();
    AppEventManager::StagePass(EndOfCareer, 0, 0);
}

// Begins the career of the footballer's heir.
void MainUI::OnReborn() {
    // Without a free slot nothing starts and the career stays as it is. PackHeir is evaluated
    // before the routine begins, thus before the logout.
    if (SaveSlots::OfFootballers().EnsureFreeSlot()) engine::Start(BeginNextLife(User::Instance().PackHeir()));
}

} // namespace Kickvale
