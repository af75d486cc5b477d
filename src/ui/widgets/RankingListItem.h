#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A career on a board that all players share.
struct RankingListItemData {
    static constexpr int LastRank = 1000; // the boards end here

    std::string ProfileUri; // his picture, by its path or its address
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

    // A picture as other players send it: its number in a folder, or an address of the safe web. Nothing else is asked for.
    static std::string PictureOf(std::string_view folder, const std::string& sent);

private:
    Text rankTxt{*this, "rankTxt"}, nameTxt{*this, "nameTxt"}, valueTxt1{*this, "valueTxt1"},
        valueTxt2{*this, "valueTxt2"}, valueTxt3{*this, "valueTxt3"};
    Image profileImg{*this, "profileImg"}, nationFlag{*this, "nationFlag"};
};

} // namespace Kickvale
