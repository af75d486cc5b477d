#include "platform/account/AccountServiceLocal.h"

#include "engine/core/Log.h"
#include "framework/Codecs.h"
#include "framework/storage/StorageManager.h"

namespace Kickvale {

using Tavo::StorageManager;

namespace {

constexpr const char *AccountFile = "account.txt", *DeviceFile = "deviceId.txt", *SessionFile = "session.txt";

// The device's secret: the keys to the player's versus clubs are made from it and the account's id. The service gets it
// when the account is bound, and gives it to the player's other devices.
std::string NewSecret() { return Tavo::CodecUtils::Hex(Tavo::CodecUtils::RandomBytes(32)); }

// A text that cannot be written still counts for this run.
void Keep(const char* file, const std::string& text) {
    engine::Guarded(file, [&] { StorageManager::Instance().Store(file, text); });
}

// None when the file cannot be read.
std::optional<std::string> Read(const char* file) {
    return StorageManager::Instance().Exists(file) ? StorageManager::Instance().Load(file) : "";
}

// Makes a new text only when there is none. A file that cannot be read now may be readable at the next start, so it is
// not replaced, and this run has no account.
std::string ReadOrMake(const char* file, std::string (*make)()) {
    std::optional<std::string> text = Read(file);
    if (text && text->empty()) Keep(file, *(text = make()));
    return text.value_or("");
}

} // namespace

void AccountServiceLocal::SilentLogin(Answer callback) {
    _account = ReadOrMake(AccountFile, Tavo::CodecUtils::NewGuid);
    _deviceId = ReadOrMake(DeviceFile, NewSecret);
    _session = Read(SessionFile).value_or("");
    callback(IsLogined());
}

void AccountServiceLocal::DeleteAccount() {
    for (const char* file : {AccountFile, DeviceFile, SessionFile})
        engine::Guarded(file, [=] { StorageManager::Instance().Delete(file); });
    _account = _deviceId = _session = "";
}

void AccountServiceLocal::SaveAccountAndDeviceId(const std::string& accountId, const std::string& deviceId) {
    Keep(AccountFile, _account = accountId);
    Keep(DeviceFile, _deviceId = deviceId);
}

void AccountServiceLocal::SetSession(const std::string& session) { Keep(SessionFile, _session = session); }

} // namespace Kickvale
