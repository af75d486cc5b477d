#pragma once

#include "framework/Record.h"
#include "framework/Singleton.h"

namespace Kickvale {

// The account file "Account.json": the one record that still has the text form of the first versions,
// enciphered.
struct AccountSaveData {
    std::string accountId;
    int diamond = 0;

    NAMED_RECORD((0, accountId)(1, diamond))
};

// Whose device this is. Until the wallet at the backend has taken them over, the diamonds are in the account
// file.
class Account : public Tavo::Singleton<Account> {
public:
    // After the start and after every change of the account: takes over its id and reports the login. A
    // device without the file is new.
    void Load();
    void Save();

    void GetDiamond(); // asks the wallet
    bool CanCostDiamond(int delta) const { return _diamond >= delta; }

private:
    int _diamond = 0;
};

} // namespace Kickvale
