#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/lineup/LineUpEditor.h"

namespace Kickvale {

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
    int page = 0;
};

// The building blocks at a glance, as a page of the game that nobody can open but its makers:
// kickvale --show GalleryUI
class GalleryUI : public Panel<GalleryProperties> {
public:
    GalleryUI();

private:
    void OnPropertiesSet() override;
    void FillTable();
    void FillPitch();

    ToggleGroup tabs{*this, "tabs"};
    View pages[4]{{*this, "clubPage"}, {*this, "matchPage"}, {*this, "squadPage"}, {*this, "partsPage"}};
    Button nextBtn{*this, "nextBtn"};
    TableHead tableHead{*this, "tableHead"};
    List<GalleryRow> table{*this, "table"};
    FixtureView match{*this, "match"}, result{*this, "result"}, other{*this, "other"}, fixture{*this, "fixture"};
    LineUpEditor lineUp{*this, "lineUp"};
    Dropdown tactic{*this, "tactic"};
    PropertyGraph graph{*this, "graph"};
};

} // namespace Kickvale
