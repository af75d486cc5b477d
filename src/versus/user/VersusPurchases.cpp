/*
 * Turns purchases for diamonds into what they bring, and uses their ids to count none twice. A new
 * purchase and those still undelivered take the same path: GiveOnce changes the player's record
 * and lists the id, then SavePurchase has the record saved. That order matters, because
 * SavePurchase expects the purchase to be in the record already.
 */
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

// Except for the scout, the price alone decides: below HighDiamondConst it brings money, from
// there on coins. Moving that limit can also change what undelivered purchases bring.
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

void GiveMissing(const std::vector<WalletPort::Purchase>& missing) {
    bool hasGiven = false;
    for (const WalletPort::Purchase& purchase : missing) {
        // With |= GiveOnce runs for each purchase, while || would stop calling it after the first
        // success. Known ones are passed to SavePurchase too, so that the wallet hears of them.
        hasGiven |= GiveOnce(purchase);
        VersusStorageHelper::Instance().SavePurchase(purchase.id);
    }
    if (hasGiven) ErrorTips::Show(LangID::VersusPurchaseArrived);
}

} // namespace

void VersusPurchases::Deliver(IAPOperation operation, int diamonds) {
    WalletPort* wallet = WalletPort::Find();
    std::string id = wallet ? wallet->IdOf(operation) : "";
    // A fresh id is on no list, so the purchase is given even when the wallet has no id for it.
    if (id.empty()) id = Tavo::CodecUtils::NewGuid();
    GiveOnce({id, operation, diamonds});
    VersusStorageHelper::Instance().SavePurchase(std::move(id));
}

// Does not wait for the wallet before it gives the former purchases: the storage forgets them as soon as the service has
// the player's record.
engine::Routine<> VersusPurchases::DeliverMissing() {
    GiveMissing(VersusStorageHelper::Instance().FormerPurchases());
    WalletPort* wallet = WalletPort::Find();
    if (!wallet) co_return;
    const VersusClubFolder& folder = VersusStorageHelper::Instance().Folder();
    wallet->Club = folder.WalletNumber();
    // Both numbers are copied before the first wait, so a change in the folder meanwhile does not
    // alter the loop.
    const std::array clubs = {folder.FormerWalletNumber(), wallet->Club};
    for (int club : clubs) {
        if (club == 0) continue;
        std::vector<WalletPort::Purchase> missing = co_await wallet->FindUndelivered(club);
        GiveMissing(missing);
    }
}

} // namespace Kickvale
