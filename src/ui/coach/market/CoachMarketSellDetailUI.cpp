/*
 * Lets the coach set a price for one of his footballers and puts him on sale. OnPropertiesSet
 * finds the footballer in the club and fills the panel, the price field's onChange keeps the offer
 * text and the button in step with the input, and OnConfirm leads to Sell, directly or through a
 * question.
 */
#include "ui/coach/market/CoachMarketSellDetailUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClub.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }

// Takes the first footballer in the club's list, or returns nothing if the coach has no club.
std::optional<CoachMarketSellProperties> AnyMan() {
    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return std::nullopt;
    return CoachMarketSellProperties{club->CoachNpcPlayers.front()->GetID()};
}

const ScreenEntry<CoachMarketSellDetailUI> entry{ScreenIds::CoachMarketSellDetailUI, AnyMan};

} // namespace

CoachMarketSellDetailUI::CoachMarketSellDetailUI() {
    // While the field holds no price, the offer text is empty and the button is locked.
    price.onChange = [this] {
        Set("offer", price.Price() ? BigMoneyLogic::Show(*price.Price()) : std::string());
        confirmBtn.SetInteractable(price.Price().has_value());
    };
    confirmBtn.OnClick([this] { OnConfirm(); });
}

void CoachMarketSellDetailUI::OnPropertiesSet() {
    const CoachNPCPlayer* player =
        Clubs().GetClub() ? Clubs().GetClub()->GetCoachNpcPlayer(Properties().playerId) : nullptr;
    // Closes the panel if the coach has no club or the id is not in its squad; the lines below
    // need a footballer.
    if (!player) return Hide();
    int64_t worth = player->GetSystemSellPrice();
    head.Show(*player);
    priceText.SetText(BigMoneyLogic::Show(worth));
    budgetText.SetText(GlobalizationResource::GetDateString(engine::Date{.month = 7, .day = 31}));
    budgetText.SetActive(!CoachTimeManager::Instance().IsLastYear());
    // The second value is a tenth of the worth: 200,000 for a footballer worth 2,000,000.
    price.Show(worth, static_cast<int64_t>(static_cast<float>(worth) * 0.1f));
    Set("isLast", Clubs().Transfers.WouldSaleCostJob(player->GetID()));
}

// Asks first if too few footballers would be left, because that costs the coach his job.
void CoachMarketSellDetailUI::OnConfirm() {
    // This check guards the dereference in Sell. A price of 0 passes, a negative one does not.
    if (!price.Price() || *price.Price() < 0) return ErrorTips::Show(LangID::ErrorPriceError);
    if (!Clubs().Transfers.WouldSaleCostJob(Properties().playerId)) return Sell();
    // The price is not stored with the question: Sell reads it from the field once the coach has
    // confirmed.
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::MarketTooFewMen),
                                                           .confirmAction = [this] { Sell(); },
                                                           .destroys = true});
}

// Called only after OnConfirm has checked the price. The event at the end makes the squad table
// rebuild its rows, so that the footballer appears there as on sale.
void CoachMarketSellDetailUI::Sell() {
    Clubs().Transfers.SellPlayer(Properties().playerId, *price.Price());
    Hide();
    EventManager::Dispatch(EventConfig::UpdateSellPlayerList);
}

} // namespace Kickvale
