#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A career in a ranking that all players share.
struct RankingListItemData {
    static constexpr int LastRank = 1000; // the last rank that the rankings show

    std::string ProfileUri; // his picture, a path or a web address
    int Rank = 0;           // 0: no rank
    std::string Name;
    std::string Value1 = {}, Value2 = {}, Value3 = {};
    bool HasPlaces = false; // the first two values are words, such as "Runner-up"
    int Nation = 0;         // id of his national team
    bool ShowNationFlag = false;
    bool IsOwn = false;
};

class RankingListItem : public Layout {
public:
    static constexpr std::string_view File = "RankingListItem";
    using Layout::Layout;

    void Show(const RankingListItemData& entry, int index);

    // Checks a picture that other players send: only a number in `folder` or an https address is used, everything else
    // gives no picture.
    static std::string PictureOf(std::string_view folder, const std::string& sent);

private:
    Text rankTxt{*this, "rankTxt"}, nameTxt{*this, "nameTxt"}, valueTxt1{*this, "valueTxt1"},
        valueTxt2{*this, "valueTxt2"}, valueTxt3{*this, "valueTxt3"};
    Image profileImg{*this, "profileImg"}, nationFlag{*this, "nationFlag"};
};

} // namespace Kickvale
