/*
 * Ties the local account to accounts of outside services, and unties, logs out or deletes it. A
 * click passes Begin, which keeps a second login away, and then starts an attempt, a coroutine
 * that returns the text of its problem or an empty one. Run awaits it and hands the text to End,
 * which frees the lock and the waiting panel. The backend is asked first and the local binding
 * changed after its consent, so a failed step leaves the local one as it was.
 */
#include "ui/settings/AccountBinding.h"

#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "framework/net/ClubKeys.h"
#include "persistence/Account.h"
#include "persistence/RecordManager.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/GameAccount.h"
#include "platform/account/ThirdAccountManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "shell/CopyOffers.h"
#include "shell/GameManager.h"

namespace Kickvale {

using engine::Routine;
using Tavo::EventManager;

namespace {

constexpr int64_t LongestLogin = 60; // seconds until another login may begin

// Answers of the backend.
struct State {
    static constexpr int Done = 0, SessionIsOver = 1002, NoAccount = 1003, BoundElsewhere = 10001, NotBound = 10002,
                         Refused = 10003;
};

// Picked by the value of ThirdLoginType, so the order must stay the same as in the enum. The loops
// in this code also rely on the last name being the last value.
constexpr const char* TypeNames[] = {"None", "Facebook", "Apple", "Google", "WeChat", "QQ", "Quillo"};

AccountService& Local() { return AccountServiceManager::Instance().Local(); }

// The kind of brackets around the number tells the developers which step failed.
std::string NetworkError(std::string_view open, int state, std::string_view close) {
    // A state of 10003 ends the message with <10003> if the remote login failed, and with
    // [-10003-] if the binding of a used account did.
    return fmt::format("{} {}{}{}", Lang::Get(LangID::ErrorNetWork), open, state, close);
}
std::string SystemError(int code) { return fmt::format("{} {}", Lang::GetSystemError(), code); }

// An account that is gone or not bound counts as success, since nothing is left to undo. So
// unbinding can be repeated if the answer to the first try got lost.
bool IsUnbound(int state) { return state == State::Done || state == State::NoAccount || state == State::NotBound; }

Routine<bool> LoginLocal() {
    engine::Later<bool> answer;
    // Turns the callback into something to await. The lambda holds its own copy of the answer, as
    // the call may return before the login is done.
    Local().Login([answer](bool logined) { answer.Resolve(logined); });
    bool logined = co_await answer;
    co_return logined;
}

// Nobody has played here yet, so there is nothing to lose by going on with another account.
bool IsUnused() {
    const RecordManager& records = RecordManager::Instance();
    return !Local().IsLogined() || (!records.HadPlayer() && !records.HadCoach() && !AccountBinding::GetBindAppCount());
}

void GoOnWith(const ThirdAccountManager::LoginReply& reply) {
    // The new ids must be in place before Bound is called, because it reads the account id from
    // here.
    Local().SaveAccountAndDeviceId(reply.accountId, reply.deviceId);
    Local().SetSession(reply.session);
    DiamondServiceManager::Instance().ResetLocalDiamond();
    GameManager::Instance().LoadRecords();
    RecordManager::Instance().SetAccountId(reply.accountId);
    Account::Instance().Load();
    // Not awaited, so the login can finish while the offers are still being copied.
    engine::Start(CopyOffers::OfAll());
}

void Bound(ThirdLoginType type, const ThirdUser& user) {
    // Notes the binding on this device. The callers come here only after the backend has answered
    // Done.
    ThirdAccountManager::BindThirdAccount(type, user, Local().AccountId());
    EventManager::Dispatch(EventConfig::BindStateChanged);
}

// Opens the first screen before it deletes the account, so that this screen gets the event about the new account.
Routine<> BeginAnew() {
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::UserSetUI);
    // The logout is awaited, so that the local storage is not deleted while it is still under way.
    co_await GameManager::Instance().Logout();
    GameManager::ForgetLastMode();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::LoadingUI);
    GameAccount::DeleteLocalStorage();
    EventManager::Dispatch(EventConfig::BindStateChanged);
}

void Ask(std::string question, std::function<void()> yes, std::function<void()> no = {}) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = std::move(question),
                                                           .confirmAction = std::move(yes),
                                                           .cancelAction = std::move(no),
                                                           .destroys = true,
                                                           .speaker = "lawyer"}); // saves get deleted here
}

} // namespace

int AccountBinding::GetBindAppCount() {
    int count = 0;
    // Starts at 1 to leave out None. Each bound type adds 1, as true counts as 1.
    for (int type = 1; type <= static_cast<int>(ThirdLoginType::Quillo); ++type)
        count += ThirdAccountManager::IsBinded(static_cast<ThirdLoginType>(type));
    return count;
}

