/*
 * Lists the cheats and platform tests of the open career as a table of commands, which the base
 * panel turns into buttons. A press runs one method, which reads the input field, changes the
 * current person, club or calendar, or opens a screen, and in most cases reports success so that
 * the button states are refreshed. An amount that cannot be read falls back to a usual one, while
 * ids, levels and scores that have no usual value stop the command with a line in the log.
 */
#include "ui/makers/DevUI.h"

#include "career/achievements/AchievementService.h"
#include "career/club/ContractMaker.h"
#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "competitions/ClubManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/Platform.h"
#include "persistence/RecordManager.h"
#include "platform/ReviewServiceManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "ui/common/UIController.h"
#include "ui/guide/DiamondAnimUI.h"
#include "ui/modes/CareerMode.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

const ScreenEntry<DevUI> entry{ScreenIds::DevUI};

// The ids at the platform's own game service.
constexpr const char *TestAchievement = "test_achievement", *Leaderboard = "leaderboard";

// Needs a current person. Without one ShowStates disables every button here, because no group of
// this panel is marked Versus.
Person& Me() { return *Person::Current(); }
User& Footballer() { return User::Instance(); }
CoachUser& TheCoach() { return CoachUser::Instance(); }
bool IsCoach() { return Me().Career() == PlayModelType::Coach; }

ClubRelation& Clubs() { return CareerMode::Current().Clubs(); }
Calendar& Days() { return CareerMode::Current().Days(); }

template <class Properties>
void Open(std::string_view screen, Properties properties) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, screen, std::move(properties));
}

} // namespace

DevUI::DevUI() : DevPanel(ScreenIds::DevUI) {
    // Binds a method to this panel so that the table can store it as a plain function. The result
    // holds the panel's address and must not be run after the panel is gone.
    auto on = [this](void (DevUI::*run)()) { return [this, run] { (this->*run)(); }; };
    // The order of the groups is the order on the screen. Entries with a name alone have an empty
    // run, and SetState makes their buttons impossible to press.
    _commands = {
        {"Whoever is played",
         {{"Stamina + 180", on(&DevUI::OnDevHp)},
          {"Money + 20", on(&DevUI::OnDevMoney)},
          {"Good feeling + 20", on(&DevUI::OnDevGoodFeeling)},
          {"Weekly salary", on(&DevUI::OnSalary)},
          {"Abilities up", on(&DevUI::OnAbilityUp)},
          {"Join club number", on(&DevUI::OnChangeClub)},
          {"Leave the club", on(&DevUI::OnDevClearClub)}}},
        {"Time and matches",
         {{"Play the season", on(&DevUI::OnQuickBattle)},
          {"Go to date", on(&DevUI::OnDevTimeChange)},
          {"End the rest", on(&DevUI::OnClearSeasonEndCD)},
          {"Win this many", on(&DevUI::OnKaigua)},
          {"Draw this many", on(&DevUI::OnDraw)}}},
        {"Footballers only",
         {{"Fans + 20", on(&DevUI::OnDevFans)},
          {"Injury", on(&DevUI::OnHurt)},
          {"Finish his skill", on(&DevUI::OnFinishCurSkill)},
          {"Season target", on(&DevUI::OnClubTarget)}},
         PlayModelType::Player},
        {"Coaches only", {{"Club money + 100M", on(&DevUI::OnAddClubAsset)}}, PlayModelType::Coach},
        {"Screens",
         {{"Honours 3,7", on(&DevUI::OnDevHonor)},
          {"Award number", on(&DevUI::OnHonorNotice)},
          {"12 diamonds fly", on(&DevUI::OnAddAddDiamonds)}}},
        {"Device and platform",
         {{"Notice in 5 minutes", [this] { SendNotification(300); }},
          {"Notice in 10 seconds", [this] { SendNotification(10); }},
          {"Drop all notices", on(&DevUI::OnClearNotification)},
          {"Test of the adverts", Tavo::Platform::ShowAdMobTest},
          {"Its achievements", AchievementServiceManager::ShowAchievementsUI},
          {"Progress in %", on(&DevUI::OnSetTestAchievementProgress)},
          {"Its ranking", AchievementServiceManager::ShowLeaderboardUI},
          {"Score", on(&DevUI::OnSetTestLeaderboardScore)}}},
        {"On the bench: no orders yet", {{"End of season"}, {"Highest level"}}},
        {"In the terminal: kickvale-tables, kickvale-sim", {{"Check the tables"}, {"Formations of all"}}},
    };
}

