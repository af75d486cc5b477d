#include "platform/account/AccountServiceLocal.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/storage/StorageManager.h"
#include "persistence/SaveFolder.h"

namespace Kickvale {

using Tavo::StorageManager;

namespace {

using Tavo::CodecUtils;

constexpr const char *AccountFile = "account.txt", *DeviceFile = "deviceId.txt", *SessionFile = "session.txt";
constexpr const char* DamagedDeviceFile = "deviceId.damaged.txt";
constexpr size_t DigestSize = 16;

// A text that cannot be written still counts for this run.
void Keep(const char* file, const std::string& text) {
    engine::Guarded(file, [&] { StorageManager::Instance().Store(file, text); });
}

// None when the file cannot be read.
std::optional<std::string> Read(const char* file) {
    return StorageManager::Instance().Exists(file) ? StorageManager::Instance().Load(file) : "";
}

// Makes a new id only when there is none. A file that cannot be read now may be readable at the next start, so it is not
// replaced, and this run has no account.
std::string ReadOrMakeAccount() {
    std::optional<std::string> text = Read(AccountFile);
    if (text && text->empty()) Keep(AccountFile, *(text = CodecUtils::NewGuid()));
    return text.value_or("");
}

// The device's secret: the keys to the player's versus clubs are made from it and the account's id. The service gets it
// when the account is bound, and gives it to the player's other devices. Without it nobody finds the clubs again, so
// the saves have a copy, with a digest in front. The copy counts first: it belongs to the account that the saves name.
std::string SecretCopy() { return SaveFolder::PathOf("", "DeviceId"); }

void KeepCopy(const std::string& secret) {
    engine::Guarded("Copying the device's secret",
                    [&] { SaveFolder::Instance().Write(SecretCopy(), CodecUtils::Md5(secret) + secret); });
}

// Empty when the copy is missing or damaged; none when it cannot be read.
std::optional<std::string> ReadCopy() {
    std::optional<std::string> secret;
    engine::Guarded("Reading the copy of the device's secret", [&] {
        std::string copy = SaveFolder::Instance().Read(SecretCopy()).value_or("");
        secret = copy.substr(std::min(DigestSize, copy.size()));
        if (!copy.starts_with(CodecUtils::Md5(*secret))) secret->clear();
    });
    return secret;
}

// Earlier versions made shorter secrets.
bool IsWhole(const std::string& secret) {
    return (secret.size() == 64 || secret.size() == 32) && secret.find_first_not_of("0123456789abcdef") == secret.npos;
}

// The player loses his clubs with a damaged secret, so he is told.
std::string NewSecret(const std::string& former) {
    if (StorageManager::Instance().Exists(DeviceFile)) {
        Keep(DamagedDeviceFile, former);
        ErrorTips::Show(LangID::SaveDamaged);
    }
    return CodecUtils::Hex(CodecUtils::RandomBytes(32));
}

// Writes again what was damaged, but nothing that cannot be read now.
std::string ReadOrMakeSecret() {
    std::optional<std::string> file = Read(DeviceFile), copy = ReadCopy();
    std::string secret = copy.value_or("");
    if (secret.empty() && file && IsWhole(*file)) secret = *file;
    if (secret.empty() && file && copy) secret = NewSecret(*file);
    if (secret.empty()) return "";
    if (file && *file != secret) Keep(DeviceFile, secret);
    if (copy && *copy != secret) KeepCopy(secret);
    return secret;
}

} // namespace

void AccountServiceLocal::SilentLogin(Answer callback) {
    _account = ReadOrMakeAccount();
    _deviceId = ReadOrMakeSecret();
    _session = Read(SessionFile).value_or("");
    callback(IsLogined());
}

void AccountServiceLocal::DeleteAccount() {
    for (const char* file : {AccountFile, DeviceFile, SessionFile})
        engine::Guarded(file, [=] { StorageManager::Instance().Delete(file); });
    engine::Guarded("Deleting the device's secret", [] { SaveFolder::Instance().Remove(SecretCopy()); });
    _account = _deviceId = _session = "";
}

void AccountServiceLocal::SaveAccountAndDeviceId(const std::string& accountId, const std::string& deviceId) {
    Keep(AccountFile, _account = accountId);
    Keep(DeviceFile, _deviceId = deviceId);
    KeepCopy(deviceId);
}

void AccountServiceLocal::SetSession(const std::string& session) { Keep(SessionFile, _session = session); }

} // namespace Kickvale
