#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A career on a board that all players share.
struct RankingListItemData {
    static constexpr int LastRank = 1000; // the boards end here

    std::string ProfileUri; // the address of a picture, or the number of a portrait
    int Rank = 0;           // 0: it has no place
    std::string Name;
    std::string Value1 = {}, Value2 = {}, Value3 = {};
    int Nation = 0; // his national team
    bool ShowNationFlag = false;
    bool IsOwn = false;
};

class RankingListItem : public Layout {
public:
    static constexpr std::string_view File = "RankingListItem";
    using Layout::Layout;

    void Show(const RankingListItemData& entry, int index);

private:
    Text rankTxt{*this, "rankTxt"}, nameTxt{*this, "nameTxt"}, valueTxt1{*this, "valueTxt1"},
        valueTxt2{*this, "valueTxt2"}, valueTxt3{*this, "valueTxt3"};
    Image profileImg{*this, "profileImg"}, nationFlag{*this, "nationFlag"};
};

} // namespace Kickvale
