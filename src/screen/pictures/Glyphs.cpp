/*
 * Turns names and texts into outlines or images with the installed fonts. The public functions go
 * through Remember, which calls a Make function the first time a key is asked for and hands out
 * the kept result later; Engraved works on any picture and keeps nothing. Outlines are scaled to
 * units, while emoji are painted as bitmaps and cut to their visible part.
 */
#include "screen/pictures/Glyphs.h"

#include "screen/pictures/Unknown.h"

#include <QFont>
#include <QFontMetricsF>
#include <QPainter>
#include <mutex>

namespace engine::glyphs {

namespace {

// The size of the emoji font's own bitmaps.
constexpr int emojiPixels = 109;

// Makes a thing once for each key and keeps it.
template <auto make>
auto Remember(std::string_view key) {
    // Each Make function has its own map and mutex, so MakeEngraving can call MakeEmoji without
    // meeting the lock of Emoji. Empty results are kept too, so an unknown name is reported once
    // per map.
    static std::map<std::string, decltype(make(QString())), std::less<>> known;
    static std::mutex mutex;
    // Held while the thing is made, so two threads never make it twice. A Make function must not
    // ask Remember for its own kind, or it would wait for itself.
    std::lock_guard lock(mutex);
    auto found = known.find(key);
    if (found == known.end())
        found = known.emplace(key, make(QString::fromUtf8(key.data(), qsizetype(key.size())))).first;
    return found->second;
}

QFont FontOf(const char* family, int pixels) {
    QFont font(family);
    font.setPixelSize(pixels);
    // Without merging, a missing sign is not borrowed from another font, so it can be noticed as
    // missing.
    font.setStyleStrategy(QFont::StyleStrategy(QFont::NoFontMerging | QFont::PreferAntialias));
    return font;
}

QPainterPath MakeSymbol(const QString& name) {
    constexpr int em = 96;
    QFont font = FontOf("Material Icons", em);
    // The font joins a name that it knows into one glyph; any other stays a row of letters.
    if (QFontMetricsF(font).horizontalAdvance(name) > em * 1.01) {
        pictures::ReportUnknown("symbol " + name);
        return {};
    }
    QPainterPath path;
    // The baseline is at the lower edge of the em square, so the glyph lands between 0 and 1 after
    // scaling.
    path.addText(0, em, font, name);
    return QTransform::fromScale(1.0 / em, 1.0 / em).map(path);
}

QPainterPath MakeWord(const QString& text) {
    QFont font = FontOf("Noto Sans", 100);
    font.setWeight(QFont::Black);
    // Replaces the strategy from FontOf: words may borrow letters that this font lacks.
    font.setStyleStrategy(QFont::PreferAntialias);
    QPainterPath path;
    path.addText(0, 0, font, text);
    // The baseline is at 0 and y points down, so capitals reach from -1 to 0.
    double capital = QFontMetricsF(font).capHeight();
    return QTransform::fromScale(1 / capital, 1 / capital).map(path);
}

// The smallest rectangle with everything that can be seen.
QRect Seen(const QImage& image) {
    // The limits start crossed over. If no pixel counts they stay so, and the rectangle is empty,
    // which MakeEmoji takes as a missing emoji.
    int left = image.width(), right = -1, top = image.height(), bottom = -1;
    for (int y = 0; y < image.height(); ++y) {
        auto* line = reinterpret_cast<const QRgb*>(image.constScanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            if (qAlpha(line[x]) < 24) continue;
            left = std::min(left, x), right = std::max(right, x);
            top = std::min(top, y), bottom = std::max(bottom, y);
        }
    }
    return {QPoint(left, top), QPoint(right, bottom)};
}

QImage MakeEmoji(const QString& text) {
    // Twice the size of the bitmaps, so that a centred sign has room on every side before it is
    // cut.
    QImage image(emojiPixels * 2, emojiPixels * 2, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setFont(FontOf("Noto Color Emoji", emojiPixels));
    painter.drawText(image.rect(), Qt::AlignCenter, text);
    painter.end();
    QRect seen = Seen(image);
    if (!seen.isEmpty()) return image.copy(seen);
    pictures::ReportUnknown("emoji " + text);
    return {};
}

QImage MakeEngraving(const QString& text) { return Engraved(MakeEmoji(text)); }

} // namespace

QPainterPath Symbol(std::string_view name) { return Remember<MakeSymbol>(name); }

QPainterPath Word(std::string_view text) { return Remember<MakeWord>(text); }

QImage Emoji(std::string_view text) { return Remember<MakeEmoji>(text); }

QImage Engraving(std::string_view text) { return Remember<MakeEngraving>(text); }

// Stretches the greys between a dark and a light limit, then bends them to lift a dark middle.
// With limits 40 and 200 and a median of 80, the median lies at 0.25, the exponent is about 0.345,
// and it becomes 0.62, a grey of 158. A null picture passes through as null.
QImage Engraved(const QImage& picture) {
    // Not premultiplied, so greys can be read and written without regard to alpha.
    QImage image = picture.convertToFormat(QImage::Format_ARGB32);
    std::array<int, 256> tones{};
    int count = 0;
    auto eachPixel = [&](auto&& use) {
        for (int y = 0; y < image.height(); ++y) {
            auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
            for (int x = 0; x < image.width(); ++x) use(line[x]);
        }
    };
    eachPixel([&](QRgb pixel) {
        // Faint pixels, such as soft edges, have no say in the limits, though they are recoloured
        // below.
        if (qAlpha(pixel) > 200) ++tones[size_t(qGray(pixel))], ++count;
    });
    // The lowest tone that has at least this part of the counted pixels at or below it; 0 if none
    // were counted.
    auto toneBelow = [&](double part) {
        int tone = 0;
        for (int sum = tones[0]; tone < 255 && sum < part * count; sum += tones[size_t(tone)]) ++tone;
        return tone;
    };
    // Half of the picture is at least as light as a middle ink, however dark the thing is by nature.
    int light = toneBelow(0.85), dark = std::min(toneBelow(0.04), light - 60);
    // The limits are at least 60 apart, so this never divides by zero. The clamp keeps the
    // logarithm below away from 0 and 1, where it would be infinite or zero.
    double half = std::clamp(double(toneBelow(0.5) - dark) / (light - dark), 0.1, 0.95);
    // At most 1, so a picture that is light enough already is not darkened.
    double bend = std::min(std::log(0.62) / std::log(half), 1.0);
    eachPixel([&](QRgb& pixel) {
        double tone = std::clamp(double(qGray(pixel) - dark) / (light - dark), 0.0, 1.0);
        int grey = int(std::pow(tone, bend) * 255);
        pixel = qRgba(grey, grey, grey, qAlpha(pixel));
    });
    return image;
}

} // namespace engine::glyphs
