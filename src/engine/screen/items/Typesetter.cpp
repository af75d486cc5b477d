#include "engine/screen/items/Typesetter.h"

#include <QFontMetricsF>
#include <QTextBoundaryFinder>
#include <QTextDocumentFragment>

#include <vector>

namespace engine {

namespace {

// What stands between two places where a line may end: a word, or a single character in Chinese and Japanese.
struct Piece {
    double width = 0, space = 0; // the space behind it does not count at the end of a line
};

std::vector<Piece> PiecesOf(const QString& text, const QFontMetricsF& metrics) {
    std::vector<Piece> pieces;
    QTextBoundaryFinder ends(QTextBoundaryFinder::Line, text);
    for (qsizetype from = 0, to = ends.toNextBoundary(); to > from; from = to, to = ends.toNextBoundary()) {
        QString whole = text.mid(from, to - from), word = whole;
        while (word.endsWith(' ')) word.chop(1);
        double width = metrics.horizontalAdvance(word);
        pieces.push_back({width, whole == word ? 0 : metrics.horizontalAdvance(' ')});
    }
    return pieces;
}

int CountLines(const std::vector<Piece>& pieces, double room) {
    int lines = 1;
    double filled = 0;
    for (const Piece& piece : pieces) {
        if (filled + piece.width > room && filled > 0) {
            ++lines;
            filled = 0;
        }
        filled += piece.width + piece.space;
    }
    return lines;
}

double WidestOf(const std::vector<Piece>& pieces) {
    double widest = 0;
    for (const Piece& piece : pieces) widest = std::max(widest, piece.width);
    return widest;
}

// The smallest width at which these take no more than so many lines, as they do at the width `wide`. It may be wider by
// `close`.
double Narrow(const std::vector<Piece>& pieces, int lines, double wide, double close) {
    double all = 0;
    for (const Piece& piece : pieces) all += piece.width;
    double narrow = std::max(all / lines, WidestOf(pieces));
    while (wide - narrow > close) {
        double middle = (narrow + wide) / 2;
        (CountLines(pieces, middle) > lines ? narrow : wide) = middle;
    }
    return wide;
}

} // namespace

double Typesetter::evenWidth(const QString& text, const QFont& font, double room) {
    constexpr double Close = 8, Spare = 3; // units
    if (text.contains('\n')) return room;
    std::vector<Piece> pieces = PiecesOf(text, QFontMetricsF(font));
    int lines = CountLines(pieces, room);
    if (lines < 2 || WidestOf(pieces) > room) return room;
    return std::min(Narrow(pieces, lines, room, Close) + Spare, room);
}

double Typesetter::leastWidth(const QString& text, const QFont& font, int lines) {
    constexpr double Close = 1;
    QFontMetricsF metrics(font);
    double whole = metrics.horizontalAdvance(text);
    return lines < 2 ? whole : Narrow(PiecesOf(text, metrics), lines, whole, Close);
}

QString Typesetter::words(const QString& marked) { return QTextDocumentFragment::fromHtml(marked).toPlainText(); }

} // namespace engine
