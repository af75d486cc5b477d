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

// The clubs of all players by the titles that they have ever won. What a board says holds until the next full hour, or
// until the user's club has won another title.
class VersusRankListUI : public Panel<> {
public:
    VersusRankListUI();

private:
    using Json = VersusService::Json;

    struct Board {
        std::string readAt; // the hour; empty: it is not known
        bool isLoading = false, failed = false;
        std::vector<RankingListItemData> rows;
        int rank = 0, count = 0; // of the user's club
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
