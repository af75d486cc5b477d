#pragma once

#include "platform/account/AccountService.h"

namespace Kickvale {

// The device's own account, which the first login makes without asking the player. The copies of the saves and the
// diamonds belong to it. After an outside login the device uses the account that the player has at the service.
class AccountServiceLocal : public AccountService {
public:
    bool IsLogined() const override { return !_account.empty() && !_deviceId.empty(); }
    std::string AccountId() const override { return _account; }
    std::string DeviceId() const override { return _deviceId; }
    std::string Session() const override { return _session; }

    void SilentLogin(Answer callback) override;
    void Login(Answer callback) override { SilentLogin(std::move(callback)); }
    void Logout() override {} // a device cannot leave its own account

    void DeleteAccount() override; // the next login makes a new one
    void SaveAccountAndDeviceId(const std::string& accountId, const std::string& deviceId) override;
    void SetSession(const std::string& session) override;

private:
    std::string _account, _deviceId, _session;
};

} // namespace Kickvale
