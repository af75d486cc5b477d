#pragma once

#include "framework/net/TavoHttpService.h"
#include "ui/widgets/RankingListItem.h"

#include <array>

namespace Kickvale {

struct RankingListProperties {
    Tavo::TavoHttpService::Json answer; // for samples: the service's answer for all boards
};

// The three rankings of all players on the service: the world cup, the footballer's country in it, and the continental
// cup. An answer holds until the next full hour, or until the footballer's own figures change. A ranking that fails
// stays empty and is asked for again, without holding up the others.
class RankingListUI : public Panel<RankingListProperties> {
public:
    RankingListUI();

private:
    using Json = Tavo::TavoHttpService::Json;

    enum BoardType { Global, Native, Continental };
    struct Board {
        std::string readAt; // the hour of the answer; empty without one
        int nation = 0;     // whose ranking it is, for `Native`
        bool failed = false;
        std::vector<RankingListItemData> rows;
        RankingListItemData own;
    };

    void OnPropertiesSet() override;
    void ShowAnswer();
    engine::Routine<> LoadDataAsync();
    engine::Later<Json> Ask(BoardType type) const;
    void Read(BoardType type, const Json& reply);
    RankingListItemData OwnRow(BoardType type) const; // the footballer's own row, from the figures on this device
    void ShowBoard();
    bool IsFresh(BoardType type, const std::string& hour) const;
    void cleanRankData();

    ToggleGroup tabs{*this, "tabs"};
    Text nextRefreshTime{*this, "nextRefreshTime"};
    List<RankingListItem> list{*this, "list"};
    RankingListItem myRankItem{*this, "myRankItem"};
    View waiting{*this, "waiting"}, nobodyYet{*this, "nobodyYet"}, noAnswer{*this, "noAnswer"};

    std::array<Board, 3> _boards;
    bool _isLoading = false;
};

} // namespace Kickvale
