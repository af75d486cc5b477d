#include "screen/pictures/Facts.h"
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using namespace palette;

// Positions have the colour of their line, and the short name that all lists use.
struct Position {
    std::string_view word;
    QColor line;
};

constexpr Position positions[] = {{"ST", forwardLine}, {"CF", forwardLine}, {"LW", forwardLine}, {"RW", forwardLine},
                                  {"AM", middleLine},  {"LM", middleLine},  {"RM", middleLine},  {"CM", middleLine},
                                  {"DM", middleLine},  {"LB", backLine},    {"RB", backLine},    {"CB", backLine},
                                  {"GK", keeperLine}};

void PaintPosition(Canvas& canvas, const Position& position) {
    const shapes::Curve side[] = {{64, 5, 80, 5, 92, 5}, {93, 30, 94, 48, 91, 60}, {86, 78, 66, 90, 50, 96}};
    canvas.Plate(shapes::Mirrored({50, 5}, side), position.line);
    std::string word = pictures::WordOfPosition(int(&position - positions) + 1, position.word);
    double width = word.size() > 2 ? 66 : 56;
    QRectF place(50 - width / 2, 32, width, 28);
    canvas.Word(word, place.translated(0, 2), Faded(Darker(position.line, 0.7), 0.5));
    canvas.Word(word, place, floodlight);
}

// Form: the arrow turns from down to up and from red to green.
struct Form {
    QColor color;
    double turn;
};

constexpr Form forms[] = {{poor, 180}, {Rgb(0xF0823A), 135}, {fair, 90}, {Rgb(0x9CC93B), 45}, {good, 0}};

void PaintForm(Canvas& canvas, const Form& form) {
    canvas.Plate(shapes::Circle({50, 49}, 44), form.color);
    QPainterPath arrow = shapes::Polygon({{50, 20}, {76, 49}, {61, 49}, {61, 79}, {39, 79}, {39, 49}, {24, 49}});
    arrow = shapes::Turned(arrow, form.turn).translated(0, -1);
    canvas.Line(arrow, floodlight, 5);
    canvas.Flat(arrow, floodlight);
}

// The small round signs of the lists.
struct Mark {
    std::string_view name, symbol;
    QColor color;
    double size = 62;
};

void PaintMark(Canvas& canvas, const Mark& mark) {
    if (mark.symbol.empty()) { // the captain's armband
        canvas.Plate(shapes::Rounded({4, 18, 92, 62}, 14), mark.color);
        return canvas.Word(pictures::LetterOfCaptain(), {30, 28, 40, 40}, ink);
    }
    canvas.Plate(shapes::Circle({50, 49}, 44), mark.color, mark.symbol, mark.size);
}

constexpr Mark results[] = {
    {"392", "remove", steel}, {"393", "check", good}, {"394", "drag_handle", fair}, {"395", "close", poor}};

constexpr Mark marks[] = {
    {"injury", "add", fair, 76},
    {"serious_injury", "add", cardRed, 76},
    {"banned", "block", cardRed},
    {"up", "arrow_upward", good},
    {"down", "arrow_downward", poor},
    {"best", "star", trophyGold},
    {"mvp", "star", trophyGold},
    {"captain", "", trophyGold},
    {"absent", "remove", steel},
    {"result", "arrow_forward", league},
    {"crown", "workspace_premium", trophyGold},
    {"money", "payments", good},
    {"coin", "monetization_on", trophyGold},
    {"diamond", "diamond", worldCup},
    {"energy", "bolt", versus},
    {"fans", "groups", continentalCup},
    {"led", "person", trophyGold, 76},
    {"ball", "sports_soccer", pitchGreen},
    {"trophy", "emoji_events", trophyGold},
    {"goal", "sports_soccer", ink},
    {"assist", "swap_calls", middleLine},
    {"clean_sheet", "pan_tool", keeperLine},
    {"tackle", "shield", backLine},
    {"lock", "lock", steel},
    {"new", "priority_high", cardRed},
};

struct Medal {
    std::string_view place;
    QColor metal;
};

constexpr Medal medals[] = {{"1", trophyGold}, {"2", trophySilver}, {"3", trophyBronze}};

void PaintMedal(Canvas& canvas, const Medal& medal) {
    canvas.Fill(shapes::Polygon({{22, 2}, {44, 2}, {60, 44}, {42, 52}}), cardRed);
    canvas.Fill(shapes::Polygon({{78, 2}, {56, 2}, {40, 44}, {58, 52}}), league);
    canvas.Plate(shapes::Circle({50, 64}, 32), medal.metal);
    canvas.Line(shapes::Circle({50, 64}, 24), Darker(medal.metal, 0.25), 2.5);
    canvas.Word(medal.place, {36, 50, 28, 28}, Darker(medal.metal, 0.7));
}

// What a place in the table means. All places with the same meaning look alike.
struct Tag {
    std::string_view symbol, word;
    QColor color;
};

constexpr Tag cupPlace{"star", "CUP", continentalCup}, upPlace{"arrow_upward", "UP", good},
    downPlace{"arrow_downward", "DOWN", poor};

