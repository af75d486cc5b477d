#include "ui/common/GalleryUI.h"

#include "data/common/Tips.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<GalleryUI> entry{"GalleryUI",
                                   [] { return GalleryProperties{0}; },
                                   [] { return GalleryProperties{1}; },
                                   [] { return GalleryProperties{2}; },
                                   [] { return GalleryProperties{3}; },
                                   [] { return GalleryProperties{4}; }};

constexpr std::string_view clubs[] = {"Harbour Rovers",   "Northgate",  "Port Vell",  "Saint Orme",
                                      "Redmoor Athletic", "Lakeside",   "Old Quarry", "Vale United",
                                      "Westbridge",       "Ironfield",  "Kings Mere", "Ashcombe Town",
                                      "Millhaven",        "Brackwater", "Thornwick"};

const std::vector<GalleryFootballer> eleven = {
    {"Ivo Brandt", "GK", 0.5, 0.9, 71},      {"Leon Vasseur", "DL", 0.13, 0.66, 66},
    {"Tom Achterberg", "DC", 0.38, 0.7, 74}, {"Rui Salgado", "DC", 0.62, 0.7, 70},
    {"Ben Okafor", "DR", 0.87, 0.66, 69},    {"Jan Mirek", "MC", 0.25, 0.42, 73},
    {"Sam Calloway", "DM", 0.5, 0.46, 78},   {"Ole Lindqvist", "MC", 0.75, 0.42, 72},
    {"Pau Ferrer", "LW", 0.15, 0.16, 75},    {"Matteo Grossi", "CF", 0.5, 0.12, 80},
    {"Kofi Adjei", "RW", 0.85, 0.16, 77}};

const std::vector<GalleryFootballer> reserves = {{"Piet Maas", "GK", 0, 0, 61},   {"Dario Conti", "DC", 0, 0, 64},
                                                 {"Will Turner", "MC", 0, 0, 67}, {"Aki Sato", "AMC", 0, 0, 70},
                                                 {"Noah Weber", "LW", 0, 0, 62},  {"Luca Moretti", "CF", 0, 0, 68},
                                                 {"Finn Doyle", "DR", 0, 0, 59}};

std::string Badge(int club) { return std::string(ResPath::CLUB_ICON) + std::to_string(101101 + club); }

FixtureLine Fixture(int home, int away, std::string score) {
    return {std::string(clubs[home]), Badge(home), std::string(clubs[away]), Badge(away), std::move(score)};
}

} // namespace

void GalleryRow::Show(const GalleryClub& club, int) {
    Set("own", club.own);
    Set("mark", club.rank <= 2 ? "#1FEDFF" : club.rank > 12 ? "#F13438" : "transparent");
    rankText.SetText(club.rank);
    clubIcon.SetPicture(ResPath::CLUB_ICON, club.badge);
    clubName.SetText(club.name);
    differenceText.SetText((club.difference > 0 ? "+" : "") + std::to_string(club.difference));
    scoreText.SetText(club.points);
}

void GalleryCard::Show(const GalleryFootballer& man, int index) {
    nameText.SetText(man.name);
    positionText.SetText(man.position);
    positionScoreText.SetText(man.score);
    stateImage.SetPicture(ResPath::STATUS_ICON, 1 + index % 5);
    hpProgress.SetFill(1 - 0.07 * index);
    Set("own", man.name == "Sam Calloway");
}

GalleryUI::GalleryUI() : Panel("GalleryUI") {
    tabs.OnSelect([this](int index) {
        for (int page = 0; page < int(std::size(pages)); ++page) pages[page].SetActive(page == index);
    });
    tableHead.OnSort([this] { FillTable(); });
    nextBtn.OnClick([] { ErrorTips::Show("Next round"); });
}

