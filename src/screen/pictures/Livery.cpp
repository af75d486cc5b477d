/*
 * Finds the colours of a side's clothes from the path of its badge or flag. LiveryOf reads the
 * number and passes it on as a club or a nation. For a nation the flag is painted small and its
 * pixels are counted by shade; the most frequent shade becomes the main colour, and the next one
 * that differs clearly becomes the second.
 */
#include "screen/pictures/Livery.h"

#include "screen/pictures/Palette.h"
#include "screen/pictures/Pictures.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <vector>

namespace engine {

namespace {

// The colours of a flag, the one that takes the largest part first.
std::vector<QColor> ColorsOf(const QImage& flag) {
    constexpr int Steps = 40; // shades nearer than this are one colour
    struct Share {
        int64_t red = 0, green = 0, blue = 0, count = 0;
    };
    std::map<int, Share> shares;
    for (int y = flag.height() / 5; y < flag.height() * 4 / 5; ++y)
        for (int x = flag.width() / 10; x < flag.width() * 9 / 10; ++x) {
            QColor color = flag.pixelColor(x, y);
            if (color.alpha() < 250) continue;
            // A channel divided by 40 gives 0 to 6, so the factors 64 and 8 keep the shades apart:
            // (200, 30, 50) has the key 5 * 64 + 0 * 8 + 1 = 321. A share comes into being with
            // its first pixel, so count is not zero in the division below.
            Share& share = shares[color.red() / Steps * 64 + color.green() / Steps * 8 + color.blue() / Steps];
            share.red += color.red(), share.green += color.green(), share.blue += color.blue(), ++share.count;
        }
    std::vector<Share> sorted;
    for (const auto& [key, share] : shares) sorted.push_back(share);
    std::ranges::sort(sorted, std::greater(), &Share::count);
    std::vector<QColor> colors;
    for (const Share& share : sorted)
        colors.emplace_back(int(share.red / share.count), int(share.green / share.count),
                            int(share.blue / share.count));
    return colors;
}

int Distance(QColor a, QColor b) {
    return std::abs(a.red() - b.red()) + std::abs(a.green() - b.green()) + std::abs(a.blue() - b.blue());
}

} // namespace

Livery LiveryOfNation(int nation) {
    constexpr int Different = 120;
    std::vector<QColor> colors = ColorsOf(pictures::Paint(QString("Sprites/NationalFlag/%1").arg(nation), {48, 36}));
    QColor main = colors.empty() ? palette::floodlight : colors.front(), second = palette::floodlight;
    auto other = std::ranges::find_if(colors, [&](QColor color) { return Distance(color, main) > Different; });
    if (other != colors.end()) second = *other;
    return {main, second, palette::floodlight};
}

Livery LiveryOf(std::string_view icon) {
    int number = 0;
    // Without a slash rfind gives npos, and npos + 1 is 0, so the whole text is the name.
    std::string_view name = icon.substr(icon.rfind('/') + 1);
    std::from_chars(name.data(), name.data() + name.size(), number);
    return icon.find("National") != icon.npos ? LiveryOfNation(number) : LiveryOfClub(number);
}

} // namespace engine
