#pragma once

#include "persistence/DeviceConfig.h"

#include <string>

namespace Kickvale {

// The account of this device, as its requests name it, and what was done once for it.
class DeviceAccount {
public:
    std::string GetAccountId() const { return _config.Config().accountId; }
    void SetAccountId(const std::string& accountId) { _config.Set(&SaveConfig::accountId, accountId); }
    static std::string GetTmpAccountId(); // a random id that is kept until there is an account

    // The wallet at the service has answered once. From then on the account file does not count.
    bool DiamondHasSynced() const { return _config.Config().diamondHasSynced; }
    void SaveDiamondHasSynced() { _config.Set(&SaveConfig::diamondHasSynced, true); }

    // The player has logged in to the platform's game service before: later starts do it silently.
    bool GetGooglePlayLogin() const { return _config.Config().googlePlayLogin; }
    void SetGooglePlayLogin() { _config.Set(&SaveConfig::googlePlayLogin, true); }
    bool GetGameCenterLogin() const { return _config.Config().gameCenterLogin; }
    void SetGameCenterLogin() { _config.Set(&SaveConfig::gameCenterLogin, true); }

    // Sends the profile of the outside account that is bound, once.
    static void UploadWechatQQUserInfo();

protected:
    explicit DeviceAccount(DeviceConfig& config) : _config(config) {}

    static void ForgetTmpAccountId();

private:
    DeviceConfig& _config;
};

} // namespace Kickvale
