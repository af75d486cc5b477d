/*
 * Holds the small dialogs around the start: consent to the privacy terms and their texts, updates,
 * the call for helpers and the warnings about a mode. What should follow an answer is passed in by
 * the opener as an action in the properties, and Run carries it out if there is one. Web and mail
 * addresses come from the environment, and the dialogs adapt when one is missing, for example by
 * quitting instead of updating or by hiding a button.
 */
#include "ui/start/StartDialogs.h"

#include "data/constants/LangID.h"
#include "engine/Application.h"
#include "framework/Environment.h"
#include "framework/TimeUtils.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"
#include "persistence/RecordManager.h"
#include "platform/Ports.h"
#include "ui/common/AudioManager.h"

#include <QString>
#include <QSysInfo>

namespace Kickvale {

using Tavo::ServiceChoice;

namespace {

// Settings of the environment. The publisher of the game sets them.
constexpr const char *PrivacyPage = "privacy_url", *SupportAddress = "support_email", *UpdatePage = "force_update_url";

// A setting that is not there gives an empty text, which the dialogs test for.
std::string AddressOf(const char* what) { return Tavo::Environment::GetValue<std::string>(what, ""); }

const ScreenEntry<UserPrivacyUI> privacyEntry{ScreenIds::UserPrivacyUI, [] { return UserPrivacyUIProperties{}; }};
const ScreenEntry<UserPrivacyDetailUI> detailEntry{ScreenIds::UserPrivacyDetailUI,
                                                   [] { return UserPrivacyProperties{PrivacyType::Privacy}; },
                                                   [] { return UserPrivacyProperties{PrivacyType::Agreement}; },
                                                   [] { return UserPrivacyProperties{PrivacyType::Age}; }};
const ScreenEntry<AskUpdateUI> askEntry{ScreenIds::AskUpdateUI, [] { return AskUpdateProperties{}; }};
const ScreenEntry<ForceUpdateUI> forceEntry{ScreenIds::ForceUpdateUI, [] { return ForceUpdateProperties{}; }};
const ScreenEntry<RecruitUI> recruitEntry{ScreenIds::RecruitUI, [] {
                                              return RecruitProperties{"Can you write a penalty in twelve languages? "
                                                                       "We are looking for translators."};
                                          }};
const ScreenEntry<WarningUI> warningEntry{ScreenIds::WarningUI,
                                          [] { return WarningUIProperties{PlayModelType::Coach}; },
                                          [] { return WarningUIProperties{PlayModelType::Versus}; }};

// Openers may leave an action out, and calling an empty std::function would throw.
void Run(const std::function<void()>& action) {
    if (action) action();
}

void Pop() { AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP); }

void OpenDetail(PrivacyType type) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserPrivacyDetailUI, UserPrivacyProperties{type});
}

} // namespace

UserPrivacyUI::UserPrivacyUI() {
    // The dialog does not close by itself on a press of confirmBtn: it stays, with the button off,
    // until this event arrives.
    Listen(EventConfig::PrivacyConfirm, [this] { Hide(); });
    confirmBtn.OnClick([this] { OnConfirm(); });
    cancelBtn.OnClick(OnCancel);
    agreementBtn.OnClick([] { OpenDetail(PrivacyType::Agreement); });
    privacyBtn.OnClick([] {
        // If the page cannot be opened, the text inside the game is shown instead.
        if (!DesktopPort::Open(AddressOf(PrivacyPage))) OpenDetail(PrivacyType::Privacy);
    });
}

void UserPrivacyUI::OnPropertiesSet() {
    // OnConfirm switched the button off, so it has to be switched on for another opening.
    confirmBtn.SetInteractable(true);
    // The shared service is named only while no other host is set.
    Set("service", ServiceChoice::HasOtherHost() ? "" : ServiceChoice::SharedService());
}

// Leaves the joined service too, so that the next start does not ask again.
void UserPrivacyUI::OnCancel() {
    ServiceChoice::JoinService("");
    engine::Application::Quit();
}

void UserPrivacyUI::OnConfirm() {
    // Switched off first, so that a second press cannot run the action again. The consent is saved
    // before the action, which can then rely on it.
    confirmBtn.SetInteractable(false);
    RecordManager::Instance().SavePrivacy();
    Run(Properties().confirmAction);
}

void UserPrivacyDetailUI::OnPropertiesSet() {
    Pop();
    PrivacyType type = Properties().privacyType;
    titleText.SetText(Lang::Get(type == PrivacyType::Privacy     ? LangID::PrivacyPolicy
                                : type == PrivacyType::Agreement ? LangID::UserAgreement
                                                                 : LangID::AgeAppropriateTips));
    // One of the three texts is shown for each type, in step with the title above.
    privacyText.SetActive(type == PrivacyType::Privacy);
    agreementText.SetActive(type == PrivacyType::Agreement);
    ageText.SetActive(type == PrivacyType::Age);
}

AskUpdateUI::AskUpdateUI() {
    // Takes a pointer to the member, so that the action is read from the properties at the press,
    // although the buttons are connected only once. The dialog hides before the action runs, which
    // leaves the action free to open another screen.
    auto answer = [this](std::function<void()> AskUpdateProperties::*action) {
        Hide();
        Run(Properties().*action);
    };
    confirmBtn.OnClick([answer] { answer(&AskUpdateProperties::confirmAction); });
    // Closing the dialog counts as a no.
    for (const Button& no : {cancelBtn, closeBtn}) no.OnClick([answer] { answer(&AskUpdateProperties::cancelAction); });
}

void AskUpdateUI::OnPropertiesSet() { Pop(); }

ForceUpdateUI::ForceUpdateUI() {
    updateBtn.OnClick([this] { // the dialog stays open, because the game cannot go on
        if (AddressOf(UpdatePage).empty()) engine::Application::Quit();
        else Run(Properties().action);
    });
}

void ForceUpdateUI::OnPropertiesSet() {
    Pop();
    // Asks for the same setting as the button does, so the layout can show whether a press will
    // update or quit.
    Set("hasAddress", !AddressOf(UpdatePage).empty());
}

RecruitUI::RecruitUI() {
    // Read once, when the dialog is built. Without an address both the text and the button are
    // hidden.
    std::string address = AddressOf(SupportAddress);
    emailText.SetActive(!address.empty());
    emailText.SetText(Lang::Get(LangID::ServiceEmail, {{"Email", address}}));
    confirmBtn.SetActive(!address.empty());
    confirmBtn.OnClick([this, address] {
        Hide();
        std::string now = Tavo::TimeUtils::ToTimeStr(Tavo::TimeUtils::Now(), Tavo::TimeUtils::TimeFormat);
        // The subject tells the version, the system and the time, so that the sender need not
        // write them.
        std::string about = fmt::format("{} {}, {}, {}", engine::Application::ProductName, engine::Application::Version,
                                        QSysInfo::prettyProductName().toStdString(), now);
        DesktopPort::Open(Tavo::Url::WithQuery("mailto:" + address, {{"subject", about}}));
    });
}

WarningUI::WarningUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

// Both tips are set at every opening, so that none is left from the mode before. Any other mode
// shows neither.
void WarningUI::OnPropertiesSet() {
    coachTip.SetActive(Properties().WarningType == PlayModelType::Coach);
    versusTip.SetActive(Properties().WarningType == PlayModelType::Versus);
}

} // namespace Kickvale
