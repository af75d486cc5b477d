/*
 * Runs the title screen from the start-up to the choice of a mode. The first showing starts the
 * SDK, its success starts the game's loading, and the end of that leads through OnLoaded and
 * AfterLoad to LoadCompleted, which shows the buttons. Later showings go there directly, because
 * GameManager keeps isLoadCompleted. Each mode has to pass Begin, which needs a readable account.
 * Footballers and coaches then go on in Enter, and the versus mode in the routine EnterVersus,
 * which may come back to wait for a silent service.
 */
#include "ui/start/LoadingUI.h"

#include "career/results/ScreenProperties.h"
#include "data/common/AppEventManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/PlayModel.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Environment.h"
#include "framework/Globalizer.h"
#include "framework/Logger.h"
#include "framework/Platform.h"
#include "framework/TimeUtils.h"
#include "framework/Waiting.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/Account.h"
#include "persistence/RecordManager.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/GameAccount.h"
#include "platform/ads/AppOpenAdManager.h"
#include "platform/ads/BannerAdManager.h"
#include "platform/start/SDKConfigRecruit.h"
#include "platform/start/SDKEvent.h"
#include "platform/start/SDKManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "shell/CopyOffers.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/SaveSlots.h"
#include "ui/start/StartDialogs.h"
#include "ui/widgets/ScreenUtil.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<LoadingUI> entry{ScreenIds::LoadingUI};

bool IsToday(const engine::Date& date) {
    // Only the calendar day counts: 23:59 and 00:01 two minutes later are different days.
    constexpr std::string_view Day = "yyyyMMdd";
    return date.Format(Day) == Tavo::TimeUtils::ToDateTime(Tavo::TimeUtils::Now()).Format(Day);
}

void Report(const auto& login) {
    login(RecordManager::Instance().GetAccountId(), AppEventManager::STAND_ALONE, Tavo::Platform::GetDeviceId());
}

// Does what the backend wants to be shown.
void PrepareAdverts() {
    using Tavo::Environment;
    // If the backend sets nothing, banners stay off and the opening advertisement stays on. The
    // second choice is written to the settings under the manager's own key.
    if (Environment::GetValue<bool>("enable_banner", false) && ScreenUtil::IsNormal()) BannerAdManager::Init({}, {});
    engine::Settings::SetInt(AppOpenAdManager::ENABLE_OPENAD_KEY, Environment::GetValue<bool>("enable_open_ad", true));
}

void Open(std::string_view screen) { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); }

} // namespace

LoadingUI::LoadingUI() {
    // Both events end the loading. They differ only in whether there is an account to read
    // afterwards.
    Listen(EventConfig::GameManagerInitOK, [this] { OnLoaded(true); });
    Listen(EventConfig::GameManagerInitOkWithoutAccountId, [this] { OnLoaded(false); });
    Listen(EventConfig::VersusServiceChange, [this] { versusBtn.Set("serviceFails", VersusService::HasFailed()); });
    // The flag is passed on so that a change during the loading does not bring out the buttons too
    // early.
    Listen(EventConfig::BindStateChanged, [this] { ShowLoginButtons(GameManager::Instance().isLoadCompleted); });
    for (std::string_view failure :
         {SDKEvent::ShowGetEnviromentFailedTip, SDKEvent::ShowGetVersionInfoFailedTip, SDKEvent::CheckChineseFailed})
        Listen(failure, [] { ErrorTips::RequireNetworkError(); });
    Listen(SDKEvent::ChineseIp, [] {
        EventManager::Dispatch(
            EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
            SecondaryConfirmationProperties{.description = Lang::Get(LangID::ChineseIp),
                                            .confirmAction = engine::Application::Quit,
                                            .type = SecondaryConfirmationProperties::Type::NoCancel});
    });
    Listen(SDKEvent::ShowForceUpdateTip, [] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ForceUpdateUI,
                               ForceUpdateProperties{[] { EventManager::Dispatch(SDKEvent::ForceUpdate); }});
    });
    Listen(SDKEvent::ShowAskUpdateTip, [] {
        // Both answers leave as the same event, with the choice as its argument.
        auto answer = [](bool update) { return [update] { EventManager::Dispatch(SDKEvent::AskUpdate, update); }; };
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AskUpdateUI,
                               AskUpdateProperties{answer(true), answer(false)});
    });

    playerBtn.OnClick([this] { OnEnterGame(); });
    coachBtn.OnClick([this] { OnCoachGame(); });
    versusBtn.OnClick([this] { OnVersusGame(); });
    serviceBtn.OnClick([this] { ChangeService(); });
    achievementBtn.OnClick(
        [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AchievementUI, AchievementProperties{}); });
    settingBtn.OnClick(
        [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{false}); });
    recruitBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RecruitUI,
                               RecruitProperties{SDKConfigRecruit::DescText});
    });
    ageBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserPrivacyDetailUI,
                               UserPrivacyProperties{PrivacyType::Age});
    });
    gmBtn.OnClick([this] { OnShowGM(); });
}

