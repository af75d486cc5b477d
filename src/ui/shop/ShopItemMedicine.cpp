/*
 * Fills one potion row of the shop from an offer, which brings its own price, deal and purchase
 * action.
 */
#include "ui/shop/ShopItemMedicine.h"

#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"

#include <cmath>

namespace Kickvale {

void ShopItemMedicine::Show(const PotionOffer& offer, int) {
    const ExpMedicine& medicine = *offer.medicine;
    Set("active", offer.active);
    Set("better", offer.deal == "Upgrade");
    icon.SetPicture(medicine.icon);
    Set("name", Lang::Get(medicine.name));
    // Rounded, not cut off: as a double, 0.29 * 100 falls just below 29 and would otherwise become
    // 28.
    buffText.SetText(
        Lang::Get(LangID::EXP, {{"Gain", "+" + StringUtil::Percent(std::lround(medicine.expAddition * 100))}}));
    battleText.SetText(Lang::Count(LangID::MedicineDes, offer.matches));
    // For a "Buy" deal, the matches count as none remaining, though the text above still names
    // them.
    Set("remaining", offer.deal == "Buy" ? 0 : offer.matches);
    Set("more", medicine.count);
    // An offer with a price of 0 has no buy button.
    buyBtn.SetActive(offer.price > 0);
    buyBtn.SetPrice(offer.price);
    buyBtn.OnClick(offer.take);
}

} // namespace Kickvale
