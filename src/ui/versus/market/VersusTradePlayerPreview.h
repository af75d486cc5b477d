#pragma once

#include "ui/Screens.h"
#include "ui/versus/market/VersusScountPlayerItem.h"

namespace Kickvale {

// An auction that he looks at (VersusMarket::previewTradePlayer), and his bid. It goes when the auction is over.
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
    bool isQueryAuction = false; // he is asked whether he means it
};

} // namespace Kickvale
