#pragma once

#include <vector>

namespace Kickvale {

// Tells the player for whom he was outbid, unless he looks at the market and sees it in the list. One dialog names all
// footballers and asks whether he wants to go to the market. While he is busy (SetBusy), a short notice comes at once
// and the dialog later. The dialog also waits for open news pages: he might click it away with them.
class VersusOutbidNotices {
public:
    void SetMarketShown(bool isShown); // drops the dialog
    void SetBusy(bool isBusy) { _isBusy = isBusy; }

    void Add(const std::vector<int>& playerIds);
    void Update(); // opens the dialog as soon as he is free
    void Clear();

private:
    void ShowNpcAuctionOnMyPlayerTip();

    std::vector<int> _playerIds; // for the dialog
    bool _isMarketShown = false, _isBusy = false, _hasDialog = false;
};

} // namespace Kickvale
