#include "ui/coach/market/CoachMarketTalkUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }

std::optional<CoachMarketTalkProperties> AnyFind() {
    if (!CoachUser::Instance().GetClub()) return std::nullopt;
    if (MarketManager::Instance().GetScoutsList().empty()) Clubs().Transfers.DoScoutsSearch(0, 60, 0, 1'000'000, 0);
    return CoachMarketTalkProperties{MarketManager::Instance().GetScoutsList().front()->Id};
}

const ScreenEntry<CoachMarketTalkUI> entry{ScreenIds::CoachMarketTalkUI, AnyFind};

// Why the club cannot make this offer; empty if it can.
std::string RefusalOf(std::optional<int64_t> price) {
    if (!price || *price < 1 || *price > PriceField::Most) return Lang::Get(LangID::ErrorPriceError);
    if (Clubs().GetClubAsset() < *price) return Lang::Get(LangID::ErrorClubAssetNotEnough);
    bool isFull = Clubs().GetClub()->GetPlayerTotalCount() >= PlayerDealConst::CLUB_PLAYER_MAX;
    return isFull ? Lang::Get(LangID::ErrorClubPlayerMax) : std::string();
}

} // namespace

CoachMarketTalkUI::CoachMarketTalkUI() {
    price.onChange = [this] { ShowChance(); };
    confirmBtn.OnClick([this] { OnClickBuy(); });
}

PlayerDeal* CoachMarketTalkUI::Deal() { return MarketManager::Instance().GetDeal(Properties().dealId); }

void CoachMarketTalkUI::OnPropertiesSet() {
    const PlayerDeal* deal = Deal();
    _player = deal ? CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId) : nullptr;
    if (!_player || !Clubs().GetClub()) return Hide();
    head.Show(*_player);
    const int64_t worth = _player->GetSystemMarketPrice(); // today; the deal has the price of the day when he was found
    priceText.SetText(BigMoneyLogic::Show(worth));
    plan.Show(*_player, *deal);
    assetText.SetText(BigMoneyLogic::Show(Clubs().GetClubAsset()));
    int odds = Clubs().Transfers.GetMarketTalkSuccessProbabilityType(_player);
    Set("charm", odds < 2 ? Clubs().Transfers.GetCharmLevelFor(_player->GetPositionAbilityScore()) : 0);
    Set("refusesAll", odds == 0);
    price.Show(worth, static_cast<int64_t>(static_cast<float>(_player->GetSystemSellPrice()) * 0.1f),
               Clubs().GetClubAsset());
    ShowChance();
}

void CoachMarketTalkUI::ShowChance() {
    std::string refusal = RefusalOf(price.Price());
    Set("refusal", refusal);
    Set("offer", price.Price() ? BigMoneyLogic::Show(*price.Price()) : std::string());
    if (!refusal.empty()) return;
    int chance = std::clamp(Clubs().Transfers.GetMarketTalkSuccessP(_player, *price.Price()), 0, 100);
    Set("chance", chance);
    Set("chanceText", StringUtil::Percent(chance));
}

void CoachMarketTalkUI::OnClickBuy() {
    PlayerDeal* deal = Deal();
    if (!deal || !RefusalOf(price.Price()).empty()) return;
    if (!XShake::PercentageResult(Clubs().Transfers.GetMarketTalkSuccessP(_player, *price.Price()))) {
        Clubs().Transfers.MarketTalkFail(*deal);
        return End(LangID::TalkResultFail);
    }
    if (!Clubs().Transfers.MarketTalkSuccess(*deal, *price.Price())) return End(LangID::MarketDealFailed);
    End(LangID::TalkResultSuccess);
}

void CoachMarketTalkUI::End(LangID result) {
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
