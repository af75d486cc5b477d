/*
 * Declares the market screen and the properties that choose its first tab. The tab group decides
 * whether the auction view or the scout view is active, and the scout view serves two tabs, told
 * apart by IsSenior.
 */
#pragma once

#include "ui/Screens.h"
#include "ui/versus/market/VersusScoutOffer.h"
#include "ui/versus/market/VersusTradeOSA.h"
#include "ui/versus/purse/VersusPurse.h"
#include "versus/market/VersusScouts.h"

namespace Kickvale {

struct VersusMarketProperties {
    int tab = 0; // the tab that opens: 0 auctions, 1 scouts, 2 senior scouts
};

// The market: the auctions, and the footballers whom scouts have found.
class VersusMarketUI : public Panel<VersusMarketProperties> {
public:
    VersusMarketUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override;

    void ShowTradeCenter();
    void FocusOn(int playerId); // in the auctions
    void ShowTradePlayerPreview(int playerId);

    // Fills the scout area for the selected scout tab and then updates the refresh buttons.
    void ShowScoutCenter();
    void UpdateRefreshBtns();
    static void AskForOthers(const std::string& price, std::function<void()> refresh);
    void Refreshed(VersusScouts::Result result); // says when nobody was found
    void AskToSign(int index);
    // The footballer named in the question is passed along, to be compared with the one now at the
    // index.
    void SignScoutPlayer(bool isSenior, int index, const VersusMarketPlayer& asked);

    // Also false on the auctions, so it separates the two scout tabs only after those are ruled
    // out.
    bool IsSenior() const { return tabs.Selected() == Seniors; }

    // The values are tab indices and the numbers used in VersusMarketProperties, so their order
    // must follow the tabs. Auctions must stay the lowest, as ShowScoutCenter compares with it.
    enum { Auctions, Scouts, Seniors };
    VersusPurse purse{*this, "purse"};
    ToggleGroup tabs{*this, "tabs"};

    // Its text is used as the question before a free refresh.
    Text freeQuestion{*this, "freeQuestion"};
    View tradeTransform{*this, "tradeTransform"}, tradeNone{*this, "tradeNone"};
    List<VersusTradeOSA> tradeOSA{*this, "tradeOSA"};

    View scountTransform{*this, "scountTransform"};
    Several<VersusScoutOffer> scountPlayers{*this, "scountPlayers"};
    Button normalRefreshBtn{*this, "normalRefreshBtn"}, diamondRefreshBtn{*this, "diamondRefreshBtn"},
        coinRefreshBtn{*this, "coinRefreshBtn"}, moneyRefreshBtn{*this, "moneyRefreshBtn"};
};

} // namespace Kickvale