void GalleryUI::OnPropertiesSet() {
    FillTable();
    FixtureLine won = Fixture(3, 8, "2:1");
    won.own = "home";
    match.Show(won);
    FixtureLine lost = Fixture(5, 3, "1:0"), next = Fixture(3, 11, "14 Nov");
    lost.own = "away";
    next.own = "home";
    next.played = false;
    result.Show(lost);
    other.Show(Fixture(9, 12, "3:3"));
    fixture.Show(next);

    FillPitch();
    bench.SetData(reserves);
    FillPeople();
    tactic.SetOptions({{"Balanced", "Sprites/Dropdown/Dropdown0"},
                       {"Counter-attack", "Sprites/Dropdown/Dropdown1"},
                       {"Possession", "Sprites/Dropdown/Dropdown0"}});
    graph.SetPropertyNames(std::vector<std::string>{"Attack", "Pace", "Power", "Defence", "Strength", "Technique"});
    graph.DrawPolygon(std::vector<float>{0.8f, 0.6f, 0.7f, 0.35f, 0.9f, 0.55f});
    tabs.Select(Properties().page);
}

void GalleryUI::FillTable() {
    std::vector<GalleryClub> rows;
    for (int i = 0; i < int(std::size(clubs)); ++i)
        rows.push_back({i + 1, 101101 + i, 62 - 3 * i, 31 - 7 * i % 40, std::string(clubs[i]), i == 3});
    auto column = tableHead.SortedBy() == "points" ? &GalleryClub::points : &GalleryClub::difference;
    std::ranges::stable_sort(rows, std::greater(), column);
    if (!tableHead.IsDescending()) std::ranges::reverse(rows);
    table.SetData(std::move(rows));
}

// Faces wear the colours of the badge beside them.
void GalleryUI::FillPeople() {
    std::vector<SquadLine> squad;
    std::vector<RankingLine> ranking;
    for (int i = 0; i < 4; ++i) {
        const std::string& name = eleven[size_t(i) + 6].name;
        int id = 10110101 + i;
        squad.push_back(
            {.num = i + 7, .name = name, .role = "On loan", .face = FaceOf(id, Badge(3)), .position = 9 - i});
        squad.back().captain = squad.back().own = i == 0;
        ranking.push_back({i + 1, name, std::string(clubs[i]), Badge(i), FaceOf(id, Badge(i)), 21 - 2 * i, i == 0});
    }
    men.SetData(std::move(squad));
    scorers.SetData(std::move(ranking));
}

// A card follows the pointer, and changes places with the one on whose place it is dropped.
void GalleryUI::FillPitch() {
    places.SetData(eleven);
    team.SetData(eleven);
    placeOf.clear();
    for (size_t i = 0; i < eleven.size(); ++i) {
        Point size = pitch.Size();
        places[i].SetOffset({eleven[i].x * size.x - 54, eleven[i].y * size.y - 76});
        placeOf.push_back(i);
        team[i].MoveTo(places[i].Center());

        engine::Liftable card(team[i].Item());
        card.OnLift([card](Point) {
            card.SetAlpha(0.7);
            return true;
        });
        card.OnDrag([card](Point pointer) { card.MoveTo(pointer); });
        card.OnEnd([this, i] { Drop(i, placeOf[i]); });
        engine::DropBox place(places[i].Item());
        place.OnEnter([place] { place.Set("hot", true); });
        place.OnLeave([place] { place.Set("hot", false); });
        place.OnDrop([this, i, place](const View& dropped) {
            place.Set("hot", false);
            for (size_t card = 0; card < team.Count(); ++card)
                if (team[card] == dropped) Drop(card, i);
        });
    }
}

void GalleryUI::Drop(size_t card, size_t place) {
    size_t other = size_t(std::find(placeOf.begin(), placeOf.end(), place) - placeOf.begin());
    std::swap(placeOf[card], placeOf[other]);
    for (size_t moved : {card, other}) {
        team[moved].SetAlpha(1);
        team[moved].MoveTo(places[placeOf[moved]].Center());
    }
}

} // namespace Kickvale
