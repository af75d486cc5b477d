#include "persistence/Account.h"

#include "engine/Log.h"
#include "framework/StringUtils.h"
#include "persistence/GameSave.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

void Account::Load() {
    RecordManager& records = RecordManager::Instance();
    PlatformPort* platform = PlatformPort::Find();
    if (!platform) return;
    if (records.DiamondHasSynced()) {
        // Without an id, the former account was deleted, and the game ended before the device's new one took its place.
        if (records.GetAccountId().empty()) records.SetAccountId(platform->GetAccountId());
        engine::Log("Account: {}", Tavo::StringUtils::ShortId(records.GetAccountId()));
        GetDiamond();
        return platform->OnNewLogin(records.GetAccountId(), false);
    }
    std::optional<AccountSaveData> file = GameSave::GetEncrptedData<AccountSaveData>(FILE_PATH);
    _diamond = file ? file->diamond : 0;
    records.SetAccountId(file && !file->accountId.empty() ? file->accountId : platform->GetAccountId());
    if (!file) platform->OnNewRegister(records.GetAccountId());
    platform->OnNewLogin(records.GetAccountId(), !file);
}

// Saves no id, so that a later account of this device does not take over this one's.
void Account::Save() { GameSave::SaveEncryptedData(FILE_PATH, AccountSaveData{"", _diamond}); }

void Account::GetDiamond() {
    engine::Log("Get Diamond: {}", Tavo::StringUtils::ShortId(RecordManager::Instance().GetAccountId()));
    PlatformPort* platform = PlatformPort::Find();
    if (!platform) return;
    platform->GetDiamond([](int errorCode) {
        if (errorCode != 0) engine::LogError("Get Diamond Failed!");
    });
}

} // namespace Kickvale
