#include "screen/items/Typesetter.h"

#include "framework/StringUtils.h"
#include "screen/Node.h"

#include <QLocale>
#include <QTextBoundaryFinder>
#include <QTextDocumentFragment>
#include <QTextLayout>

#include <algorithm>
#include <utility>
#include <vector>

namespace engine {

namespace {

bool IsKatakana(QChar letter) { return (letter >= u'ァ' && letter <= u'ヺ') || letter == u'ー'; }
bool IsHiragana(QChar letter) { return letter >= u'ぁ' && letter <= u'ん'; }
bool IsKanji(QChar letter) { return (letter >= u'一' && letter <= u'鿿') || letter == u'々'; }
bool IsHangul(QChar letter) { return letter >= u'가' && letter <= u'힣'; }
bool IsJapanese(const QString& text) {
    return std::ranges::any_of(text, [](QChar letter) { return IsKatakana(letter) || IsHiragana(letter); });
}

// Korean lines end at spaces.
bool IsWithinKorean(QChar last, QChar next) {
    return (IsHangul(next) && !last.isSpace()) || (IsHangul(last) && next.isLetterOrNumber());
}

// Japanese has no spaces, so a line could end anywhere in a word. Short katakana words stay whole; long ones may need two
// lines.
bool IsWithinWord(const QString& text, qsizetype place) {
    constexpr qsizetype Longest = 8;
    if (place < text.size() && IsWithinKorean(text[place - 1], text[place])) return true;
    qsizetype from = place, to = place;
    while (from > 0 && IsKatakana(text[from - 1])) --from;
    while (to < text.size() && IsKatakana(text[to])) ++to;
    return from < place && place < to && to - from <= Longest;
}

// A phrase is a word with the hiragana behind it: "クラブが", "3点を", "取った". Two verbs can be one word: "引き分け".
bool IsWithinPhrase(const QString& text, qsizetype place) {
    constexpr QStringView Stops = u" \n、。？！：；・…", EndsOfFirstVerbs = u"きぎしちびみり";
    if (place >= text.size()) return false;
    QChar last = text[place - 1], next = text[place];
    if (IsWithinKorean(last, next)) return true; // as in a word
    if (IsHiragana(next)) return !Stops.contains(last);
    if (IsKanji(next) && place > 1 && IsKanji(text[place - 2]) && EndsOfFirstVerbs.contains(last)) return true;
    if (IsKanji(next)) return IsKanji(last) || last.isDigit() || last == u'お';
    return IsKatakana(next) && (IsKatakana(last) || last.isDigit());
}

// What stands between two places where a line may end: a word, or a single character in Chinese.
struct Piece {
    double width = 0, space = 0; // the space behind it does not count at the end of a line
    bool endsLine = false;
    bool isJoined = false; // Qt would end a line within it
    qsizetype end = 0;     // its place in the text
};

// Measures parts of a text on a single line. Font metrics would take the spaces of Korean texts from another font.
class Ruler {
public:
    Ruler(const QString& text, const QFont& font) : _layout(text, font) {
        _layout.beginLayout();
        _line = _layout.createLine();
        _layout.endLayout();
    }
    double Measure(qsizetype from, qsizetype to) const { return _line.cursorToX(int(to)) - _line.cursorToX(int(from)); }

private:
    QTextLayout _layout;
    QTextLine _line;
};

std::vector<Piece> PiecesOf(const QString& text, const QFont& font,
                            bool isWithin(const QString& text, qsizetype place)) {
    const Ruler ruler(text, font);
    std::vector<Piece> pieces;
    QTextBoundaryFinder ends(QTextBoundaryFinder::Line, text);
    bool isJoined = false;
    for (qsizetype from = 0, to = 0; from < text.size();) {
        qsizetype lineEnd = text.indexOf('\n', to) + 1;
        to = ends.toNextBoundary();
        if (lineEnd > 0 && lineEnd < to) ends.setPosition(to = lineEnd); // Qt misses a line break behind a figure
        if (isWithin(text, to)) {
            isJoined = true;
            continue;
        }
        qsizetype end = to; // of the words, without the spaces behind them
        while (end > from && text[end - 1] == ' ') --end;
        pieces.push_back({ruler.Measure(from, end), ruler.Measure(end, to), text[to - 1] == '\n',
                          std::exchange(isJoined, false), to});
        from = to;
    }
    return pieces;
}

// The width of each line. It is less than the room when a part of the next piece would fit into the line.
QList<double> LinesOf(const std::vector<Piece>& pieces, double room) {
    constexpr double Spare = 3; // units
    QList<double> lines{room};
    double filled = 0;
    auto begin = [&] {
        lines.push_back(room);
        filled = 0;
    };
    for (const Piece& piece : pieces) {
        if (filled + piece.width > room && filled > 0) {
            if (piece.isJoined) lines.back() = filled + Spare;
            begin();
        }
        filled += piece.width + piece.space;
        if (piece.endsLine) begin();
    }
    return lines;
}

qsizetype CountLines(const std::vector<Piece>& pieces, double room) { return LinesOf(pieces, room).size(); }

double WidestOf(const std::vector<Piece>& pieces) {
    double widest = 0;
    for (const Piece& piece : pieces) widest = std::max(widest, piece.width);
    return widest;
}

// Words stay whole, and each phrase for which this needs no further line.
std::vector<Piece> PiecesFor(double room, const QString& text, const QFont& font) {
    std::vector<Piece> pieces = PiecesOf(text, font, IsWithinWord);
    if (!IsJapanese(text)) return pieces;
    const qsizetype lines = CountLines(pieces, room);
    qsizetype begin = 0;
    for (const Piece& phrase : PiecesOf(text, font, IsWithinPhrase)) {
        std::vector<Piece> joined;
        for (const Piece& piece : pieces) {
            bool isPart = piece.end > begin && piece.end < phrase.end;
            if (!isPart) joined.push_back(piece.end == phrase.end ? phrase : piece);
        }
        if (phrase.width <= room && CountLines(joined, room) == lines) pieces = std::move(joined);
        begin = phrase.end;
    }
    return pieces;
}

// The smallest width at which these take no more than so many lines, as they do at the width `wide`. It may be wider by
// `close`.
double Narrow(const std::vector<Piece>& pieces, qsizetype lines, double wide, double close) {
    double all = 0;
    for (const Piece& piece : pieces) all += piece.width;
    double narrow = std::max(all / double(lines), WidestOf(pieces));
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
    std::vector<Piece> pieces = PiecesFor(room, text, font);
    qsizetype lines = CountLines(pieces, room);
    if (lines < 2 || WidestOf(pieces) > room) return room;
    return std::min(Narrow(pieces, lines, room, Close) + Spare, room);
}

QList<double> Typesetter::lineWidths(const QString& text, const QFont& font, double room) {
    if (!IsJapanese(text)) return {};
    std::vector<Piece> pieces = PiecesFor(room, text, font);
    return WidestOf(pieces) > room ? QList<double>() : LinesOf(pieces, room);
}

double Typesetter::leastWidth(const QString& text, const QFont& font, int lines) {
    constexpr double Close = 1;
    double whole = Ruler(text, font).Measure(0, text.size());
    return lines < 2 ? whole : Narrow(PiecesOf(text, font, IsWithinWord), lines, whole, Close);
}

QString Typesetter::sentences(const QString& first, const QString& next) {
    return first + ToQt(Tavo::StringUtils::SpaceAfter(first.toStdString())) + next;
}

QString Typesetter::capitals(const QString& text) { return QLocale().toUpper(text); }

QString Typesetter::words(const QString& marked) { return QTextDocumentFragment::fromHtml(marked).toPlainText(); }

} // namespace engine
