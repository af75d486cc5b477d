/*
 * Paints a picture from its path in three steps: Find looks for a family that knows the path,
 * Wanted settles the size in pixels, and PaintNow runs the painting on a fresh image. An empty
 * Painting means that nothing was found, and Paint then puts a warning sign or a transparent image
 * in its place.
 */
#include "screen/pictures/Pictures.h"

#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Unknown.h"

#include <charconv>

namespace engine::pictures {

namespace {

constexpr std::string_view grey = "Materials/Grey/";
constexpr int largest = 4096;

struct Picture {
    Painting paint;
    QSize size; // the natural one
    bool fills = false, grey = false;
};

// The number is -1 unless the whole text is one: "101101" gives 101101, but "101101x" and an empty
// text give -1.
PictureName NameOf(std::string_view text) {
    PictureName name{text};
    auto read = std::from_chars(text.data(), text.data() + text.size(), name.number);
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) name.number = -1;
    return name;
}

// The first family that returns a painting wins. One whose prefix fits but whose finder returns
// nothing does not end the search, so families may share a prefix.
Picture Find(std::string_view path) {
    bool isGrey = path.starts_with(grey);
    if (isGrey) path.remove_prefix(grey.size());
    for (auto families : {BadgeFamilies(), PortraitFamilies(), FaceFamilies(), TrainerFamilies(), IconFamilies(),
                          MarkFamilies(), PitchFamilies(), NationFamilies(), HonourFamilies(), SceneFamilies(),
                          GroundFamilies(), ColoursFamilies(), ObjectFamilies()})
        for (const PictureFamily& family : families) {
            if (!path.starts_with(family.path)) continue;
            std::string_view name = path.substr(family.path.size());
            if (family.lettered && name.ends_with("_en")) name.remove_suffix(3);
            if (Painting paint = family.find(NameOf(name))) return {paint, family.size, family.fills, isGrey};
        }
    return {};
}

void PaintUnknown(Canvas& canvas) {
    QPainterPath plate = shapes::Area(canvas.box);
    canvas.Flat(plate, palette::cardYellow);
    ClipTo clip(canvas, plate);
    canvas.Flat(shapes::Stripes(9, 45), palette::ink);
    canvas.Symbol("question_mark", {20, 20, 60, 60}, palette::cardRed);
}

// Negative sides count as 0. For a natural size of 720 by 1000, a width of 360 alone gives a
// height of 500. The lower bound of 1 keeps a very flat picture from rounding down to no pixels.
QSize Wanted(QSize asked, QSize natural) {
    int width = std::clamp(asked.width(), 0, largest), height = std::clamp(asked.height(), 0, largest);
    if (width == 0 && height == 0) return natural;
    if (width == 0) width = std::clamp(height * natural.width() / natural.height(), 1, largest);
    if (height == 0) height = std::clamp(width * natural.height() / natural.width(), 1, largest);
    return {width, height};
}

// Works on premultiplied pixels: the grey is a weighted mean of channels that do not exceed alpha,
// so it does not exceed alpha either and the pixel stays valid.
void TakeColors(QImage& image) {
    for (int y = 0; y < image.height(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            int tone = qGray(line[x]);
            line[x] = qRgba(tone, tone, tone, qAlpha(line[x]));
        }
    }
}

QImage PaintNow(const Picture& picture, QSize size) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    if (!picture.paint) return image;
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    QSizeF fitted = size;
    // Without `fills` the picture keeps its proportions and is centred: a square one asked for at
    // 200 by 100 is painted 100 by 100, with 50 transparent pixels on either side.
    if (!picture.fills) fitted = QSizeF(picture.size).scaled(size, Qt::KeepAspectRatio);
    double scale = fitted.width() / 100;
    painter.translate((size.width() - fitted.width()) / 2, (size.height() - fitted.height()) / 2);
    painter.scale(scale, scale);
    // Paintings see a canvas 100 units wide whatever the pixels; only its height varies with the
    // proportions.
    Canvas canvas(painter, QRectF(0, 0, 100, fitted.height() / scale), scale);
    picture.paint(canvas);
    // The painter has to let go of the image before its pixels are rewritten.
    painter.end();
    if (picture.grey) TakeColors(image);
    return image;
}

} // namespace

bool Knows(const QString& path) { return bool(Find(path.toStdString()).paint); }

QImage Paint(const QString& path, QSize size) {
    // Find works on a view of this string, so it is kept until the painting is done.
    std::string text = path.toStdString();
    Picture picture = Find(text);
    if (!picture.paint) picture = {ReportUnknown(path) ? PaintUnknown : Painting(), {64, 64}};
    size = Wanted(size, picture.size);
    return PaintNow(picture, size);
}

} // namespace engine::pictures
