#pragma once

#include "ui/widgets/ClubSeasonEndDataItem.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/PlayerItem.h"

namespace Kickvale {

// One of the best footballers of a club's season: his name and his number of goals, assists or the like.
class SeasonEndRankItem : public engine::Layout {
public:
    static constexpr std::string_view File = "SeasonEndRankItem";
    using Layout::Layout;

    void Show(const RankingLine& line, int index) {
        constexpr int Letters = 18; // that fit
        Set("own", line.own);
        Set("first", index == 0);
        face.SetPicture(line.face);
        nameText.SetText(FittingName(line.name, Letters));
        number.SetData(line.count);
    }

private:
    engine::Text nameText{*this, "nameText"};
    ClubSeasonEndDataItem number{{*this, "numText"}};
    engine::Image face{*this, "face"};
};

} // namespace Kickvale
