#pragma once

#include "framework/OrderedMap.h"
#include "framework/Ports.h"
#include "framework/Singleton.h"
#include "platform/account/AccountService.h"

#include <memory>

namespace Kickvale {

enum class AccountServiceType { Local = 0, GooglePlay, Facebook, GooglePlayGame, GameCenter, Tembry };
const char* NameOf(AccountServiceType type);

// All accounts that this device has, by their kind. The game itself brings the local one; code that brings others adds
// them here.
class AccountServiceManager : public Tavo::Singleton<AccountServiceManager>, public Tavo::AccountPort {
public:
    AccountServiceManager();

    void AddAccountService(AccountServiceType type, std::unique_ptr<AccountService> service);

    // A kind that was not added has no ids, and its logins fail.
    AccountService& Get(AccountServiceType type) const;
    AccountService& Local() const { return Get(AccountServiceType::Local); }

    std::string GetLocalDeviceId() override { return Local().DeviceId(); }

private:
    Tavo::OrderedMap<AccountServiceType, std::unique_ptr<AccountService>> _accountServiceDict;
};

} // namespace Kickvale
