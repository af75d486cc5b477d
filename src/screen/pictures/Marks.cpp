/*
 * Paints the small signs of lists and matches: positions, form, results, medals, cards, goals and
 * the rows of a dropdown. The families at the end bind a path to a table and a paint function.
 * Several tables are read by place, so moving a row changes which picture a number gets. PaintMark
 * serves two tables, results and marks.
 */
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
    // The row finds its own number from its address, so position must be a reference into
    // positions and not a copy. LW, the third row, gives 3.
    std::string word = pictures::WordOfPosition(int(&position - positions) + 1, position.word);
    // size counts bytes, so a name of two letters also gets the wider place when one of them is
    // outside ASCII.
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

// The arrow is drawn pointing up, so 180 degrees turns it down and 0 leaves it as it is. The steps
// between the rows are 45 degrees.
constexpr Form forms[] = {{poor, 180}, {Rgb(0xF0823A), 135}, {fair, 90}, {Rgb(0x9CC93B), 45}, {good, 0}};

void PaintForm(Canvas& canvas, const Form& form) {
    canvas.Plate(shapes::Circle({50, 49}, 44), form.color);
    QPainterPath arrow = shapes::Polygon({{50, 20}, {76, 49}, {61, 49}, {61, 79}, {39, 79}, {39, 49}, {24, 49}});
    arrow = shapes::Turned(arrow, form.turn).translated(0, -1);
    // Half of this line lies outside the arrow, so it makes the shape 2.5 units larger all round.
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

// These names are digits but are kept as text and found through ByName, so the order of the rows
// is free.
constexpr Mark results[] = {
    {"392", "remove", steel}, {"393", "check", good}, {"394", "drag_handle", fair}, {"395", "close", poor}};

constexpr Mark marks[] = {
    {"captain", "", trophyGold},
    {"diamond", "diamond", worldCup},
    {"led", "person", trophyGold, 76},
    {"ball", "sports_soccer", pitchGreen},
};

struct Medal {
    std::string_view place;
    QColor metal;
};

constexpr Medal medals[] = {{"1", trophyGold}, {"2", trophySilver}, {"3", trophyBronze}};

void PaintMedal(Canvas& canvas, const Medal& medal) {
    // The two ribbons are mirror images that cross each other. The disc is painted after them and
    // covers their lower ends.
    canvas.Fill(shapes::Polygon({{22, 2}, {44, 2}, {60, 44}, {42, 52}}), cardRed);
    canvas.Fill(shapes::Polygon({{78, 2}, {56, 2}, {40, 44}, {58, 52}}), league);
    canvas.Plate(shapes::Circle({50, 64}, 32), medal.metal);
    canvas.Line(shapes::Circle({50, 64}, 24), Darker(medal.metal, 0.25), 2.5);
    canvas.Word(medal.place, {36, 50, 28, 28}, Darker(medal.metal, 0.7));
}

struct Card {
    std::string_view name;
    QColor color;
};

constexpr Card cards[] = {{"yellow", cardYellow}, {"red", cardRed}};

void PaintCard(Canvas& canvas, const Card& card) {
    // At 36 by 48 the picture is about 133 units high, which leaves room for a card 108 high and
    // turned by 7 degrees.
    canvas.Plate(shapes::Turned(shapes::Rounded({14, 2, 72, 108}, 11), 7).translated(2, 8), card.color);
}

// The fifth stands for all higher numbers too.
constexpr std::string_view goals[] = {"", "2", "3", "4", "5+"};

void PaintGoals(Canvas& canvas, std::string_view count) {
    canvas.Emoji("⚽", {4, 4, 88, 88});
    // A single goal, the first row, is the ball alone.
    if (count.empty()) return;
    canvas.Plate(shapes::Circle({74, 74}, 25), cardRed);
    canvas.Word(count, {58, 62, 32, 24}, floodlight);
}

// Backgrounds for light letters.
constexpr QColor optionRows[] = {Rgb(0x1C3154), Rgb(0x243C63)};

void PaintOptionRow(Canvas& canvas, QColor color) {
    canvas.Flat(shapes::Area(canvas.box), color);
    // canvas.pixel is the size of one pixel in units, so the light line at the lower edge stays
    // one pixel high whatever the size of the picture.
    canvas.Flat(shapes::Area({0, canvas.box.height() - canvas.pixel, 100, canvas.pixel}), QColor(255, 255, 255, 24));
}

constexpr PictureFamily families[] = {
    {"Sprites/PositionIcon/", {80, 80}, ByPlace<positions, PaintPosition>},
    {"Sprites/PlayerStatus/", {48, 48}, ByPlace<forms, PaintForm>},
    {"Sprites/VersusImg/img_", {48, 48}, ByName<results, PaintMark>},
    {"Sprites/Mark/", {64, 64}, ByName<marks, PaintMark>},
    {"Sprites/Mark/medal_", {64, 64}, ByPlace<medals, PaintMedal>},
    {"Sprites/Battle/", {36, 48}, ByName<cards, PaintCard>},
    {"Sprites/Battle/goal_", {48, 48}, ByPlace<goals, PaintGoals>},
    {"Sprites/Dropdown/Dropdown", {300, 58}, ByPlace<optionRows, PaintOptionRow, 0>, true},
};

} // namespace

std::span<const PictureFamily> MarkFamilies() { return families; }

} // namespace engine
