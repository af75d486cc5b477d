#pragma once

#include <functional>
#include <string>

namespace Kickvale {

// One kind of account.
class AccountService {
public:
    using Answer = std::function<void(bool logined)>;

    virtual ~AccountService() = default;
    virtual bool IsLogined() const = 0;
    virtual std::string AccountId() const = 0;
    virtual std::string DeviceId() const { return {}; } // a secret: never log it. Platform::GetDeviceId is another id
    virtual std::string Session() const { return {}; }
    virtual std::string Token() const { return {}; } // for the platform's own services

    // Silently: without asking the player anything.
    virtual void SilentLogin(Answer callback) = 0;
    virtual void Login(Answer callback) = 0;
    virtual void Logout() = 0;
    virtual void DeleteAccount() {}

    // Takes over the account that the service names after an outside login.
    virtual void SaveAccountAndDeviceId(const std::string&, const std::string&) {}
    virtual void SetSession(const std::string&) {}
};

} // namespace Kickvale
