/*
 * Carries out the hub's commands to play a turn or to end the career. Match and week both pass
 * through BeginTurn, which may refuse; otherwise it locks the two buttons for a while and moves
 * the time on. OnRetire plays no turn: it marks the career as ended, saves it and turns the card
 * to what comes after.
 */
#include "ui/hub/MainUI.h"

#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/Tips.h"
#include "framework/Logger.h"
#include "persistence/RecordManager.h"
#include "platform/events/AppEventManager.h"
#include "platform/start/SDKConfigUploadLog.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"

// What the large button of the hub does.
namespace Kickvale {

namespace {

// The backend has asked for the log of this account.
void SendLogIfAsked() {
    if (SDKConfigUploadLog::Index <= 0) return;
    // The request is marked as done without a look at how the upload went.
    engine::Start(Tavo::Logger::UploadLog(false, false));
    SDKConfigUploadLog::CompleteUploadLog();
}

} // namespace

void MainUI::OnPlayNextMatch() {
    // A refused turn leaves the arrow in place and the guide's step unsaved.
    if (!BeginTurn(SoundId::NEXT_ROUND)) return;
    arrowTween.Kill();
    arrow.SetActive(false);
    TutorialManager::Instance().Save(TutorialId::BattleStart);
}

void MainUI::OnPlayNextWeek() { BeginTurn(SoundId::NEXT_WEEK); }

// The button rests for a moment afterwards, so that a nervous finger plays one turn and not two.
bool MainUI::BeginTurn(std::string_view cue) {
    constexpr double Rest = 2;
    // A balance of 0 may play, -1 may not. Checked before the buttons are locked, so they still
    // work after a refusal.
    if (DiamondServiceManager::Instance().Diamond() < 0) {
        ErrorTips::Show(LangID::DIamondBelowZeroError);
        return false;
    }
    auto allow = [this](bool allowed) {
        turn.nextMatchBtn.SetInteractable(allowed);
        turn.nextWeekBtn.SetInteractable(allowed);
    };
    allow(false);
    // The callback takes its own copy of `allow`, since it runs after this method has returned.
    // The two seconds count from the press; nothing here waits for the turn itself.
    _pause = Motion(*this).Pause(Rest).Call([allow] { allow(true); }).Play();
    AudioManager::Instance().PlaySound(cue);
    SendLogIfAsked();
    TimeManager::Instance().Next();
    return true;
}

void MainUI::OnRetire() {
    constexpr int EndOfCareer = 99999;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RetireUI);
    // Set before the saving and the achievement checks, so that they come upon a career that has
    // already ended.
    User::Instance().Model->IsRetire = true;
    RecordManager::Instance().SaveUnlockCoach();
    RecordManager::Instance().SaveRecord();
    EventManager::Dispatch(EventConfig::RefreshMessage);
    AchievementManager::Instance().Check(AchievementId::PlayerRetire);
    AchievementManager::Instance().Check(AchievementId::OneClubInLife);
    AppEventManager::StagePass(EndOfCareer);
    turn.ShowRebirth();
}

void MainUI::OnReborn() {}

} // namespace Kickvale
