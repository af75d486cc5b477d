/*
 * Shows the settings and passes most of the work on: to AudioManager for sound, to AccountBinding
 * for logins and deletion, and to other screens for codes and languages. OnPropertiesSet decides
 * which buttons appear, depending on whether a career is open. The account part is filled
 * separately by UpdateThirdLoginButtons, which runs on opening and again on BindStateChanged,
 * because a binding can finish while the screen is open. Handlers that may outlast the screen use
 * singletons or copies instead of its members.
 */
#include "ui/settings/UserSetUI.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/Globalizer.h"
#include "framework/Logger.h"
#include "framework/StringUtils.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/AccountCareers.h"
#include "persistence/RecordManager.h"
#include "platform/account/ThirdAccountManager.h"
#include "shell/CopyOffers.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"
#include "ui/common/ReturnToSaves.h"
#include "ui/modes/PlayMode.h"
#include "ui/settings/AccountBinding.h"
#include "ui/settings/DeleteAccountConfirmationUI.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Kickvale {

namespace {

const ScreenEntry<UserSetUI> entry{ScreenIds::UserSetUI, [] { return UserSetProperties{.inGame = true}; },
                                   [] { return UserSetProperties{.inGame = false}; }};

// The version as digits only, as support asks for it.
std::string VersionCode() {
    // Version "1.2.3" with a minor_version of "45" gives "12345".
    std::string version(engine::Application::Version);
    std::erase(version, '.');
    return version + Tavo::Environment::GetValue<std::string>("minor_version", "");
}

std::string AccountId() {
    // Until the account has an id, the temporary one stands in for it, both on screen and on the
    // clipboard.
    RecordManager& records = RecordManager::Instance();
    std::string id = records.GetAccountId();
    return id.empty() ? records.GetTmpAccountId() : id;
}

} // namespace

void ThirdLoginItem::Show(ThirdLoginType type, int) {
    auto binding = ThirdAccountManager::GetBinding(type);
    Set("platform", AccountBinding::NameOf(type));
    Set("isBound", binding.has_value());
    userName.SetText(binding ? binding->user.name : "");
    // Only the platform is captured, so the handler doesn't depend on this row, which is filled
    // again when the bindings change.
    btn.OnClick([type] { AccountBinding::Instance().OnThirdBtnImpl(type); });
}

UserSetUI::UserSetUI() : Panel({}, "UserSetUI") {
    Listen(EventConfig::BindStateChanged, [this] { UpdateThirdLoginButtons(); });
    // Setting the toggle in OnPropertiesSet may also end up here. The comparison keeps that from
    // writing back a value that is already set; the sound toggle below does the same.
    bgmOpenBtn.OnChange([](bool on) {
        if (on != AudioManager::Instance().BgmSet()) AudioManager::Instance().SetBgmSet(on);
    });
    soundOpenBtn.OnChange([](bool on) {
        if (on != AudioManager::Instance().SoundSet()) AudioManager::Instance().SetSoundSet(on);
    });
    idPanelBtn.OnClick([this] { OnIdPanelClick(); });
    redeemBtn.OnClick([this] { GoTo(ScreenIds::RedeemUI); });
    languageBtn.OnClick([this] { GoTo(ScreenIds::LanguageUI); });
    logBtn.OnClick([this] { engine::Start(OnLog()); });
    returnBtn.OnClick([this] { OnReturn(); });
    copiesBtn.OnClick([this] {
        Hide();
        engine::Start(CopyOffers::RestoreAll());
    });
    logoutBtn.OnClick([] { AccountBinding::Instance().OnBtnLogOut(); });
    // Nothing of this screen is captured, since the action runs only after the confirmation dialog
    // has closed.
    deleteBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::DeleteAccountConfirmationUI,
                               DeleteAccountConfirmationProperties{[] { AccountBinding::Instance().DeleteAccount(); }});
    });
}

void UserSetUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    bgmOpenBtn.SetOn(AudioManager::Instance().BgmSet());
    soundOpenBtn.SetOn(AudioManager::Instance().SoundSet());
    versionCodeText.SetText(VersionCode());
    serverNumText.SetText(GlobalizationResource::GetServerString());
    languageBtn.SetActive(Tavo::Globalizer::IsInternationalVersion());
    redeemBtn.SetActive(IsEnableRedeem());
    returnBtn.SetActive(Properties().inGame);
    // Copies are offered only outside a career, and only if there is at least one to restore.
    copiesBtn.SetActive(!Properties().inGame && !AccountCareers::IdsOnOtherDevices().empty());
    // The data folder is shown only when there is no other host; otherwise the value is empty.
    Set("folder", Tavo::ServiceChoice::HasOtherHost() ? "" : engine::Application::DataDirectory().string());
    Set("hasCareers", PlayMode::Current().screens.exit == ScreenIds::SaveUI);
    UpdateThirdLoginButtons();
}

// Shows the platforms that this device can log in with, and those that the account is bound to.
void UserSetUI::UpdateThirdLoginButtons() {
    accountIdText.SetText(AccountId());
    std::vector<ThirdLoginType> platforms;
    // The order here is the order of the rows. A bound platform is listed even if this device
    // can't log in with it, so the player can still see the binding and use its button.
    for (ThirdLoginType type : {ThirdLoginType::Google, ThirdLoginType::Apple, ThirdLoginType::FaceBook,
                                ThirdLoginType::QQ, ThirdLoginType::Wechat, ThirdLoginType::Quillo})
        if (ThirdLoginManager::Instance().IsSupportThirdLogin(type) || ThirdAccountManager::IsBinded(type))
            platforms.push_back(type);
    loginBtns.SetData(platforms);
    noLogins.SetActive(platforms.empty());
    logoutBtn.SetActive(AccountBinding::GetBindAppCount() > 0);
}

// The backend names the last version that takes codes.
bool UserSetUI::IsEnableRedeem() {
    // Codes need an open career and a real account id; a temporary id isn't enough.
    if (!Properties().inGame || RecordManager::Instance().GetAccountId().empty()) return false;
    bool enabled = false;
    // The result stays false unless the comparison is reached and succeeds, so a value that can't
    // be read leaves the button hidden.
    engine::Guarded("enable_redeem", [&] {
        std::string last = Tavo::Environment::GetValue<std::string>("enable_redeem", "0.0.0");
        // The named version itself still counts: with "1.4.0", game versions 1.3.0 and 1.4.0 show
        // the button and 1.5.0 doesn't. The default of "0.0.0" hides it for any higher version.
        enabled = Tavo::Utils::VersionToInt(last) >= Tavo::Utils::VersionToInt(engine::Application::Version);
    });
    return enabled;
}

void UserSetUI::OnIdPanelClick() {
    // Takes the text from the field, so what is copied is exactly what the player sees.
    QGuiApplication::clipboard()->setText(QString::fromStdString(accountIdText.GetText()));
    ErrorTips::Show(LangID::ClipBoardTip);
}

void UserSetUI::GoTo(std::string_view screen) {
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, screen);
}

void UserSetUI::OnReturn() {
    Hide();
    AskToReturnToSaves();
}

// Sends the log together with the saves, so that developers can look at the same career. The player may close the
// settings meanwhile.
engine::Routine<> UserSetUI::OnLog() {
    constexpr double Pause = 6; // seconds in which the service takes no other log
    // Without another host there is nowhere to send the log, so the player is told its path and
    // the button stays usable.
    if (!Tavo::ServiceChoice::HasOtherHost())
        co_return EventManager::Dispatch(
            EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
            SecondaryConfirmationProperties{
                .description = Lang::Get(LangID::LogIsHere, {{"Path", Tavo::Logger::GetLogPath().string()}}),
                .type = SecondaryConfirmationProperties::Type::NoCancel});
    // The routine keeps its own copy of the button because the screen may be gone after a wait.
    // Past the first co_await, no member of the screen may be used.
    Button button = logBtn;
    button.SetInteractable(false);
    bool arrived = co_await Tavo::Logger::SendLog(false, true);
    ErrorTips::Show(arrived ? LangID::LogSent : LangID::LogNotSent);
    // The pause follows a failed attempt too, so the button comes back six seconds after the
    // result is shown, whatever it was.
    co_await engine::Seconds(Pause);
    button.SetInteractable(true);
}

} // namespace Kickvale
