/*
 * Carries out what the player decides about his accounts: logging in to the game service, deleting
 * his data, and answering the dialogs about a lost binding or session. The dialogs go out as
 * events through Ask, and their buttons call back into the functions here. Whatever changes the
 * saves or the session ends with LoadRecords, which asks the game through GamePort to read them
 * again; without a GamePort that step is skipped.
 */
#include "platform/account/GameAccount.h"

#include "data/common/PlatformPorts.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/Platform.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/RecordManager.h"
#include "platform/Ports.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/ThirdAccountManager.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

using Tavo::TavoHttpService;

namespace {

AccountService& GameService() { return AccountServiceManager::Instance().Get(AccountServiceType::GooglePlayGame); }

void ReportAchievements() {
    if (GamePort* game = GamePort::Find()) game->ReportAchievements();
}

void LoadRecords() {
    if (GamePort* game = GamePort::Find()) game->LoadRecords();
}

void DeleteSaves() {
    if (GamePort* game = GamePort::Find()) game->ClearAchievements();
    RecordManager::Instance().DeleteStorage();
    DiamondServiceManager::Instance().ResetLocalDiamond();
}

void Ask(SecondaryConfirmationProperties question) {
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

engine::Routine<> RenewSession() {
    AccountService& account = AccountServiceManager::Instance().Local();
    auto reply = co_await ThirdAccountManager::RemoteResetSession(account.AccountId());
    // An empty reply leaves the old session in place; the records are loaded in both cases.
    if (!reply.session.empty()) account.SetSession(reply.session);
    LoadRecords();
}

} // namespace

void GameAccount::AccountLogin(std::function<void()> callback) {
    GameService().Login([callback = std::move(callback)](bool logined) {
        engine::Log("login Result: {}", logined);
        if (!logined) return;
        // This flag is what lets AccountSilentLogin try at all, so a player who never logged in
        // here is not logged in silently.
        RecordManager::Instance().SetGooglePlayLogin();
        ReportAchievements();
        if (callback) callback();
    });
}

void GameAccount::AccountSilentLogin() {
    if (!RecordManager::Instance().GetGooglePlayLogin()) return;
    GameService().SilentLogin([](bool logined) {
        if (logined) ReportAchievements();
    });
}

void GameAccount::DeleteLocalStorage() {
    DeleteSaves();
    DiamondServiceManager::Instance().ForgetMissingAdditions();
    ThirdAccountManager::UnbindAllAThirdAccount();
    UserPort::WCProfileUri.clear();
    if (NotificationPort* notices = NotificationPort::Find()) notices->ClearAllNotifications();
    AccountService& account = AccountServiceManager::Instance().Local();
    // The order matters: deleting empties the ids, and the silent login then makes a new account
    // before its callback loads the records. Loading earlier would read them while the old account
    // was still in use.
    account.DeleteAccount();
    account.SilentLogin([](bool) { LoadRecords(); });
}

engine::Routine<int> GameAccount::DeleteAtBackend() {
    AccountService& account = AccountServiceManager::Instance().Local();
    int state = co_await ThirdAccountManager::RemoteDelete(account.AccountId());
    // On failure nothing on the device has changed, so the call can be repeated with the same
    // account id.
    if (state != TavoHttpService::Error::SUCC) co_return state;
    account.DeleteAccount();
    Tavo::ServiceChoice::ForgetServices();
    Tavo::Platform::ForgetDeviceId();
    RecordManager::Instance().SetAccountId("");
    co_return state;
}

void GameAccount::UserAllUnbinded() {
    Ask({.description = Lang::Get(LangID::NoBindTip),
         .confirmAction = DeleteLocalStorage,
         .type = SecondaryConfirmationProperties::Type::NoCancel});
}

// Cancelling this question opens the second, and cancelling that one leads back here. Confirming
// either renews the session, but here the saves are deleted first, while the second keeps them.
void GameAccount::UserSessionExpired1() {
    Ask({.description = Lang::Get(LangID::SessionExpired1),
         .confirmAction =
             [] {
                 DeleteSaves();
                 engine::Start(RenewSession());
             },
         .cancelAction = UserSessionExpired2,
         .destroys = true});
}

void GameAccount::UserSessionExpired2() {
    Ask({.description = Lang::Get(LangID::SessionExpired2),
         .confirmAction = [] { engine::Start(RenewSession()); },
         .cancelAction = UserSessionExpired1});
}

} // namespace Kickvale
