/*
 * Runs the sponsor screen and the panel that shows what a sponsor gave. The rules and balances lie
 * in VersusSponsors; the screen asks it to act, then reads the new state back through
 * UpdateSponsors and UpdateExchange. The number of coins to exchange is set only through Choose,
 * which keeps it within what the player can get. Paid actions pass through Ask first, and a
 * sponsor's gain is shown only after it succeeds.
 */
#include "ui/versus/purse/VersusSponsorUI.h"

#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Countdown.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusSponsors.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

using Gain = VersusSponsorSuccProperties;
using Sponsors = VersusSponsors;

const ScreenEntry<VersusSponsorUI> entry{ScreenIds::VersusSponsorUI, [] { return VersusSponsorProperties(); },
                                         [] { return VersusSponsorProperties{VersusSponsorProperties::Exchange}; }};
const ScreenEntry<VersusSponsorSuccUI> gain{ScreenIds::VersusSponsorSuccUI,
                                            [] {
                                                return Gain{Gain::Money, Sponsors::MediumPropertySponsor};
                                            },
                                            [] {
                                                return Gain{Gain::Coins, Sponsors::HighPropertySponsor};
                                            }};

} // namespace

VersusSponsorUI::VersusSponsorUI() {
    Listen(DiamondServiceManager::DiamondChanged, [this] { UpdateSponsors(); });
    // Choosing the same number again fits it to the new limit: with 5 chosen and a limit that
    // falls to 3, it becomes 3.
    Listen(EventConfig::VersusMoneyCoinChanged, [this] { Choose(exchangeCoinNum); });
    primaryBtn.OnClick([this] {
        // The primary sponsor takes no payment here, so there is no question; if TakePrimary
        // returns false, nothing is shown.
        if (Sponsors::TakePrimary()) ShowGain(Gain::Money, Sponsors::PrimaryPropertySponsor);
    });
    mediumBtn.OnClick([this] {
        // Two steps: the inner callback shows the gain and is handed to BuyMedium, which runs only
        // after the player has confirmed.
        Ask(bankQuestion,
            [this] { Sponsors::BuyMedium([this] { ShowGain(Gain::Money, Sponsors::MediumPropertySponsor); }); });
    });
    highBtn.OnClick([this] {
        Ask(mintQuestion,
            [this] { Sponsors::BuyHigh([this] { ShowGain(Gain::Coins, Sponsors::HighPropertySponsor); }); });
    });
    minBtn.OnClick([this] { Choose(0); });
    minusBtn.OnClick([this] { Choose(exchangeCoinNum - 1); });
    plusBtn.OnClick([this] { Choose(exchangeCoinNum + 1); });
    // Asks for the whole weekly amount and lets Choose cut it down to what is possible now.
    maxBtn.OnClick([this] { Choose(Sponsors::WeeklyExchangeCoinMax); });
    exchangeBtn.OnClick([this] { Ask(exchangeQuestion, [this] { OnBtnExchange(); }); });
    Set("primaryAmount", StringUtil::MoneyToString(Sponsors::PrimaryPropertySponsor));
    Set("mediumAmount", StringUtil::MoneyToString(Sponsors::MediumPropertySponsor));
    Set("highAmount", StringUtil::MoneyToString(Sponsors::HighPropertySponsor));
    Set("pricePerCoin", StringUtil::MoneyToString(Sponsors::ExchangeMoneyPricePerCoin));
    Set("weeklyMax", int64_t{Sponsors::WeeklyExchangeCoinMax});
}

void VersusSponsorUI::OnPropertiesSet() {
    // Takes the requested tab and puts the default back, so a request for the exchange counts only
    // once.
    tabs.Select(std::exchange(Properties().tab, VersusSponsorProperties::Sponsors));
    UpdateSponsors();
    // Starts with one coin, or with 0 if none can be had.
    Choose(1);
}

// Updates every second: the player waits for the next sponsor, and a new week may begin.
void VersusSponsorUI::OnUpdate() {
    int64_t now = VersusTimeManager::Instance().ServerGameTime;
    // Goes on only when the service's time has changed since the last update, so the texts aren't
    // rebuilt on each call.
    if (std::exchange(_shown, now) == now) return;
    UpdateSponsors();
    UpdateExchange();
}

void VersusSponsorUI::UpdateSponsors() {
    int64_t wait = Sponsors::GetPrimaryWait();
    Set("count", int64_t{Sponsors::GetPrimaryCount()});
    Set("wait", wait > 0 ? Countdown::Format(wait) : std::string());
    for (auto [button, cost] :
         {std::pair(&mediumBtn, Sponsors::MediumDiamondConst), {&highBtn, Sponsors::HighDiamondConst}}) {
        button->SetText(StringUtil::Grouped(cost));
        button->SetInteractable(DiamondServiceManager::Instance().CanCost(cost));
    }
}

void VersusSponsorUI::Ask(const Text& question, std::function<void()> yes) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{
                               .description = question.GetText(), .confirmAction = std::move(yes), .speaker = "agent"});
}

void VersusSponsorUI::ShowGain(int type, int amount) {
    // Refreshes count and wait before the gain panel opens, since the sponsor's state has just
    // changed.
    UpdateSponsors();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorSuccUI, Gain{type, amount});
}

void VersusSponsorUI::Choose(int coins) {
    // std::clamp needs an upper bound that isn't below the lower one, so GetExchangeMax has to
    // return at least 0.
    exchangeCoinNum = std::clamp(coins, 0, Sponsors::GetExchangeMax());
    UpdateExchange();
}

void VersusSponsorUI::UpdateExchange() {
    int most = Sponsors::GetExchangeMax(), used = Sponsors::GetExchanged();
    Set("number", std::to_string(exchangeCoinNum));
    // Multiplies as double, so a large number of coins can't overflow int.
    Set("moneyCost", StringUtil::MoneyToString(double(exchangeCoinNum) * Sponsors::ExchangeMoneyPricePerCoin));
    Set("used", int64_t{used});
    // When no coin can be had, a used-up week is named before a lack of money, as more money
    // wouldn't help then.
    Set("refusal", most > 0 ? "" : used >= Sponsors::WeeklyExchangeCoinMax ? "week" : "money");
    numberStepper.Set("least", exchangeCoinNum < 1);
    numberStepper.Set("most", exchangeCoinNum >= most);
    exchangeBtn.SetInteractable(exchangeCoinNum > 0);
}

void VersusSponsorUI::OnBtnExchange() {
    // After an exchange the choice goes back to one coin; if it fails, the chosen number stays.
    if (Sponsors::Exchange(exchangeCoinNum)) Choose(1);
}

VersusSponsorSuccUI::VersusSponsorSuccUI() {
    Button(*this, "confirmBtn").OnClick([this] { Hide(); });
}

void VersusSponsorSuccUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("ofCoins", Properties().type == Gain::Coins);
    // Two sponsors give money, so the type can't tell them apart; the amount does, which requires
    // the two amounts to differ.
    Set("ofBank", Properties().sponsorNum == Sponsors::MediumPropertySponsor);
    Set("visit", Sponsors::GetPrimaryCount());
    Set("amount", "+" + StringUtil::MoneyToString(Properties().sponsorNum));
}

} // namespace Kickvale
