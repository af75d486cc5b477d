#pragma once

#include "ui/Screens.h"
#include "ui/versus/market/VersusScountPlayerItem.h"

namespace Kickvale {

// The dialog of one auction (VersusMarket::previewTradePlayer), for the player's bid. It closes with the auction.
class VersusTradePlayerPreview : public Panel<> {
public:
    VersusTradePlayerPreview();

private:
    void OnPropertiesSet() override { ShowTradePlayerPreview(); }
    void OnHide() override;

    void ShowTradePlayerPreview();
    void RefreshPreviewPlayerCountDownTime();
    void OnBtnUserMakeAuction();
    void UserMakeAuction(int price);

    VersusScountPlayerItem player{*this, "player"};
    View previewEndTimeText{*this, "previewEndTimeText"};
    Text previewPlayerPrice{*this, "previewPlayerPrice"}, previewCurClubInfo{*this, "previewCurClubInfo"},
        leader{*this, "leader"};
    Image previewCurClubIcon{*this, "previewCurClubIcon"};
    Button previewAuctionBtn{*this, "previewAuctionBtn"}, sponsorBtn{*this, "sponsorBtn"};
    bool isQueryAuction = false; // the question before a bid is open
};

} // namespace Kickvale
