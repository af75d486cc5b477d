/*
 * Negotiates for a footballer whom the scouts have found. OnPropertiesSet looks up the deal and
 * the footballer and fills the panel, and ShowOffer follows each change of the price. OnClickBuy
 * first checks everything that can refuse the offer, then lets chance decide the talk, and passes
 * the outcome to End. End shows it in a message whose confirmation closes this panel and makes the
 * market refresh.
 */
#include "ui/coach/market/CoachMarketTalkUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }

// Returns the first find, or nothing without a club. An empty scouts' list is filled first by a
// search for any position, with a score from 60 and a price limit of 1,000,000.
std::optional<CoachMarketTalkProperties> AnyFind() {
    if (!CoachUser::Instance().GetClub()) return std::nullopt;
    if (MarketManager::Instance().GetScoutsList().empty()) Clubs().Transfers.DoScoutsSearch(0, 60, 0, 1'000'000, 0);
    return CoachMarketTalkProperties{MarketManager::Instance().GetScoutsList().front()->Id};
}

const ScreenEntry<CoachMarketTalkUI> entry{ScreenIds::CoachMarketTalkUI, AnyFind};

// By the class of a talk: how likely the footballer says yes.
constexpr LangID Chances[] = {LangID::None, LangID::Weak, LangID::Middle, LangID::Strong, LangID::ExtremelyStrong};

} // namespace

CoachMarketTalkUI::CoachMarketTalkUI() {
    price.onChange = [this] { ShowOffer(); };
    confirmBtn.OnClick([this] { OnClickBuy(); });
}

// Looks the deal up on each call instead of keeping the pointer, so callers must expect null if it
// no longer exists.
PlayerDeal* CoachMarketTalkUI::Deal() { return MarketManager::Instance().GetDeal(Properties().dealId); }

void CoachMarketTalkUI::OnPropertiesSet() {
    const PlayerDeal* deal = Deal();
    _player = deal ? CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId) : nullptr;
    // The rest needs the deal, the footballer and a club. A missing deal is covered too, because
    // _player is null then.
    if (!_player || !Clubs().GetClub()) return Hide();
    head.Show(*_player);
    priceText.SetText(BigMoneyLogic::Show(deal->Price));
    assetText.SetText(BigMoneyLogic::Show(Clubs().GetClubAsset()));
    arrivalText.SetText(MarketHead::ArrivalDate());
    // This class depends on the footballer alone, while the roll in OnClickBuy also takes the
    // offer into account.
    chanceText.SetText(Lang::Get(Chances[Clubs().Transfers.GetMarketTalkSuccessProbabilityType(_player)]));
    // Starts at the asked price, but the second value is a tenth of the system price: asked
    // 900,000 with a system price of 1,000,000, it is 100,000.
    price.Show(deal->Price, static_cast<int64_t>(static_cast<float>(_player->GetSystemSellPrice()) * 0.1f),
               Clubs().GetClubAsset());
    ShowOffer();
}

void CoachMarketTalkUI::ShowOffer() {
    std::optional<int64_t> offer = price.Price();
    // An offer equal to the club's assets is still allowed, and an empty field counts as not too
    // dear.
    bool isTooDear = offer && *offer > Clubs().GetClubAsset();
    Set("refusal", isTooDear ? Lang::Get(LangID::ErrorClubAssetNotEnough) : std::string());
    Set("offer", offer ? BigMoneyLogic::Show(*offer) : std::string());
}

void CoachMarketTalkUI::OnClickBuy() {
    PlayerDeal* deal = Deal();
    std::optional<int64_t> offer = price.Price();
    // The deal may have gone since the panel was filled, and the field may be empty; either way
    // the click does nothing.
    if (!deal || !offer) return;
    if (*offer < 1) return ErrorTips::Show(LangID::ErrorPriceError);
    if (*offer > Clubs().GetClubAsset()) return ErrorTips::Show(LangID::ErrorClubAssetNotEnough);
    // A squad that has reached the maximum has no room for one more, hence >= and not >.
    if (Clubs().GetClub()->Trade.GetPlayerTotalCount() >= PlayerDealConst::CLUB_PLAYER_MAX)
        return ErrorTips::Show(LangID::ErrorClubPlayerMax);
    // The roll comes after all checks, so a refused offer does not use up the talk. From here on
    // the deal is changed, whether the talk is won or lost.
    if (!XShake::PercentageResult(Clubs().Transfers.GetMarketTalkSuccessP(_player, *offer))) {
        Clubs().Transfers.MarketTalkFail(*deal);
        return End(LangID::TalkResultFail);
    }
    // A won talk can still fail as a deal, and then it gets a message of its own.
    End(Clubs().Transfers.MarketTalkSuccess(*deal, *offer) ? LangID::TalkResultSuccess : LangID::MarketDealFailed);
}

void CoachMarketTalkUI::End(LangID result) {
    // Captures nothing and closes the panel by its id, so it does not depend on this object. The
    // event comes last, when the deal already has its new state.
    auto leave = [] {
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::CoachMarketTalkUI);
        EventManager::Dispatch(EventConfig::UpdateSellPlayerList);
    };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.title = Lang::Get(LangID::TalkResultTitle),
                                                           .description = Lang::Get(result),
                                                           .confirmAction = leave,
                                                           .type = SecondaryConfirmationProperties::Type::NoCancel,
                                                           .speaker = "agent"});
}

} // namespace Kickvale
