#pragma once

#include "ui/Screens.h"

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
    View stripe{*this, "stripe"};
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

    ToggleGroup tabs{*this, "tabs"};
    View clubPage{*this, "clubPage"};
    View partsPage{*this, "partsPage"};
    List<GalleryRow> table{*this, "table"};
    Dropdown tactic{*this, "tactic"};
    Button nextBtn{*this, "nextBtn"};
};

} // namespace Kickvale