std::string AccountBinding::NameOf(ThirdLoginType type) { return TypeNames[static_cast<size_t>(type)]; }

bool AccountBinding::Begin(ThirdLoginType type) {
    int64_t now = Tavo::TimeUtils::Now();
    // The time limit frees the buttons if a service does not call back. After a login begun at
    // second 1000, a click at 1059 is refused and one at 1060 goes through.
    if (CurLoginType != ThirdLoginType::None && now - LoginTimeInSec < LongestLogin) {
        engine::Log("Busy, Try Later!");
        return false;
    }
    CurLoginType = type;
    LoginTimeInSec = now;
    return true;
}

// The attempt is taken by value and so lives in this coroutine, which goes on after its caller has
// returned.
Routine<> AccountBinding::Run(Attempt attempt) {
    std::string problem;
    try {
        problem = co_await attempt;
    } catch (const std::exception& error) {
        engine::LogError("Catch Exception: {}", error.what());
        // An exception becomes an ordinary problem, so End is reached in this case too, and
        // neither the lock nor the waiting panel stays behind.
        problem = Lang::GetSystemError();
    }
    End(problem);
}

void AccountBinding::BlockScreen(bool canClose) {
    // While a panel is up, another call changes nothing: the first one stays, with its own
    // canClose.
    if (!_waiting) _waiting.emplace(NetworkDelayProperties{false, canClose});
}

void AccountBinding::End(const std::string& problem) {
    CurLoginType = ThirdLoginType::None;
    _waiting.reset();
    // An empty text stands for success or for a cancelled login, and shows nothing.
    if (!problem.empty()) ErrorTips::Show(problem);
}

void AccountBinding::OnThirdBtnImpl(ThirdLoginType type) {
    if (!Begin(type)) return;
    // The same button binds and unbinds. The lock from Begin is then held while the question is
    // open.
    if (ThirdAccountManager::IsBinded(type)) return ShowUnbindConfirm(type);
    BlockScreen(false);
    ThirdLoginManager::Instance().Login(
        type, [this, type](ThirdUser user) { engine::Start(Run(OnThirdLoginSuccess(type, std::move(user)))); },
        [this](int code, const std::string& message) {
            engine::Log("The login failed: {} {}", code, message);
            // No attempt has started yet, so End is called directly. A player who cancels the
            // login himself gets no error.
            End(code == ThirdLoginErrCode::UserCanceled ? "" : NetworkError("{", code, "}"));
        });
}

AccountBinding::Attempt AccountBinding::OnThirdLoginSuccess(ThirdLoginType type, ThirdUser user) {
    if (user.userId.empty()) co_return SystemError(-30004);
    // A used account is kept and gets the binding. An unused one gives way to the account that the
    // outside login already has, and if there is none, one is created.
    if (!IsUnused()) {
        std::string problem = co_await BindNewAccount(type, user);
        co_return problem;
    }
    ThirdAccountManager::LoginReply reply = co_await ThirdAccountManager::RemoteLogin(type, user.userId, "");
    if (reply.state == State::NotBound) {
        std::string problem = co_await CreateNewAccount(type, user);
        co_return problem;
    }
    if (reply.state == State::Refused) co_return Lang::Get(LangID::AlreadyBind);
    if (reply.state != State::Done) co_return NetworkError("<", reply.state, ">");
    // Before Bound, so that the binding is noted for the account from the reply and not for the
    // one left behind.
    GoOnWith(reply);
    Bound(type, user);
    co_return "";
}

// The first binding uploads the saves before, because only this device has them.
AccountBinding::Attempt AccountBinding::BindNewAccount(ThirdLoginType type, ThirdUser user) {
    bool isFirst = ThirdAccountManager::GetLastBindThirdType() == ThirdLoginType::None;
    bool logined = co_await LoginLocal();
    if (!logined) co_return SystemError(-30003);
    if (isFirst) {
        // Must succeed before the binding. If the upload fails, the attempt ends here and nothing
        // has been bound at the backend.
        bool saved = co_await RecordManager::Instance().UploadLocalRecords("");
        if (!saved) co_return SystemError(-30002);
    }
    int state =
        co_await ThirdAccountManager::RemoteBind(type, user.userId, user.name, Local().AccountId(), Local().DeviceId());
    if (state == State::BoundElsewhere) co_return Lang::Get(LangID::AlreadyBind);
    if (state != State::Done) co_return NetworkError("[-", state, "-]");
    // The account stays the same, so unlike the other two ways of binding this one needs no
    // GoOnWith.
    Bound(type, user);
    co_return "";
}