// Runs the start-up the first time. Without an SDKManager, as when the screen is shown alone, it is left out.
void LoadingUI::OnPropertiesSet() {
    SetBg();
    // A wait left from an earlier showing would otherwise go on and press the versus button.
    SetWaits(false);
    ShowService();
    // The flag is set only after the first loading, so this reports a return to the title and not
    // the start.
    if (GameManager::Instance().isLoadCompleted) AppEventManager::Logout();
    // If the screen is shown again while the start-up is still running, neither branch is taken,
    // and the SDK is not started twice.
    if (GameManager::Instance().isLoadCompleted || !SDKManager::Instance()) LoadCompleted();
    else if (std::exchange(_firstShow, false)) BeginStart();
}

void LoadingUI::BeginStart() {
    ShowLoginButtons(false);
    progress.SetFill(0);
    // The bar moves by stages, not by measured progress: to 0.2 while the SDK starts, to 0.9 while
    // the game loads, and to the end when an event reports that it has loaded.
    FillTo(0.2, 1);
    auto succeeded = [this] {
        engine::Log("SDK init succ");
        FillTo(0.9, 2);
        GameManager::Instance().StartLoad();
        PrepareAdverts();
    };
    // This path does not call StartLoad, so the mode buttons stay hidden behind the bar.
    auto failed = [] {
        engine::LogError("SDK init failed");
        ErrorTips::RequireNetworkError([] { engine::Start(Tavo::Logger::UploadLog(false, false)); });
    };
    SDKManager::Instance()->Init(succeeded, failed);
}

void LoadingUI::FillTo(double part, double seconds) {
    // If the SDK is ready within the first second, the move to 0.2 is still running. It is stopped
    // so that two animations do not pull at the same bar.
    _loadingAnimation.Kill();
    _loadingAnimation = Fill(progress, part, seconds).Play();
}

// Fills the rest of the bar quickly, then goes on.
void LoadingUI::OnLoaded(bool hasAccount) {
    constexpr double Seconds = 0.1;
    _loadingAnimation.Kill();
    // AfterLoad hangs on the animation, so the bar is full before the buttons take its place.
    _loadingAnimation = Fill(progress, 1, Seconds).Call([this, hasAccount] { AfterLoad(hasAccount); }).Play();
}

void LoadingUI::AfterLoad(bool hasAccount) {
    // A failure to read the account is contained here, so that the title screen still opens.
    if (hasAccount) engine::Guarded("Reading the account", [] { Account::Instance().Load(); });
    // This has to come before LoadCompleted. A BindStateChanged that arrived while the flag was
    // still false would hide the buttons again.
    GameManager::Instance().isLoadCompleted = true;
    LoadCompleted();
    CheckRecruit();
    if (hasAccount) engine::Start(CopyOffers::OfAll());
    Open(ScreenIds::DiamondAnimUI);
}

void LoadingUI::LoadCompleted() {
    constexpr double BelowTheEdge = 120;
    ShowLoginButtons(true);
    uninstallTip.SetActive(true);
    Move(uninstallTip, From(Point{0, BelowTheEdge}), 0.3).Play();
    GameAccount::AccountSilentLogin();
    AudioManager::Instance().PlayBgm(MusicId::MAIN_BGM, MusicId::MAIN_BGM, true);
    // The request is cleared as it is read, so returning to the title does not open the screen
    // again.
    if (std::exchange(GameManager::Instance().isShowRealNameUI, false)) Open(ScreenIds::RealnameVerifyUI);
    if (NotificationPort* notices = NotificationPort::Find()) notices->RequestPermissions();
}

// Shows the name and the club of each mode's last career, and the coach's face.
void LoadingUI::NameCareers() {
    auto tell = [this](const char* mode, const SaveSlots& slots) {
        // These details stay empty if the mode has no last career or reading it fails, and then no
        // old name remains on the button.
        SaveDetails last;
        engine::Guarded("Reading the last career", [&] {
            if (int id = slots.LastPlayed()) last = slots.DetailsOf(id);
        });
        Set(mode, StringUtil::Facts(last.name, last.clubName));
        return last.portrait;
    };
    // The short records are loaded before the slots are asked for their last careers. A device
    // that never had a player skips this.
    if (RecordManager::Instance().HadPlayer())
        engine::Guarded("Reading the careers", [] { RecordManager::Instance().InitMiniRecords(); });
    tell("footballer", SaveSlots::OfFootballers());
    Set("coachFace", tell("coach", SaveSlots::OfCoaches()));
}

