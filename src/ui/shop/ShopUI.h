#pragma once

#include "ui/shop/ShopItemMedicine.h"

namespace Kickvale {

// Potions for more experience, in either career. While one is being taken, the shop sells more of it or a stronger one.
class ShopUI : public Panel<ShopProperties> {
public:
    ShopUI();

private:
    void OnPropertiesSet() override;
    void ShowShelf();
    void SetDiamonds();
    std::vector<PotionOffer> Offers();
    void Buy(const ExpMedicine& medicine);
    void Pay(IAPOperation operation, int cost, std::function<void()> give);
    void Ask(LangID title, LangID question, const ExpMedicine& medicine, IAPOperation operation, int cost,
             std::function<void()> give);

    Text diamondTxt{*this, "diamondTxt"}, medicineDes{*this, "medicineDes"};
    View diamondObj{*this, "diamondTxt/symbol"};
    Several<ShopItemMedicine> medicineShopItems{*this, "medicineShopItems"};
    bool _isBuying = false;
};

} // namespace Kickvale
