#include "screen/pictures/Enlarge.h"

#include <algorithm>
#include <vector>

namespace engine {

namespace {

// The bytes of an image with a border around it, so that no pass has to look where it ends.
struct Bytes {
    int width, height, border; // in pixels
    std::vector<uint8_t> data;

    Bytes(int width, int height, int border)
        : width(width), height(height), border(border), data(size_t(Stride()) * size_t(height + 2 * border)) {}

    int Stride() const { return 4 * (width + 2 * border); }
    uint8_t* Line(int y) { return data.data() + size_t(y + border) * size_t(Stride()) + 4 * border; }
};

// Joins each byte with its neighbours up to `reach` away: first in its row, then in its column.
template <class Join>
Bytes Gather(Bytes& from, int reach, Join join) {
    Bytes across = from, both = from;
    int row = 4 * from.width;
    for (int y = 0; y < from.height; ++y)
        for (int step = 1; step <= reach; ++step) {
            const uint8_t *left = from.Line(y) - 4 * step, *right = from.Line(y) + 4 * step;
            uint8_t* to = across.Line(y);
            for (int i = 0; i < row; ++i) to[i] = join(to[i], join(left[i], right[i]));
        }
    both = across;
    for (int y = 0; y < from.height; ++y)
        for (int step = 1; step <= reach; ++step) {
            const uint8_t *above = across.Line(y - step), *below = across.Line(y + step);
            uint8_t* to = both.Line(y);
            for (int i = 0; i < row; ++i) to[i] = join(to[i], join(above[i], below[i]));
        }
    return both;
}

// Replaces each point by the mean of the square around it, which takes the steps out of edges.
void Soften(Bytes& image, int reach) {
    std::vector<uint16_t> sums(size_t(4 * image.width));
    Bytes from = image;
    const int count = 2 * reach + 1;
    auto pass = [&](auto neighbour) {
        for (int y = 0; y < image.height; ++y) {
            std::ranges::fill(sums, uint16_t(count / 2));
            for (int step = -reach; step <= reach; ++step) {
                const uint8_t* line = neighbour(y, step);
                for (size_t i = 0; i < sums.size(); ++i) sums[i] = uint16_t(sums[i] + line[i]);
            }
            uint8_t* to = image.Line(y);
            for (size_t i = 0; i < sums.size(); ++i) to[i] = uint8_t(sums[i] / count);
        }
        from = image;
    };
    pass([&](int y, int step) { return from.Line(y) + 4 * step; });
    pass([&](int y, int step) { return from.Line(y + step); });
}

} // namespace

QImage Enlarge(const QImage& drawing, QSize size) {
    QImage image = drawing.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                       .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    double factor = double(size.width()) / std::max(drawing.width(), 1);
    if (factor < 1.4) return image;
    const int reach = std::max(int(std::lround(factor)), 1);
    Bytes soft(image.width(), image.height(), 2 * reach);
    for (int y = 0; y < image.height(); ++y) std::copy_n(image.constScanLine(y), 4 * image.width(), soft.Line(y));
    Soften(soft, std::max(reach / 2, 1));

    // Moves each point towards the darkest or the lightest point around it, whichever is
    // nearer. This makes edges sharp.
    constexpr int Steepness = 3;
    Bytes low = Gather(soft, reach, [](uint8_t a, uint8_t b) { return std::min(a, b); }),
          high = Gather(soft, reach, [](uint8_t a, uint8_t b) { return std::max(a, b); });
    for (int y = 0; y < image.height(); ++y) {
        const uint8_t *from = soft.Line(y), *least = low.Line(y), *most = high.Line(y);
        uint8_t* to = image.scanLine(y);
        for (int i = 0; i < 4 * image.width(); ++i) {
            int middle = (least[i] + most[i]) / 2;
            to[i] = uint8_t(std::clamp(middle + (from[i] - middle) * Steepness, int(least[i]), int(most[i])));
        }
    }
    // Colours are stored multiplied by their alpha, so none may be larger than it.
    for (int y = 0; y < image.height(); ++y)
        for (uint8_t *pixel = image.scanLine(y), *end = pixel + 4 * image.width(); pixel < end; pixel += 4)
            for (int i = 0; i < 3; ++i) pixel[i] = std::min(pixel[i], pixel[3]);
    return image;
}

} // namespace engine
