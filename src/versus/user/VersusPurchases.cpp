#include "versus/user/VersusPurchases.h"

#include "data/common/PlatformPorts.h"
#include "data/common/Tips.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "framework/Codecs.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusSponsors.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

constexpr size_t Listed = 50;

void Give(IAPOperation operation, int diamonds) {
    VersusUser& user = VersusUser::Instance();
    if (operation == IAPOperation::VERSUS_REFRESH_SCOUT) {
        ++user.UserSaveData.ScoutRefreshCount;
    } else if (diamonds < VersusSponsors::HighDiamondConst) {
        user.AddMoney(VersusSponsors::MediumPropertySponsor, "sponsor");
    } else {
        user.AddCoin(VersusSponsors::HighPropertySponsor, "sponsor");
        user.UserSaveData.DiamondUsedForCoin += diamonds;
    }
}

// False when the player's record has this purchase already.
bool GiveOnce(const WalletPort::Purchase& purchase) {
    std::vector<std::string>& known = VersusUser::Instance().UserSaveData.Purchases;
    if (std::ranges::count(known, purchase.id) > 0) return false;
    Give(purchase.operation, purchase.cost);
    known.push_back(purchase.id);
    if (known.size() > Listed) known.erase(known.begin());
    return true;
}

} // namespace

void VersusPurchases::Deliver(IAPOperation operation, int diamonds) {
    WalletPort* wallet = WalletPort::Find();
    std::string id = wallet ? wallet->IdOf(operation) : "";
    if (id.empty()) id = Tavo::CodecUtils::NewGuid();
    GiveOnce({id, operation, diamonds});
    VersusStorageHelper::Instance().SavePurchase(std::move(id));
}

engine::Routine<> VersusPurchases::DeliverMissing() {
    VersusStorageHelper& storage = VersusStorageHelper::Instance();
    std::vector<WalletPort::Purchase> missing;
    if (WalletPort* wallet = WalletPort::Find()) {
        wallet->ClubId = VersusUser::Instance().ClubId();
        missing = co_await wallet->FindUndelivered();
    }
    std::ranges::copy(storage.FormerPurchases(), std::back_inserter(missing));
    bool hasGiven = false;
    for (const WalletPort::Purchase& purchase : missing) {
        hasGiven |= GiveOnce(purchase);
        storage.SavePurchase(purchase.id);
    }
    if (hasGiven) ErrorTips::Show(LangID::VersusPurchaseArrived);
}

} // namespace Kickvale