// Binds the local account to the outside one, then logs in through it and goes on with the ids and
// the session of that reply. A failure in between leaves no local binding.
AccountBinding::Attempt AccountBinding::CreateNewAccount(ThirdLoginType type, ThirdUser user) {
    bool logined = co_await LoginLocal();
    if (!logined) co_return SystemError(-30001);
    // Kept as a copy, so that the binding and the login after it name the same account, whatever
    // happens during the waits.
    std::string account = Local().AccountId();
    int state = co_await ThirdAccountManager::RemoteBind(type, user.userId, user.name, account, Local().DeviceId());
    if (state == State::BoundElsewhere) co_return Lang::Get(LangID::AlreadyBind);
    if (state != State::Done) co_return NetworkError("[", state, "]");
    ThirdAccountManager::LoginReply reply = co_await ThirdAccountManager::RemoteLogin(type, user.userId, account);
    if (reply.state != State::Done) co_return NetworkError("(", reply.state, ")");
    GoOnWith(reply);
    Bound(type, user);
    co_return "";
}

void AccountBinding::ShowUnbindConfirm(ThirdLoginType type) {
    // The last binding gets another question, because giving it up makes UnbindImpl delete the
    // local account and begin anew.
    LangID question = GetBindAppCount() > 1 ? LangID::UnBindTip : LangID::UnBindAllTip;
    Ask(
        Lang::Get(question, {{"ThirdApp", NameOf(type)}}),
        [this, type] {
            // Blocks the screen only after the player has said yes; until then the question has to
            // stay usable.
            BlockScreen(true);
            engine::Start(Run(UnbindImpl(type)));
        },
        [this] { CurLoginType = ThirdLoginType::None; });
}

AccountBinding::Attempt AccountBinding::UnbindImpl(ThirdLoginType type) {
    auto binding = ThirdAccountManager::GetBinding(type);
    // The binding may have gone while the question was open. Then there is nothing to do, and that
    // is no problem.
    if (!binding) co_return "";
    int state = co_await ThirdAccountManager::RemoteUnbind(type, binding->user.userId, Local().AccountId());
    if (!IsUnbound(state)) co_return NetworkError("<-", state, "->");
    ThirdAccountManager::UnbindThirdAccount(type);
    EventManager::Dispatch(EventConfig::BindStateChanged);
    // Counted after the local unbinding: with two bound accounts 1 is left and the game goes on,
    // with one 0 is left and it starts afresh.
    if (GetBindAppCount() == 0) co_await BeginAnew();
    co_return "";
}

void AccountBinding::OnBtnLogOut() {
    Ask(Lang::Get(LangID::LogoutTip), [] { engine::Start(BeginAnew()); });
}

void AccountBinding::DeleteAccount() {
    BlockScreen(true);
    // A second click while the deletion runs does not start another. The handle is kept for this
    // check, as deletion does not use the lock from Begin.
    if (!_routines.IsRunning(_deletion)) _deletion = _routines.Start(Run(DeleteEverywhere()));
}

// Unbinds the outside accounts first: one that stays bound would keep the whole account.
AccountBinding::Attempt AccountBinding::DeleteEverywhere() {
    for (int number = 1; number <= static_cast<int>(ThirdLoginType::Quillo); ++number) {
        auto type = static_cast<ThirdLoginType>(number);
        auto binding = ThirdAccountManager::GetBinding(type);
        if (!binding) continue;
        int state = co_await ThirdAccountManager::RemoteUnbind(type, binding->user.userId, Local().AccountId());
        // Stops at the first failure. The accounts already unbound stay so, and the next try
        // passes over them and goes on with the rest.
        if (!IsUnbound(state)) co_return NetworkError("<-", state, "->");
        ThirdAccountManager::UnbindThirdAccount(type);
        ThirdLoginManager::Instance().Logout(type);
        EventManager::Dispatch(EventConfig::BindStateChanged);
    }
    std::vector<std::string> silent = co_await Tavo::ClubKeys::DeleteClubs(SDKRequestPrivacy::HasAgreed());
    // The list names the services where clubs could not be deleted. If it is empty, no further
    // question is needed.
    if (silent.empty()) {
        std::string problem = co_await DeleteAtBackend();
        co_return problem;
    }
    // This attempt ends while the question is open, and End takes its waiting panel away. A yes
    // therefore blocks the screen again and starts a routine of its own; without it the account at
    // the backend stays.
    Ask(Lang::Get(LangID::ClubNotDeleted, {{"Service", StringUtil::List(silent)}}), [this] {
        BlockScreen(true);
        _deletion = _routines.Start(Run(DeleteAtBackend()));
    });
    co_return "";
}

AccountBinding::Attempt AccountBinding::DeleteAtBackend() {
    int state = co_await GameAccount::DeleteAtBackend();
    // The saves on this device are deleted only after the backend has confirmed. On a failure the
    // player keeps them and can try again.
    if (state != State::Done) co_return Lang::Get(LangID::AccountNotDeleted);
    co_await BeginAnew();
    co_return "";
}

} // namespace Kickvale
