#pragma once

#include "ui/Screens.h"
#include "ui/widgets/RankingListItem.h"
#include "versus/storage/VersusService.h"

#include <array>

namespace Kickvale {

class VersusRankListItem : public RankingListItem {
public:
    static constexpr std::string_view File = "VersusRankListItem";
    using RankingListItem::RankingListItem;

    void Show(const RankingListItemData& club, int index) {
        Set("hasThree", club.Value2.find('/') != std::string::npos);
        RankingListItem::Show(club, index);
    }
};

// The clubs of all players, ranked by all the titles that they have won. A board is read again after each full hour,
// and when the player's club has won another title.
class VersusRankListUI : public Panel<> {
public:
    VersusRankListUI();

private:
    using Json = VersusService::Json;

    struct Board {
        std::string readAt; // the hour; empty when it has to be read
        bool isLoading = false, failed = false;
        std::vector<RankingListItemData> rows;
        int rank = 0, count = 0; // of the player's club
        std::string average;
    };

    void OnPropertiesSet() override;
    void OnToggleSelected();
    void cleanRankData();
    engine::Routine<> LoadDataAsync(size_t index);
    static void Read(Board& board, bool isMvp, const Json& reply);
    void ShowBoard();
    static RankingListItemData OwnClub(const Board& board);

    ToggleGroup toggleGroup{*this, "toggleGroup"};
    Text nextRefreshTime{*this, "nextRefreshTime"};
    List<VersusRankListItem> list{*this, "list"};
    VersusRankListItem myRankItem{*this, "myRankItem"};
    View waiting{*this, "waiting"}, nobodyYet{*this, "nobodyYet"};

    std::array<Board, 6> _boards; // as in VersusConst::VersusRankRouteList
};

} // namespace Kickvale
