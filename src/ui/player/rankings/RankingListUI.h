#pragma once

#include "framework/net/TavoHttpService.h"
#include "ui/widgets/RankingListItem.h"

#include <array>

namespace Kickvale {

struct RankingListProperties {
    Tavo::TavoHttpService::Json answer; // of all boards, when it is known before anybody has asked
};

// The three boards that all players share: of the world cup, of his country in it, and of the continental cup. What they
// say holds until the next full hour, or until his own figures have changed. One that does not answer is empty and is
// asked again; the others stand for themselves.
class RankingListUI : public Panel<RankingListProperties> {
public:
    RankingListUI();

private:
    using Json = Tavo::TavoHttpService::Json;

    enum BoardType { Global, Native, Continental };
    struct Board {
        std::string readAt; // the hour; empty: it is not known
        int nation = 0;     // that it was read for
        bool failed = false;
        std::vector<RankingListItemData> rows;
        RankingListItemData own;
    };

    void OnPropertiesSet() override;
    void ShowAnswer();
    engine::Routine<> LoadDataAsync();
    engine::Later<Json> Ask(BoardType type) const;
    void Read(BoardType type, const Json& reply);
    void ReadOwn(BoardType type, const Json& entry);
    RankingListItemData OwnCareer(BoardType type) const; // as this device knows it
    void ShowBoard();
    bool IsFresh(BoardType type, const std::string& hour) const;
    void cleanRankData();

    ToggleGroup tabs{*this, "tabs"};
    Text nextRefreshTime{*this, "nextRefreshTime"};
    List<RankingListItem> list{*this, "list"};
    RankingListItem myRankItem{*this, "myRankItem"};
    View waiting{*this, "waiting"}, nobodyYet{*this, "nobodyYet"}, alone{*this, "alone"}, noAnswer{*this, "noAnswer"};

    std::array<Board, 3> _boards;
    bool _isLoading = false;
};

} // namespace Kickvale
