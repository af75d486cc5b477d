#include "platform/account/AccountServiceLocal.h"

#include "engine/core/Log.h"
#include "framework/Codecs.h"
#include "framework/storage/StorageManager.h"

namespace Kickvale {

using Tavo::StorageManager;

namespace {

constexpr const char *AccountFile = "account.txt", *DeviceFile = "deviceId.txt", *SessionFile = "session.txt";

// Together with the account's id it makes the keys to his clubs. Only the backend hears of it, when it gives the account
// to another device of its owner.
std::string NewSecret() { return Tavo::CodecUtils::Hex(Tavo::CodecUtils::RandomBytes(32)); }

// What the disk refuses counts for this run.
void Keep(const char* file, const std::string& text) {
    engine::Guarded(file, [&] { StorageManager::Instance().Store(file, text); });
}

// None when the disk refuses to tell.
std::optional<std::string> Read(const char* file) {
    return StorageManager::Instance().Exists(file) ? StorageManager::Instance().Load(file) : "";
}

// A file that cannot be read now may be read tomorrow: nothing takes its place, and today there is no account.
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