// Reads a float first, so "1e3" counts as 1000 and a fraction is accepted too. An empty field or
// other text gives 20.
int DevUI::GetInputInt() const {
    constexpr int Usual = 20;
    std::optional<float> number = Parse<float>(GetInputString());
    return number ? engine::ToInt(*number) : Usual;
}

float DevUI::GetInputFloat() const {
    constexpr float Usual = 180;
    return Parse<float>(GetInputString()).value_or(Usual);
}

void DevUI::OnDevHp() {
    ReviewServiceManager::Review();
    float hp = GetInputFloat();
    // The sign chooses the direction, and the amount passed on is positive: "-30" becomes
    // DelHP(30), an empty field AddHP(180).
    if (hp < 0) Me().DelHP(-hp);
    else Me().AddHP(hp, true);
    OnSuccess();
}

void DevUI::OnDevMoney() {
    // Widened to 64 bits before the sign is turned, because the lowest int has no positive
    // counterpart in an int.
    int64_t money = GetInputInt();
    if (money < 0) Me().DelMoney(-money, false);
    else Me().AddMoney(static_cast<double>(money));
    OnSuccess();
}

void DevUI::OnDevGoodFeeling() {
    int feeling = GetInputInt();
    if (feeling < 0) Me().DelGoodFeeling(-feeling);
    else Me().AddGoodFeeling(feeling);
    OnSuccess();
}

void DevUI::OnSalary() { Me().SetSalary(GetInputInt()); }

// "1:100" lifts a coach's first ability to level 100, "0:100" lifts all. A footballer's all rise to the top.
void DevUI::OnAbilityUp() {
    constexpr int All = 0, Top = 149;
    std::string text = GetInputString();
    // An empty field only gets an example to edit. Nothing rises until the button is pressed
    // again.
    if (text.empty()) return InputText.SetText("1:100");
    if (IsCoach()) {
        // For "1:100" the colon is at 1, which gives id 1 and level 100. Without a colon the
        // position becomes the length of the text, so the level is read from an empty part,
        // NumberIn logs it and nothing changes. The second clamp is needed because substr throws
        // if it starts beyond the end.
        size_t colon = std::min(text.find(':'), text.size());
        std::optional<int> id = NumberIn<int>(text.substr(0, colon));
        std::optional<int> level = NumberIn<int>(text.substr(std::min(colon + 1, text.size())));
        if (!id || !level) return;
        TheCoach().AbilityManager->DevUpAbilityToLevel(*id, *level);
        TheCoach().AbilityManager->SaveData();
    } else {
        Footballer().AbilityManager->DevUpAbilityToLevel(All, Top);
        RecordManager::Instance().SaveRecord();
    }
    OnSuccess();
}

// Makes an offer of the club and accepts it.
void DevUI::OnChangeClub() {
    int id = GetInputInt();
    const ClubBase* club = CareerMode::Current().World().FindClub(id);
    if (!club) return engine::LogError("Club Id {} not exist.", id);
    // Club id 0 means that he has no club, so the offer is a free one. Otherwise he is poached
    // from his present club.
    int type = Clubs().GetClubId() != 0 ? ContractType::POACHING : ContractType::IN_FREE;
    // Each try uses up a number, even one that fails. If the number is already taken in
    // ContractDic, the offer there stays as it is, nothing is agreed, and the next press tries the
    // following number.
    int contract = ++contractId;
    if (!Clubs().ContractDic.try_emplace(contract, ContractMaker::Make(contract, type, *club)).second) return;
    Clubs().AgreeContract(contract);
}

void DevUI::OnDevClearClub() {
    Clubs().ClearClub();
    OnSuccess();
}

void DevUI::OnQuickBattle() {
    Days().Dev_Next();
    Hide();
}

void DevUI::OnDevTimeChange() {
    std::string day = GetInputString();
    int64_t time = TimeStamp::GetUnixTime(day);
    // A time of 0 stands for text that could not be read as a date, so the calendar is left alone.
    if (time == 0) return engine::LogError("\"{}\" is no date", day);
    Days().DevSetNowTime(time);
    OnSuccess();
}

void DevUI::OnClearSeasonEndCD() {
    Me().ForceClearSeasonCd();
    OnSuccess();
}

void DevUI::OnKaigua() {
    // Only stores the count and closes the panel. An empty field stores 20, and a new number
    // replaces the old one instead of adding to it.
    CareerPort::Current().KaiguaBuffCount = GetInputInt();
    Finish();
}

void DevUI::OnDraw() {
    CareerPort::Current().DrawBuffCount = GetInputInt();
    Finish();
}

void DevUI::OnDevFans() {
    int fans = GetInputInt();
    if (fans < 0) Me().DelFans(-fans);
    else Me().AddFans(fans);
    OnSuccess();
}

