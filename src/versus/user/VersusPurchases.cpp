#include "versus/user/VersusPurchases.h"

#include "framework/Codecs.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

constexpr size_t Listed = 50;

void Give(const VersusPurchase& purchase) {
    VersusUser& user = VersusUser::Instance();
    VersusUserSave& record = user.UserSaveData;
    if (purchase.Money > 0) user.AddMoney(purchase.Money, "sponsor");
    if (purchase.Coins > 0) {
        user.AddCoin(purchase.Coins, "sponsor");
        record.DiamondUsedForCoin += purchase.Diamonds;
    }
    record.ScoutRefreshCount += purchase.ScoutRefreshes;
    record.Purchases.push_back(purchase.Id);
    if (record.Purchases.size() > Listed) record.Purchases.erase(record.Purchases.begin());
}

} // namespace

void VersusPurchases::Add(VersusPurchase purchase) {
    purchase.Id = Tavo::CodecUtils::NewGuid();
    Give(purchase);
    VersusStorageHelper::Instance().SavePurchase(std::move(purchase));
}

void VersusPurchases::GiveLostAgain() {
    const std::vector<std::string>& known = VersusUser::Instance().UserSaveData.Purchases;
    bool hasLost = false;
    for (const VersusPurchase& purchase : VersusStorageHelper::Instance().OpenPurchases()) {
        if (std::ranges::count(known, purchase.Id) > 0) continue;
        Give(purchase);
        hasLost = true;
    }
    if (hasLost) VersusStorageHelper::Instance().SaveVersusUserData();
}

} // namespace Kickvale
