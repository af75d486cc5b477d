/*
 * Fills one panel with made-up clubs, fixtures and footballers, so that the widgets can be seen
 * without a career. Setting the properties fills all the pages at once and then selects the tab
 * that the properties name. Sorting the table builds its rows anew from the constants, so no
 * sorted state is kept here. Clubs are known by their index in one list, from which names and
 * badges both follow; footballers are known by their place in the squad.
 */
#include "ui/common/GalleryUI.h"

#include "data/common/Tips.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

// One sample for each tab: the numbers 0 to 4 are indices into pages, so a new page needs a sample
// here too.
const ScreenEntry<GalleryUI> entry{"GalleryUI",
                                   [] { return GalleryProperties{0}; },
                                   [] { return GalleryProperties{1}; },
                                   [] { return GalleryProperties{2}; },
                                   [] { return GalleryProperties{3}; },
                                   [] { return GalleryProperties{4}; }};

// The index of a name also gives its badge and its rank, so moving a name changes all the examples
// that use its number. Club 3, Saint Orme, is the player's own.
constexpr std::string_view clubs[] = {"Harbour Rovers",   "Northgate",  "Port Vell",  "Saint Orme",
                                      "Redmoor Athletic", "Lakeside",   "Old Quarry", "Vale United",
                                      "Westbridge",       "Ironfield",  "Kings Mere", "Ashcombe Town",
                                      "Millhaven",        "Brackwater", "Thornwick"};

struct GalleryFootballer {
    std::string_view name;
    int position, score;
};

// The first eleven play 4-3-3.
constexpr GalleryFootballer squad[] = {
    {"Brandt", PositionId::GK, 71},   {"Vasseur", PositionId::DL, 66},   {"Achterberg", PositionId::DC, 74},
    {"Salgado", PositionId::DC, 70},  {"Okafor", PositionId::DR, 69},    {"Mirek", PositionId::MC, 73},
    {"Calloway", PositionId::DM, 78}, {"Lindqvist", PositionId::MC, 72}, {"Ferrer", PositionId::LW, 75},
    {"Grossi", PositionId::CF, 80},   {"Adjei", PositionId::RW, 77},     {"Maas", PositionId::GK, 61},
    {"Conti", PositionId::DC, 64},    {"Turner", PositionId::MC, 67},    {"Sato", PositionId::AMC, 70},
    {"Weber", PositionId::LW, 62},    {"Moretti", PositionId::CF, 68},   {"Doyle", PositionId::DR, 59}};

// Club 3 gets the number 101104, appended to the common path of the icons.
std::string Badge(int club) { return std::string(ResPath::CLUB_ICON) + std::to_string(101101 + club); }

// Both numbers are indices into clubs and are not checked, so they must lie between 0 and 14.
FixtureLine Fixture(int home, int away, std::string score) {
    return {std::string(clubs[home]), Badge(home), std::string(clubs[away]), Badge(away), std::move(score)};
}

} // namespace

void GalleryRow::Show(const GalleryClub& club, int) {
    Set("own", club.own);
    // Ranks 1 and 2 get the first colour, ranks from 13 on the second, and those between stay
    // unmarked.
    Set("mark", club.rank <= 2 ? "#1FEDFF" : club.rank > 12 ? "#F13438" : "transparent");
    rankText.SetText(club.rank);
    clubIcon.SetPicture(ResPath::CLUB_ICON, club.badge);
    clubName.SetText(club.name);
    // Only a positive number needs a sign of its own: 10 becomes "+10", while 0 stays "0" and -4
    // brings its minus along.
    differenceText.SetText((club.difference > 0 ? "+" : "") + std::to_string(club.difference));
    scoreText.SetText(club.points);
}

GalleryUI::GalleryUI() : Panel("GalleryUI") {
    tabs.OnSelect([this](int index) {
        // Goes through all pages, so that the one shown before is switched off as well.
        for (int page = 0; page < int(std::size(pages)); ++page) pages[page].SetActive(page == index);
    });
    tableHead.OnSort([this] { FillTable(); });
    nextBtn.OnClick([] { ErrorTips::Show("Next round"); });
}

void GalleryUI::OnPropertiesSet() {
    FillTable();
    FixtureLine won = Fixture(3, 8, "2:1");
    // Marks the side on which club 3 stands, here and in the fixtures below; it must change along
    // with the order of the clubs.
    won.own = "home";
    match.Show(won);
    FixtureLine lost = Fixture(5, 3, "1:0"), next = Fixture(3, 11, "14 Nov");
    lost.own = "away";
    next.own = "home";
    // A match still to come carries its date in the place of the score.
    next.played = false;
    result.Show(lost);
    other.Show(Fixture(9, 12, "3:3"));
    fixture.Show(next);

    FillPitch();
    FillPeople();
    tactic.SetOptions({{"Balanced", "Sprites/Dropdown/Dropdown0"},
                       {"Counter-attack", "Sprites/Dropdown/Dropdown1"},
                       {"Possession", "Sprites/Dropdown/Dropdown0"}});
    graph.SetPropertyNames(std::vector<std::string>{"Attack", "Pace", "Power", "Defence", "Strength", "Technique"});
    // The values belong to the names above by position: 0.35 is for Defence.
    graph.DrawPolygon(std::vector<float>{0.8f, 0.6f, 0.7f, 0.35f, 0.9f, 0.55f});
    tabs.Select(Properties().page);
}

