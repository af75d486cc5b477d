#include "ui/shop/ShopItemMedicine.h"

#include "data/constants/LangID.h"

#include <cmath>

namespace Kickvale {

void ShopItemMedicine::Show(const PotionOffer& offer, int) {
    const ExpMedicine& medicine = *offer.medicine;
    std::string name = Lang::Get(medicine.name);
    Set("active", offer.active);
    Set("better", offer.deal == "Upgrade");
    icon.SetPicture(medicine.icon);
    nameText.SetText(name);
    buffText.SetText(fmt::format("+{}% {}", std::lround(medicine.expAddition * 100), Lang::Get(LangID::EXP)));
    battleText.SetText(Lang::Get(LangID::MedicineDes, {{"Count", std::to_string(offer.matches)}}));
    Set("remaining", offer.deal == "Buy" ? 0 : offer.matches);
    Set("more", medicine.count);
    buyBtn.SetActive(offer.price > 0);
    buyBtn.SetPrice(offer.price);
    buyBtn.Set("label", fmt::format("{} {}: {}", offer.deal, name, offer.price));
    buyBtn.OnClick(offer.take);
}

} // namespace Kickvale
