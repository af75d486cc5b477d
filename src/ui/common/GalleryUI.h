/*
 * Shows the widgets of the game on five pages of one panel, filled with invented data. The
 * properties choose the page; the panel passes rows of GalleryClub to a table, which draws them
 * through GalleryRow. The other widgets get their data straight from the panel's own methods.
 */
#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/SquadRow.h"
#include "ui/widgets/lineup/LineUpEditor.h"

namespace Kickvale {

// FillTable sets these fields by position, so their order must not change without it: four numbers
// of one type would be swapped without an error.
struct GalleryClub {
    int rank = 0, badge = 0, points = 0, difference = 0;
    std::string name;
    bool own = false;
};

class GalleryRow : public Layout {
public:
    static constexpr std::string_view File = "GalleryRow";
    using Layout::Layout;

    void Show(const GalleryClub& club, int index);

private:
    Text rankText{*this, "rankText"};
    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"};
    Text differenceText{*this, "differenceText"};
    Text scoreText{*this, "scoreText"};
};

struct GalleryProperties {
    // An index into GalleryUI::pages, from 0 to 4.
    int page = 0;
};

// Shows all building blocks of screens. The game never opens it: kickvale --show GalleryUI
class GalleryUI : public Panel<GalleryProperties> {
public:
    GalleryUI();

private:
    void OnPropertiesSet() override;
    // Runs when the properties are set, and again whenever the player sorts the table.
    void FillTable();
    void FillPitch();
    void FillPeople();

    ToggleGroup tabs{*this, "tabs"};
    // The order must be that of the tabs, because the index of the selected tab picks the page: 2
    // is squadPage.
    View pages[5]{
        {*this, "clubPage"}, {*this, "matchPage"}, {*this, "squadPage"}, {*this, "peoplePage"}, {*this, "partsPage"}};
    Button nextBtn{*this, "nextBtn"};
    TableHead tableHead{*this, "tableHead"};
    List<GalleryRow> table{*this, "table"};
    FixtureView match{*this, "match"}, result{*this, "result"}, other{*this, "other"}, fixture{*this, "fixture"};
    LineUpEditor lineUp{*this, "lineUp"};
    List<SquadRow> men{*this, "men"};
    List<RankingRow> scorers{*this, "scorers"};
    Dropdown tactic{*this, "tactic"};
    PropertyGraph graph{*this, "graph"};
};

} // namespace Kickvale
