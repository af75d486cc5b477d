#include "ui/player/hub/MainUI.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/Tips.h"
#include "persistence/RecordManager.h"
#include "platform/events/AppEventManager.h"
#include "platform/start/SDKConfigUploadLog.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"

// What the large button of the hub does.
namespace Kickvale {

namespace {

PlayerRebornData HeirOfUser() {
    const UserModel& body = *User::Instance().Model;
    PlayerRebornData heir{.countryId = body.Country(),
                          .portrait = body.Icon,
                          .position = body.Position,
                          .name = body.Name(),
                          .sourceName = body.SourceName,
                          .money = body.Money,
                          .abilities = {},
                          .reborn = body.Reborn};
    for (const auto& [id, ability] : User::Instance().AbilityManager->AbilityDic) heir.abilities[id] = ability.Level();
    return heir;
}

// The hub ends on the way, so this belongs to nobody.
engine::Routine<> BeginNextLife(PlayerRebornData heir) {
    co_await GameManager::Instance().Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CreateUI, CreateProperties{std::move(heir)});
}

} // namespace

void MainUI::OnPlayNextMatch() {
    if (!BeginTurn(SoundId::NEXT_ROUND)) return;
    arrowTween.Kill();
    arrow.SetActive(false);
    TutorialManager::Instance().Save(TutorialId::BattleStart);
}

void MainUI::OnPlayNextWeek() { BeginTurn(SoundId::NEXT_WEEK); }

// The button rests for a moment afterwards, so that a nervous finger plays one turn and not two.
bool MainUI::BeginTurn(std::string_view cue) {
    constexpr double Seconds = 2;
    if (DiamondServiceManager::Instance().Diamond() < 0) {
        ErrorTips::Show(LangID::DIamondBelowZeroError);
        return false;
    }
    turn.Rest(Seconds);
    AudioManager::Instance().PlaySound(cue);
    SDKConfigUploadLog::SendIfWanted();
    TimeManager::Instance().Next();
    return true;
}

void MainUI::OnRetire() {
    constexpr int EndOfCareer = 99999;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RetireUI);
    User::Instance().Retire();
    RecordManager::Instance().SaveUnlockCoach();
    RecordManager::Instance().SaveRecord();
    EventManager::Dispatch(EventConfig::RefreshMessage);
    AchievementManager::Instance().Check(AchievementId::PlayerRetire);
    AchievementManager::Instance().Check(AchievementId::OneClubInLife);
    AppEventManager::StagePass(EndOfCareer);
    SetNextMatchInfo();
}

// The next of his line begins where he has ended. A place for him is found as long as there is one.
void MainUI::OnReborn() {
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    RecordManager& records = RecordManager::Instance();
    int taken = static_cast<int>(records.GetRecords().size());
    if (taken >= SaveConst::MaxSaveCount) return ErrorTips::Show(LangID::NoFreeSlot);
    if (taken >= SaveConst::InitialSaveCount + records.GetUnlockedCount()) records.UnlockByVideo();
    engine::Start(BeginNextLife(HeirOfUser()));
}

} // namespace Kickvale
