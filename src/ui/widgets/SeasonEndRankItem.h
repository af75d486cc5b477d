#pragma once

#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/TextFX.h"

namespace Kickvale {

// A number that counts up when it appears.
struct ClubSeasonEndDataItem {
    engine::Text text;
    TextFX effect{text};

    void SetData(int number) {
        text.SetText(number);
        if (effect.Init()) effect.Show();
    }
};

// One of the best of a club's season: his name, and how often.
class SeasonEndRankItem : public engine::Layout {
public:
    static constexpr std::string_view File = "SeasonEndRankItem";
    using Layout::Layout;

    void Show(const RankingLine& line, int index) {
        Set("own", line.own);
        Set("first", index == 0);
        face.SetPicture(line.face);
        nameText.SetText(line.name);
        number.SetData(line.count);
    }

private:
    engine::Text nameText{*this, "nameText"};
    ClubSeasonEndDataItem number{{*this, "numText"}};
    engine::Image face{*this, "face"};
};

} // namespace Kickvale