void GalleryUI::FillTable() {
    std::vector<GalleryClub> rows;
    // Points fall by 3 from row to row, but the difference jumps, because 7 * i is taken modulo 40
    // before it is subtracted: club 3 has 53 points and +10, club 5 has -4, club 6 has +29.
    // Sorting by the two columns thus gives visibly different orders. The rank stays with the club
    // however the rows are sorted.
    for (int i = 0; i < int(std::size(clubs)); ++i)
        rows.push_back({i + 1, 101101 + i, 62 - 3 * i, 31 - 7 * i % 40, std::string(clubs[i]), i == 3});
    // Every column other than points sorts by difference.
    auto column = tableHead.SortedBy() == "points" ? &GalleryClub::points : &GalleryClub::difference;
    std::ranges::stable_sort(rows, std::greater(), column);
    // The rows are sorted from the greatest down, so the rising order is the same list reversed.
    // That would also turn equal rows round, but the values above contain none.
    if (!tableHead.IsDescending()) std::ranges::reverse(rows);
    table.SetData(std::move(rows));
}

// Fills a squad and a ranking. Faces have the colours of the badge beside them.
void GalleryUI::FillPeople() {
    std::vector<SquadLine> lines;
    std::vector<RankingLine> ranking;
    for (int i = 0; i < 4; ++i) {
        // Takes the men at indices 6 to 9, Calloway to Grossi. Their shirt numbers, 7 to 10, are
        // again the index plus one.
        std::string name(squad[i + 6].name);
        int id = 10110101 + i;
        lines.push_back({.num = i + 7,
                         .name = name,
                         .role = i == 2 ? "On loan" : "24 years old",
                         .face = FaceOf(id, Badge(3)),
                         .position = 9 - i});
        // The first man alone is both captain and the player's own, so that both marks can be
        // seen.
        lines.back().captain = lines.back().own = i == 0;
        // Here each man stands beside another club's badge, so the same id can have a face in
        // other colours than in the squad above, where all have the badge of club 3.
        ranking.push_back({i + 1, name, std::string(clubs[i]), Badge(i), FaceOf(id, Badge(i)), 21 - 2 * i, i == 0});
    }
    men.SetData(std::move(lines));
    scorers.SetData(std::move(ranking));
}

// Fills a line-up. Footballers have ids from 1 on, and keep the order of the list in every formation.
void GalleryUI::FillPitch() {
    std::vector<LineUpMan> men;
    // The size is read before the man is added, so the ids run from 1 to 18 and squad[id - 1]
    // finds the man again.
    for (const GalleryFootballer& man : squad) men.push_back({.id = int(men.size()) + 1, .score = man.score});
    LineUp team(men, [](int, const std::vector<int>&) {
        FormationSlots slots;
        // Slot 1 gets footballer 1, and so on up to 11; the men after them get no slot.
        for (int slot = 1; slot <= 11; ++slot) slots[slot] = slot;
        return slots;
    });
    team.SetFormation(2);
    // Captures nothing and reads only constants, so the editor may keep it after this method has
    // ended.
    auto card = [](int player, int position) {
        // The player must be an id from 1 to 18; 0 would reach before the list.
        const GalleryFootballer& man = squad[player - 1];
        const auto* row = FindConfig<PositionConfigTable>(position != 0 ? position : man.position);
        // Position 0 stands for no place on the pitch: the man then counts as being in his own
        // position and keeps his full score.
        bool isHome = position == 0 || position == man.position, isTired = player == 9;
        // Elsewhere he has three quarters of his score, rounded down: Calloway's 78 becomes 58.
        int score = isHome ? man.score : man.score * 3 / 4;
        // hp falls with the id, from 0.96 for man 1 to 0.28 for man 18. Man 9 is taken out of that
        // row and set to 0.2, so that one card shows a tired footballer.
        return FootballerCard{.face = FaceOf(10110101 + player, Badge(3)),
                              .name = std::string(man.name),
                              .position = row ? row->abbreviation() : std::string(),
                              .score = score,
                              .ownScore = man.score,
                              .status = 1 + player % 5,
                              .hp = isTired ? 0.2 : 1 - 0.04 * player,
                              .tiredness = isTired ? "tired" : ""};
    };
    lineUp.SetData({.lineUp = std::move(team), .card = card, .formations = {{1}, {2}, {3}}, .tacticsId = 1});
}

} // namespace Kickvale
