/*
 * Extends the market card with a button that shows the price and signs the footballer, or with a
 * label once he is signed.
 */
#include "ui/versus/market/VersusScoutOffer.h"

#include "data/common/StringUtil.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusScouts.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

void VersusScoutOffer::Show(const ScoutOfferLine& offer, int) {
    SetPlayer(offer.player);
    int price = offer.player.ScoutPrice;
    bool isSigned = VersusScouts::IsSigned(offer.player);
    signedLabel.SetActive(isSigned);
    signBtn.SetActive(!isSigned);
    int money = VersusUser::Instance().VersusMoney();
    std::string words = StringUtil::MoneyToString(price);
    bool looksPaid = money < price && words == StringUtil::MoneyToString(money); // both are shortened to the same text
    // If a price of 1,250,400 and a balance of 1,250,100 are shortened to the same words, the
    // disabled button would seem affordable, so the price is written out.
    signBtn.SetText(looksPaid ? StringUtil::Grouped(price) : words);
    signBtn.SetInteractable(money >= price && !VersusMarket::Instance().IsSquadFull());
    signBtn.OnClick(offer.sign);
}

} // namespace Kickvale