void DevUI::OnHurt() {
    Footballer().Model->SetHurt();
    // The message is added before the event goes out, so that a listener which redraws the
    // messages already finds it.
    Footballer().AddMessage(InjuredMessage("dev"));
    EventManager::Dispatch(EventConfig::RefreshMessage);
    OnSuccess();
}

void DevUI::OnFinishCurSkill() { Footballer().TrainManager->DevFinishSkill(); }

void DevUI::OnClubTarget() {
    const Club* club = Footballer().ClubManager->Club;
    // Without a club or a target the method ends before Hide, so the panel stays open and nothing
    // else happens.
    const ClubTargetConfig* target = club ? club->GetSeasonTarget() : nullptr;
    if (!target) return;
    Hide();
    Open(ScreenIds::ClubTargetUI, ClubTargetProperties{target->id, target->GetTargetContent(club->LastSeasonRank)});
}

void DevUI::OnAddClubAsset() {
    constexpr int Gift = 100'000'000;
    // A coach without a club has no assets to add to. The panel then stays open, with no word of
    // success.
    if (!TheCoach().GetClub()) return;
    Me().AddClubAsset(Gift);
    Finish();
}

void DevUI::OnDevHonor() {
    HonorProperties honours;
    std::string text = GetInputString();
    // "3,7" is cut at 1 into 3, then from 2 to the end into 7, and begin becomes 4, beyond the
    // length of 3, which ends the loop. The test allows begin to equal the length, so an empty
    // field or a comma at the end yields an empty part, which is no number and stops everything.
    for (size_t begin = 0; begin <= text.size();) {
        size_t end = std::min(text.find(',', begin), text.size());
        std::optional<int> id = NumberIn<int>(text.substr(begin, end - begin));
        if (!id) return;
        // One unknown id stops the whole list. The screen opens only after the loop, so the
        // honours before it are not shown either.
        if (!PlayMode::Current().FindHonor(*id)) return ErrorTips::Show(fmt::format("荣誉id错误 : {}", *id));
        honours.AddID(*id);
        begin = end + 1;
    }
    UIController::Instance().OpenPanel(ScreenIds::HonorGetUI, honours);
    OnSuccess();
}

void DevUI::OnHonorNotice() {
    Open(ScreenIds::WorldHonorNoticeUI, WorldHonorNoticeProperties{GetInputInt(), false, {"xxx", "xxx", "xxx"}});
}

void DevUI::OnAddAddDiamonds() { Open(ScreenIds::DiamondGetUI, DiamondGetUIProperties{12}); }

// Not a mere question: when it answers false it also notes the time, so ask only when the action
// follows at once. Sending and clearing share that time, so clearing right after sending does
// nothing.
bool DevUI::IsTooSoon() {
    constexpr int Pause = 3;
    int64_t now = TimeStamp::GetNowUnixTime();
    // After a call let through at second 100, one at 102 is refused and one at 103 passes. A
    // refused call does not move the time, so impatient clicking does not lengthen the wait.
    if (now - opt_time < Pause) return true;
    opt_time = now;
    return false;
}

void DevUI::SendNotification(int seconds) {
    NotificationPort* notices = NotificationPort::Find();
    // The port is tested first, so that a device without notices does not start the pause.
    if (!notices || IsTooSoon()) return;
    notices->SendNotifications(NotificationPort::Coach_Cd_Notification_Identifer, Lang::Get(LangID::CdNotifyTitle),
                               Lang::Get(LangID::CoachCdNotifyContent), TrustedTimePort::Now() + seconds);
    ErrorTips::Show("已发送通知");
}

void DevUI::OnClearNotification() {
    auto* notices = NotificationPort::Find();
    if (!notices || IsTooSoon()) return;
    notices->ClearAllNotifications();
    ErrorTips::Show("已取消所有通知");
}

void DevUI::OnSetTestAchievementProgress() {
    // Captures nothing of the panel, so the answer may also come when the panel is closed.
    auto answered = [](bool done) { engine::Log("ReportProgressResult: {}", done ? "True" : "False"); };
    if (std::optional<double> progress = NumberIn<double>(GetInputString()))
        AchievementServiceManager::ReportAchievementProgress(TestAchievement, *progress, answered);
}

void DevUI::OnSetTestLeaderboardScore() {
    auto answered = [](bool done) { engine::Log("ReportScoreResult: {}", done ? "True" : "False"); };
    if (std::optional<int> score = NumberIn<int>(GetInputString()))
        AchievementServiceManager::ReportLeaderboardScore(Leaderboard, *score, answered);
}

} // namespace Kickvale
