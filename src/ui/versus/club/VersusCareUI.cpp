/*
 * Runs two dialogs that treat one footballer through VersusCare, one for his injury and one for
 * his stamina. Each finds him anew by the id in its properties, and closes if there is nobody to
 * show. The injury dialog also recalculates time and price on each update while it is open. The
 * button handlers leave the decision to VersusCare, tell the player about certain results and then
 * hide the dialog. The entries at the top supply sample footballers for opening the screens.
 */
#include "ui/versus/club/VersusCareUI.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Countdown.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// Takes the first footballer of the club's dictionary, which must not be empty. Without a club it
// gives 0, and the callers then depend on FindPlayer to report that nobody was found.
int AnyFootballer() {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    return club ? club->defaultPlayerDict.begin()->first : 0;
}

std::optional<VersusTreatmentUIProperties> Injured() {
    VersusPlayer* player = VersusCare::FindPlayer(AnyFootballer());
    if (!player) return std::nullopt;
    player->SetHurt(200'000);
    return VersusTreatmentUIProperties{player->id};
}

std::optional<VersusPowerRecoveryUIProperties> Tired() {
    VersusPlayer* player = VersusCare::FindPlayer(AnyFootballer());
    if (!player) return std::nullopt;
    player->DelHP(110);
    return VersusPowerRecoveryUIProperties{player->id};
}

const ScreenEntry<VersusTreatmentUI> treatment{ScreenIds::VersusTreatmentUI, Injured};
const ScreenEntry<VersusPowerRecoveryUI> recovery{ScreenIds::VersusPowerRecoveryUI, Tired};

} // namespace

VersusTreatmentUI::VersusTreatmentUI() {
    treatBtn.OnClick([this] { OnBtnTreat(); });
}

void VersusTreatmentUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    // Forgets the price of the last opening. Otherwise an equal price would make ShowCostCoin
    // return before it sets the price and the mark for too few coins.
    _price = -1;
    ShowCostCoin();
}

void VersusTreatmentUI::ShowCostCoin() {
    const VersusPlayer* player = VersusCare::FindPlayer(Properties().playerId);
    int64_t left = player ? VersusCare::GetInjuredTime(*player) : 0;
    // This also closes the dialog while it is open, as soon as less than one unit of time is left
    // or the footballer is gone.
    if (left < 1) return Hide(); // he has recovered by himself
    countDown.SetText(Countdown::Format(VersusCare::GetTimeUntilFit(*player)));
    int price = VersusCare::GetTreatCost(left);
    // The exchange stores the new price and returns the old one, so the fields below are written
    // just when the price changes, not on each update. The countdown above is set each time.
    if (std::exchange(_price, price) == price) return;
    Set("price", StringUtil::Grouped(price));
    Set("lacks", VersusUser::Instance().ShowCoin() < price);
}

void VersusTreatmentUI::OnBtnTreat() {
    // The result decides the message, but the dialog closes in each case, also for results without
    // a text.
    VersusCare::Result result = VersusCare::Treat(Properties().playerId);
    if (result == VersusCare::Result::Done) ErrorTips::Show(LangID::VersusPlayerHeathyAgain);
    if (result == VersusCare::Result::TooFewCoins) ErrorTips::Show(LangID::VersusCoinNotEnough2);
    Hide();
}

VersusPowerRecoveryUI::VersusPowerRecoveryUI() {
    recoverBtn.OnClick([this] { OnRecover(); });
}

void VersusPowerRecoveryUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const VersusPlayer* player = VersusCare::FindPlayer(Properties().playerId);
    if (!player) return Hide();
    playerName.SetText(player->Name());
    stamina.Set("text", StaminaOf(*player));
    // The bar wants a share, not points: 150 of 200 gives 0.75. The cast keeps the division from
    // being done in whole numbers.
    stamina.Set("fill", double(player->_hp) / VersusConst::INIT_HP);
}

void VersusPowerRecoveryUI::OnRecover() {
    // The name comes from the text field that OnPropertiesSet filled, so the footballer need not
    // be looked up again.
    if (VersusCare::RestoreHp(Properties().playerId) == VersusCare::Result::Done)
        ErrorTips::Show(Lang::Get(LangID::VersusPlayerAddHp, {{"PlayerName", playerName.GetText()}}));
    Hide();
}

} // namespace Kickvale
