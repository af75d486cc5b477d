#pragma once

#include "persistence/records/GameData.h"
#include "ui/Screens.h"

namespace Kickvale {

// The footballer's figures of a season, for one club or for all of them.
struct PersonalSummaryData {
    int yearId = 0; // in which it began; 0 for all of them
    int clubId = 0; // or that of a national team; 0 for all
    GameData counts = {};
    int leagueId = 0;       // the division in which the club played then; 0 when it is not known
    std::string clubs = {}; // the names, when he played for several
};

class PersonalSummaryRow : public Layout {
public:
    static constexpr std::string_view File = "PersonalSummaryRow";
    using Layout::Layout;

    void Show(const PersonalSummaryData& season, int index);

private:
    Text yearText{*this, "yearText"}, clubText{*this, "clubText"};
    Image clubIcon{*this, "clubIcon"};
};

// The footballer's record, season by season: the present one large, the others in a table below it.
class PersonalSummaryUI : public Panel<> {
public:
    PersonalSummaryUI();

private:
    void OnPropertiesSet() override;
    void SetInfoData(int tab);

    ToggleGroup tabs{*this, "tabs"};
    PersonalSummaryRow top{*this, "top"}, sum{*this, "sum"};
    View table{*this, "table"}, emptyText{*this, "emptyText"};
    List<PersonalSummaryRow> list{*this, "list"};
};

} // namespace Kickvale