void LoadingUI::ShowLoginButtons(bool ready) {
    if (ready) NameCareers();
    barFrame.SetActive(!ready);
    for (const View& view : {modes, View(achievementBtn), View(settingBtn)}) view.SetActive(ready);
    int last = GameManager::LastMode();
    coachBtn.Set("wasLast", last == PlayModelType::Coach);
    versusBtn.Set("wasLast", last == PlayModelType::Versus);
    hotImage.SetActive(!RecordManager::Instance().HadPlayer());
    coachBtn.Set("locked", !RecordManager::Instance().IsCoachModeOpened());
    recruitBtn.SetActive(ready && SDKConfigRecruit::Available());
    ageBtn.SetActive(ready && !Tavo::Globalizer::IsInternationalVersion());
    // The starting value is sent only while no stage is stored, so it does not replace a player's
    // progress.
    if (ready && !engine::Settings::Has(AppEventManager::STAGE_PASS_KEY))
        AppEventManager::SetUserProperties({{"current_stage_pass", 0}});
}

// Shows the background of the player's own country, if it has one.
void LoadingUI::SetBg() {
    // A country without a row leaves the background as it is. If several rows match, the last one
    // wins.
    for (const LoadingBGConfig& row : ConfigList<LoadingBGConfigTable>())
        if (row.Country == Tavo::Platform::GetCountryCode()) bg.Set("place", row.BG);
}

// Shows the notice about jobs at most three times, on different days.
void LoadingUI::CheckRecruit() {
    constexpr int MostTimes = 3;
    RecordManager& records = RecordManager::Instance();
    // Counts of 0, 1 and 2 go on, and 3 stops here. AfterLoad is the only caller, so returning to
    // the title does not show the notice again.
    if (!SDKConfigRecruit::Available() || records.GetRecruitCount() >= MostTimes) return;
    if (IsToday(records.GetLastLoginTime())) return;
    recruitBtn.Click();
    records.SaveRecruit();
}

void LoadingUI::OnEnterGame() {
    AudioManager::Instance().PlaySound(SoundId::START_BTN);
    Enter(PlayModelType::Player, RecordManager::Instance().GetLastPlayerId(), ScreenIds::CreateUI);
}

void LoadingUI::OnCoachGame() {
    AudioManager::Instance().PlaySound(SoundId::START_BTN);
    // A locked coach mode explains itself here and never reaches Begin, so the current mode does
    // not change.
    if (!RecordManager::Instance().IsCoachModeOpened())
        return EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::WarningUI,
                                      WarningUIProperties{PlayModelType::Coach});
    Enter(PlayModelType::Coach, RecordManager::Instance().GetLastPlayedCoachId(), ScreenIds::CoachCreateUI);
}

void LoadingUI::OnVersusGame() {
    AudioManager::Instance().PlaySound(SoundId::START_BTN);
    SetWaits(false);
    // The marks of the last attempt go first, because EnterVersus sets them again only if they
    // still apply.
    versusBtn.Set("isServiceOld", false);
    if (Begin(PlayModelType::Versus)) Start(EnterVersus());
}

// Enters the versus mode. The service has the player's club, or says that he has none. A joined service is first asked
// for the time, because a club may take half a minute to arrive, and nobody should wait that long for a silent one.
engine::Routine<> LoadingUI::EnterVersus() {
    // The optional lets the waiting sign be taken away before the routine ends, so it does not lie
    // over the messages and questions that follow.
    std::optional<Tavo::Waiting> waiting(std::in_place);
    bool isSilent = false;
    // A time of 0 means that no answer came. Without a joined service this question is left out
    // and the login starts at once.
    if (!Tavo::ServiceChoice::JoinedService().empty()) isSilent = co_await VersusService::AskTime() == 0;
    // A silent service keeps UNKNOWN, so it takes the same way as a login that ends with UNKNOWN:
    // the screen stays and waits.
    int state = VersusErrorCode::UNKNOWN;
    if (!isSilent) state = co_await GameManager::Instance().LoginVersus();
    waiting.reset();
    if (state == VersusErrorCode::UNKNOWN) co_return SetWaits(true);
    // If an answer is needed but no claim is open, the state falls through to the general error
    // message, which shows its number.
    if (state == Tavo::ClubKeys::State::MustAsk && Tavo::ClubKeys::OpenClaim())
        co_return AskAboutClaim(*Tavo::ClubKeys::OpenClaim());
    if (state == Tavo::ClubKeys::State::TooOld) co_return versusBtn.Set("isServiceOld", true);
    // Only a missing club and a success get as far as Hide. The other states leave the title
    // screen open, so that the player can try again.
    if (state == VersusErrorCode::CLUB_NOT_EXISTS) Open(ScreenIds::VersusCreateUI);
    else if (state != VersusErrorCode::OK)
        co_return ErrorTips::Show(fmt::format("{}({})", Lang::Get(LangID::RequireNetworkError), state));
    else Report(AppEventManager::VersusLogin);
    Hide();
}

