#include "engine/screen/items/Typesetter.h"

#include <QFontMetricsF>
#include <QTextDocumentFragment>

#include <numeric>

namespace engine {

namespace {

int CountLines(const std::vector<double>& words, double space, double room) {
    int lines = 1;
    double filled = -space;
    for (double word : words) {
        if (filled + space + word > room && filled > 0) {
            ++lines;
            filled = -space;
        }
        filled += space + word;
    }
    return lines;
}

} // namespace

double Typesetter::evenWidth(const QString& text, const QFont& font, double room) {
    constexpr double Close = 8, Spare = 3; // units
    if (!text.contains(' ') || text.contains('\n')) return room;
    QFontMetricsF metrics(font);
    double space = metrics.horizontalAdvance(' '), widest = 0;
    std::vector<double> words;
    for (const QString& word : text.split(' ', Qt::SkipEmptyParts)) {
        words.push_back(metrics.horizontalAdvance(word));
        widest = std::max(widest, words.back());
    }
    int lines = CountLines(words, space, room);
    if (lines < 2 || widest > room) return room;
    double narrow = std::max(std::accumulate(words.begin(), words.end(), 0.0) / lines, widest), wide = room;
    while (wide - narrow > Close) {
        double middle = (narrow + wide) / 2;
        (CountLines(words, space, middle) > lines ? narrow : wide) = middle;
    }
    return std::min(wide + Spare, room);
}

QString Typesetter::words(const QString& marked) { return QTextDocumentFragment::fromHtml(marked).toPlainText(); }

} // namespace engine
