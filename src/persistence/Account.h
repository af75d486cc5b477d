#pragma once

#include "framework/Record.h"
#include "framework/Singleton.h"

namespace Kickvale {

// The content of the account file, the one record that still has the text form of the first versions, enciphered.
struct AccountSaveData {
    std::string accountId;
    int diamond = 0;

    NAMED_RECORD((0, accountId)(1, diamond))
};

// The account of this device. Its file is read until the wallet at the service has answered once.
class Account : public Tavo::Singleton<Account> {
public:
    // Takes over the account's id and reports the login. To be called after the start and after every change of the
    // account. A device without the account file is new.
    void Load();
    void Save();

    void GetDiamond(); // asks the wallet
    bool CanCostDiamond(int delta) const { return _diamond >= delta; }

private:
    static constexpr const char* FILE_PATH = "Account.json";

    int _diamond = 0;
};

} // namespace Kickvale