// Asks whether the service is the one that has had the player's club. If not, he founds another one there.
void LoadingUI::AskAboutClaim(const Tavo::ClubKeys::Claim& claim) {
    const auto& [service, former] = claim;
    // Either answer is stored first and then starts EnterVersus anew, so the next login already
    // knows it.
    auto answer = [this](bool isTrue) {
        return [this, isTrue] {
            Tavo::ClubKeys::AnswerClaim(isTrue);
            Start(EnterVersus());
        };
    };
    SecondaryConfirmationProperties question{
        .title = Lang::Get(LangID::VersusIsClubHere), .confirmAction = answer(true), .cancelAction = answer(false)};
    // The text depends on whether the club was last known at this same service or at another one,
    // and it names both.
    question.description = Lang::Get(
        former == service ? LangID::VersusOldClub : LangID::VersusServiceMoved,
        {{"Former", Tavo::ServiceChoice::AsTyped(former)}, {"Service", Tavo::ServiceChoice::AsTyped(service)}});
    question.destroys = true; // a false service would take the club
    question.asksFact = true;
    question.interrupts = true;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

void LoadingUI::SetWaits(bool waits) {
    versusBtn.Set("waits", waits);
    versusBtn.Set("serviceFails", VersusService::HasFailed());
    // The old routine is stopped even when a new one follows, so at most one waits for the
    // service.
    Stop(_waiting);
    if (waits) _waiting = Start(WaitForService());
}

// Presses the button when the service answers. That does nothing while another screen covers this one.
engine::Routine<> LoadingUI::WaitForService() {
    for (;;) {
        co_await VersusService::WaitForAnswer();
        // A press that gets through reaches SetWaits(false) in OnVersusGame, which stops this very
        // routine. The loop goes round again only when the press did nothing.
        versusBtn.Click();
    }
}

void LoadingUI::ShowService() {
    Set("service", Tavo::ServiceChoice::SharedService());
    Set("nextService", Tavo::ServiceChoice::NextService());
    serviceBtn.SetActive(Tavo::ServiceChoice::CanChangeService());
}

// Plays at the other service from now on: a player whose friends' service is silent gets to his own clubs, and back.
// One on another machine hears from the game only when he has agreed.
void LoadingUI::ChangeService() {
    // The wait belongs to the service that is being left, so it ends before the change.
    SetWaits(false);
    Tavo::ServiceChoice::ChangeService();
    // The new service is shown and entered only from this callback, not directly after the change.
    SDKRequestPrivacy::Ask([this] {
        ShowService();
        OnVersusGame();
    });
}

// Opens the saved careers, or the form for a new one.
void LoadingUI::Enter(int mode, int lastPlayed, std::string_view creation) {
    if (!Begin(mode)) return;
    Report(AppEventManager::Login);
    Hide();
    // A last id of 0 means that this mode has no career yet, so the creation form opens instead of
    // the saves.
    Open(lastPlayed ? ScreenIds::SaveUI : creation);
}

// Opens a mode's saves. Fails without an account, because careers could then neither be read nor saved.
bool LoadingUI::Begin(int mode) {
    // This starts as false, so a failure while the records are read counts as unreadable, too.
    bool canBeRead = false;
    engine::Guarded("Reading the careers", [&] {
        RecordManager::Instance().InitMiniRecords();
        canBeRead = AccountServiceManager::Instance().Local().IsLogined();
    });
    if (!canBeRead) {
        ErrorTips::Show(LangID::SavesUnreadable);
        return false;
    }
    // The mode changes only after the check, so a failed attempt leaves the former one in place.
    PlayModel::Type = mode;
    return true;
}

// Opens a screen for developers after enough touches on the game's name, and again at each further one.
void LoadingUI::OnShowGM() {
    // Count stands first in the condition, so it is called at each touch, whatever the access code
    // is.
    if (_gmTouches.Count() >= HiddenTouches::Needed && !GameManager::AccessCode.empty()) Open(ScreenIds::GMReviewUI);
}

} // namespace Kickvale
