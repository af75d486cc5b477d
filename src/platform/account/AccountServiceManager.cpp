/*
 * Keeps one AccountService per kind and answers for an absent kind with an object whose logins
 * fail, so callers need no null check.
 */
#include "platform/account/AccountServiceManager.h"

#include "engine/Log.h"
#include "platform/account/AccountServiceLocal.h"

namespace Kickvale {

namespace {

// Indexed by the enum's value, as Facebook = 2 gives the third name. A new kind needs its name at
// the same position.
constexpr const char* TypeNames[] = {"Local", "GooglePlay", "Facebook", "GooglePlayGame", "GameCenter", "Tembry"};

struct NoAccount : AccountService {
    bool IsLogined() const override { return false; }
    std::string AccountId() const override { return {}; }
    void SilentLogin(Answer callback) override { callback(false); }
    void Login(Answer callback) override { callback(false); }
    void Logout() override {}
};

} // namespace

const char* NameOf(AccountServiceType type) { return TypeNames[static_cast<size_t>(type)]; }

AccountServiceManager::AccountServiceManager() {
    AddAccountService(AccountServiceType::Local, std::make_unique<AccountServiceLocal>());
}

void AccountServiceManager::AddAccountService(AccountServiceType type, std::unique_ptr<AccountService> service) {
    // A second service of the same kind replaces the first and destroys it, so references from Get
    // to the first end here.
    _accountServiceDict[type] = std::move(service);
}

AccountService& AccountServiceManager::Get(AccountServiceType type) const {
    if (const auto* service = Tavo::Find(_accountServiceDict, type)) return **service;
    engine::LogWarning("Invalid Account Service Type: {}", NameOf(type));
    static NoAccount none;
    return none;
}

} // namespace Kickvale
