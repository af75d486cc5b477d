/*
 * Paints a nation's flag, its team badge and its shirt. FindNation turns a number or a code into
 * the text of a flag emoji and hands it to one of three paint functions. When that text is empty
 * but there is a number, they fall back on three stripes in colours chosen by the number.
 */
#include "screen/pictures/Facts.h"
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Shirt.h"

namespace engine {

namespace {

using namespace palette;

void Append(std::string& text, char32_t sign) { text += QString::fromUcs4(&sign, 1).toStdString(); }

// "FR" becomes two regional letters, "GB-SCT" a black flag with a hidden name: the emoji font joins either.
std::string FlagOf(std::string_view code) {
    std::string flag;
    if (code.size() == 2 && std::all_of(code.begin(), code.end(), [](char c) { return c >= 'A' && c <= 'Z'; })) {
        // The regional letters follow each other as A to Z do: F comes 5 after A, which gives
        // 0x1F1EB.
        for (char letter : code) Append(flag, char32_t(0x1F1E6 + letter - 'A'));
    } else if (code.size() > 3 && code[2] == '-') {
        Append(flag, 0x1F3F4);
        // The hidden letters are lower-case ASCII moved up by 0xE0000, so "GB-SCT" puts g, b, s,
        // c, t behind the black flag. The sign 0xE007F then ends the sequence.
        for (char letter : code)
            if (letter != '-') Append(flag, char32_t(0xE0000 + std::tolower(letter)));
        Append(flag, 0xE007F);
    }
    return flag;
}

// A flag for a nation that the tables don't name: three colours by its number.
void PaintPlainFlag(Canvas& canvas, QRectF area, int number) {
    constexpr QColor colors[] = {cardRed, league, trophyGold, pitchGreen, floodlight, ink, worldCup};
    unsigned n = unsigned(std::max(number, 0));
    for (int i = 0; i < 3; ++i) {
        // The extra 0.5 lets the stripes overlap, so no gap shows between them.
        QRectF stripe = n % 2
                            ? QRectF(area.x() + area.width() * i / 3, area.y(), area.width() / 3 + 0.5, area.height())
                            : QRectF(area.x(), area.y() + area.height() * i / 3, area.width(), area.height() / 3 + 0.5);
        // The number 5 is odd, so its stripes stand upright. It starts at 5 / 2 = 2 and steps by 1
        // + 5 % 3 = 3, which gives the colours 2, 5 and 8 % 7 = 1. A step of 1 to 3 among seven
        // colours keeps the three stripes different.
        canvas.Flat(shapes::Area(stripe), colors[(n / 2 + unsigned(i) * (1 + n % 3)) % std::size(colors)]);
    }
}

void PaintFlag(Canvas& canvas, const std::string& flag, int number) {
    if (!flag.empty()) return canvas.Emoji(flag, canvas.box);
    QPainterPath cloth = shapes::Rounded(canvas.box.adjusted(3, 3, -3, -4), 4);
    canvas.Shadow(cloth, 2);
    ClipTo clip(canvas, cloth);
    PaintPlainFlag(canvas, canvas.box, number);
}

void PaintTeam(Canvas& canvas, const std::string& flag, int number) {
    const shapes::Curve side[] = {{66, 9, 80, 8, 91, 3}, {94, 20, 97, 42, 92, 58}, {86, 78, 66, 90, 50, 97}};
    QPainterPath shield = shapes::Mirrored({50, 9}, side);
    canvas.Shadow(shield, 2);
    {
        ClipTo clip(canvas, shield);
        // The flag waves, so its edges have to lie outside.
        if (flag.empty()) PaintPlainFlag(canvas, {4, 3, 92, 95}, number);
        else canvas.Emoji(flag, {-14, -12, 128, 124}, Qt::IgnoreAspectRatio);
        canvas.Shine(shield, nightBlue);
        // The clip keeps the inner half of both lines: 6 units of gold, of which the blue then
        // covers the outer 3.
        canvas.Line(shield, trophyGold, 12);
        canvas.Line(shield, nightBlue, 6);
    }
    canvas.Plate(shapes::Circle({50, 84}, 13), nightBlue);
    canvas.Flat(shapes::Star({50, 84.5}, 9), trophyGold);
}

// A white shirt with the flag on its sleeves.
void PaintNationalShirt(Canvas& canvas, const std::string& flag, int number) {
    PaintShirt(canvas, {floodlight, trophyGold, nightBlue, [&](Canvas& sleeves) {
                            if (flag.empty()) PaintPlainFlag(sleeves, sleeves.box, number);
                            else sleeves.Emoji(flag, {-14, -12, 128, 110}, Qt::IgnoreAspectRatio);
                        }});
}

// By number, or by the letters of the nation itself.
template <auto paint>
Painting FindNation(const PictureName& name) {
    std::string flag = FlagOf(name.number > 0 ? pictures::NationOf(name.number) : std::string(name.text));
    // A number without a known code still gets its stripes, but a text that is no code gets an
    // empty painting.
    if (flag.empty() && name.number <= 0) return {};
    return [flag, number = name.number](Canvas& canvas) { paint(canvas, flag, number); };
}

constexpr PictureFamily families[] = {
    {"Sprites/NationalFlag/", {96, 72}, FindNation<PaintFlag>},
    {"Sprites/NationalTeamIcon/", {256, 256}, FindNation<PaintTeam>},
    {"Sprites/NationalShirt/", {400, 400}, FindNation<PaintNationalShirt>},
};

} // namespace

std::span<const PictureFamily> NationFamilies() { return families; }

} // namespace engine
