#pragma once

#include "platform/account/AccountService.h"

namespace Kickvale {

// The device's own account, made at the first login without a question. The saves' copies and the diamonds belong to
// it. After a login from outside the device goes on with the account that it has at the backend.
class AccountServiceLocal : public AccountService {
public:
    bool IsLogined() const override { return !_account.empty() && !_deviceId.empty(); }
    std::string AccountId() const override { return _account; }
    std::string DeviceId() const override { return _deviceId; }
    std::string Session() const override { return _session; }

    void SilentLogin(Answer callback) override;
    void Login(Answer callback) override { SilentLogin(std::move(callback)); }
    void Logout() override {} // the device stays what it is

    void DeleteAccount() override; // the next login makes a new one
    void SaveAccountAndDeviceId(const std::string& accountId, const std::string& deviceId) override;
    void SetSession(const std::string& session) override;

private:
    std::string _account, _deviceId, _session;
};

} // namespace Kickvale
