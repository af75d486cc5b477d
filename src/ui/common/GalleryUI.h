#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/SquadRow.h"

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

struct GalleryFootballer {
    std::string name, position;
    double x = 0, y = 0; // on the pitch, from 0 to 1
    int score = 0;
};

class GalleryCard : public Layout {
public:
    static constexpr std::string_view File = "PlayerCard";
    using Layout::Layout;

    void Show(const GalleryFootballer& man, int index);

private:
    Text nameText{*this, "nameText"}, positionText{*this, "positionText"},
        positionScoreText{*this, "positionScoreText"};
    Image stateImage{*this, "stateImage"};
    Bar hpProgress{*this, "hpProgress"};
};

class GalleryPlace : public Layout {
public:
    static constexpr std::string_view File = "PitchPlace";
    using Layout::Layout;

    void Show(const GalleryFootballer&, int) {}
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
    void FillPeople();
    void Drop(size_t card, size_t place);

    ToggleGroup tabs{*this, "tabs"};
    View pages[5]{
        {*this, "clubPage"}, {*this, "matchPage"}, {*this, "squadPage"}, {*this, "peoplePage"}, {*this, "partsPage"}};
    Button nextBtn{*this, "nextBtn"};
    TableHead tableHead{*this, "tableHead"};
    List<GalleryRow> table{*this, "table"};
    FixtureView match{*this, "match"}, result{*this, "result"}, other{*this, "other"}, fixture{*this, "fixture"};
    View pitch{*this, "pitch"};
    Several<GalleryPlace> places{*this, "pitch"};
    Several<GalleryCard> team{*this, "pitch"};
    List<GalleryCard> bench{*this, "bench"};
    List<SquadRow> men{*this, "men"};
    List<RankingRow> scorers{*this, "scorers"};
    Dropdown tactic{*this, "tactic"};
    PropertyGraph graph{*this, "graph"};
    std::vector<size_t> placeOf; // each card's
};

} // namespace Kickvale