template <const Tag& tag>
void PaintTag(Canvas& canvas, int) {
    canvas.Plate(shapes::Rounded({2, 2, 96, 32}, 16), tag.color);
    canvas.Symbol(tag.symbol, {7, 6, 24, 24}, floodlight);
    canvas.Word(tag.word, {34, 10.5, 54, 15}, floodlight);
}

// Things that differ in their colour only.
struct Tinted {
    std::string_view name;
    QColor color;
};

constexpr Tinted cards[] = {{"yellow", cardYellow}, {"red", cardRed}};

void PaintCard(Canvas& canvas, const Tinted& card) {
    canvas.Plate(shapes::Turned(shapes::Rounded({14, 2, 72, 108}, 11), 7).translated(2, 8), card.color);
}

// The fifth stands for all higher numbers too.
constexpr std::string_view goals[] = {"", "2", "3", "4", "5+"};

void PaintGoals(Canvas& canvas, std::string_view count) {
    canvas.Emoji("⚽", {4, 4, 88, 88});
    if (count.empty()) return;
    canvas.Plate(shapes::Circle({74, 74}, 25), cardRed);
    canvas.Word(count, {58, 62, 32, 24}, floodlight);
}

constexpr QColor stamina[] = {good, fair, poor};

void PaintStamina(Canvas& canvas, QColor color) {
    double height = canvas.box.height();
    canvas.Fill(shapes::Rounded(canvas.box, height / 2), color);
    canvas.Flat(shapes::Rounded({height / 2, height * 0.18, 100 - height, height * 0.22}, height * 0.11),
                QColor(255, 255, 255, 80));
}

constexpr Tinted trainingLevels[] = {{"Yellow", trophyGold}, {"Green", good}};

void PaintTrainingLevel(Canvas& canvas, const Tinted& level) {
    canvas.Plate(shapes::Rounded(canvas.box.adjusted(4, 4, -4, -6), 14), level.color);
}

// The card of a saved career, the same when chosen, and the place for a new one.
struct Slot {
    QColor color, edge;
    double width;
    bool empty = false;
};

const Slot saveCards[] = {
    {duskBlue, Lighter(duskBlue, 0.35), 0.6}, {pitchGreen, trophyGold, 1.4}, {steel, steel, 0.4, true}};

void PaintSaveCard(Canvas& canvas, const Slot& slot) {
    QPainterPath card = shapes::Rounded(canvas.box.adjusted(0.8, 0.5, -0.8, -1.2), 3.4);
    if (slot.empty) {
        canvas.Flat(card, Faded(slot.color, 0.22));
        return canvas.Dashes(card, slot.edge, slot.width, {4, 4});
    }
    canvas.Shadow(card, 0.7);
    canvas.Fill(card, slot.color);
    ClipTo clip(canvas, card);
    for (double x : {53.0, 66.0, 79.0})
        canvas.Flat(shapes::Polygon({{x + 9, -2}, {x + 16, -2}, {x + 7, 40}, {x, 40}}), QColor(255, 255, 255, 13));
    canvas.Line(card, slot.edge, slot.width);
}

// Backgrounds for light letters.
constexpr QColor optionRows[] = {Rgb(0x1C3154), Rgb(0x243C63)};

void PaintOptionRow(Canvas& canvas, QColor color) {
    canvas.Flat(shapes::Area(canvas.box), color);
    canvas.Flat(shapes::Area({0, canvas.box.height() - canvas.pixel, 100, canvas.pixel}), QColor(255, 255, 255, 24));
}

constexpr PictureFamily families[] = {
    {"Sprites/PositionIcon/", {80, 80}, ByPlace<positions, PaintPosition>},
    {"Sprites/PlayerStatus/", {48, 48}, ByPlace<forms, PaintForm>},
    {"Sprites/VersusImg/img_", {48, 48}, ByName<results, PaintMark>},
    {"Sprites/Mark/", {64, 64}, ByName<marks, PaintMark>},
    {"Sprites/Mark/medal_", {64, 64}, ByPlace<medals, PaintMedal>},
    {"Sprites/Battle/champleague_", {100, 36}, ByNumber<PaintTag<cupPlace>, 0>, false, true},
    {"Sprites/Battle/upgrade_", {100, 36}, ByNumber<PaintTag<upPlace>, 0>, false, true},
    {"Sprites/Battle/downgrade_", {100, 36}, ByNumber<PaintTag<downPlace>, 0>, false, true},
    {"Sprites/Battle/", {36, 48}, ByName<cards, PaintCard>},
    {"Sprites/Battle/goal_", {48, 48}, ByPlace<goals, PaintGoals>},
    {"Sprites/Normal/PlayerHP", {120, 12}, ByPlace<stamina, PaintStamina>, true},
    {"Sprites/Normal/TrainItem", {44, 28}, ByName<trainingLevels, PaintTrainingLevel>},
    {"Sprites/Normal/SaveItem", {640, 150}, ByPlace<saveCards, PaintSaveCard>, true},
    {"Sprites/Dropdown/Dropdown", {300, 58}, ByPlace<optionRows, PaintOptionRow, 0>, true},
};

} // namespace

std::span<const PictureFamily> MarkFamilies() { return families; }

} // namespace engine
