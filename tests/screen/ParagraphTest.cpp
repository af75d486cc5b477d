/*
 * Lays out small QML scenes and measures the lines that come out, so the checks concern widths and
 * breaks and not pixels. Most tests write a layout under a name, load it by that name, set
 * properties on its root and read the result back from an item. The last one needs no scene and
 * calls the typesetter directly.
 */
#include "tests/screen/Stage.h"

#include "screen/items/Typesetter.h"

using namespace engine;

namespace {

class ParagraphTest : public StageTest {};

TEST_F(ParagraphTest, CentredLinesAreEvenlyLongAndNotMoreThanNeeded) {
    // Both items share words, width and font, so the plain Text is the yardstick for the
    // Paragraph.
    WriteLayout("Lines", R"(
Overlay {
    id: root
    property string words
    property real room: 600
    Paragraph { id: even; width: root.room; text: root.words }
    Text { id: plain; width: root.room; text: root.words; font: even.font; wrapMode: Text.Wrap }
})");
    Layout layout("Lines");
    View even(layout, "even"), plain(layout, "plain");
    auto number = [](const View& view, const char* property) { return view.Item()->property(property).toDouble(); };
    for (const char* words :
         {"Lives on the last defender’s shoulder and is judged by one number.", "Short",
          "You have practised in front of the mirror. The mirror said yes.",
          "最後の試合は終わったので、次の試合までに新しいクラブを探す。", "昨日の試合で勝った김민수。",
          "看台上喊着欧\u2060阳\u2060浩\u2060然，一直喊到最后。", // a name that stays whole
          "스무 팀이 서로 두 번씩 만난다. 구단주가 없는 팀은 컴퓨터가 맡는다.",
          "Sporting Civetta에서 보낸 사람이 계약서를 가져왔다. 12주가 지나면 10%가 오른다.",
          "シーズン終了：11月2日, 12:15 — 21:30\n来季、選手は1歳年を取り、\n\n調子は普通に戻る。",
          "Verylongwordsthatnobodycouldeverbreakanywhereatall and a short one", ""})
        for (double room = 180; room <= 600; room += 20) {
            layout.Set("words", words);
            layout.Set("room", room);
            EXPECT_EQ(number(even, "lineCount"), number(plain, "lineCount")) << words << ", width " << room;
            // contentWidth is the width of the widest line. Balancing may narrow it but not widen
            // it; the 1 allows for rounding.
            EXPECT_LE(number(even, "contentWidth"), number(plain, "contentWidth") + 1) << words << ", width " << room;
        }
    // The room is still 600 from the last round of the loop. A greedy break would fill the first
    // line nearly to that width, so a widest line below 450 shows that words moved down.
    layout.Set("words", "The other languages are still warming up on the touchline.");
    EXPECT_LT(number(even, "contentWidth"), 450) << "the last line must not consist of a single word";
    layout.Set("words", "最後の試合は終わったので、次の試合までに新しいクラブを探す。");
    EXPECT_LT(number(even, "contentWidth"), 500) << "nor of a single character";
}

// Japanese has no spaces. "|" marks the places where lines of twelve letters should end.
TEST_F(ParagraphTest, JapaneseLinesEndBetweenWords) {
    // Line number 0 starts the string afresh, so a repeated layout replaces the old lengths
    // instead of adding to them. The width holds twelve full-width letters and half a letter to
    // spare.
    WriteLayout("Japanese", R"(
Overlay {
    id: root
    property string words
    property int format
    property string lengths
    Paragraph {
        width: 12.5 * font.pixelSize
        text: root.words
        textFormat: root.format
        onLineLaidOut: line => root.lengths = (line.number ? root.lengths + "|" : "") + Math.round(line.implicitWidth / font.pixelSize)
    }
})");
    Layout layout("Japanese");
    for (std::string text :
         {"監督人生のあと、新しい|監督人生を始める。", "大事な試合の次の|ダイヤモンドの話",
          "スターの広告：青色の|一つに名前が付いた。", "昨日の試合は|引き分けに終わった。",
          "昨日来た契約書の|１ページ目に全部ある。", "アディショナルタイムア|ディショナルタイムアディ",
          // one phrase has no room, the others stay whole
          "昨日の試合は大雨の中で|始まった。審判が笛を忘れ|たので口笛で終わらせた。"}) {
        std::string lengths;
        // Turns the marks into the expected lengths: six letters, a mark and ten letters give
        // "6|10". Dividing bytes by the size of one sign works only while every sign takes three
        // bytes in UTF-8, so the samples must not contain Latin letters or ASCII digits.
        for (size_t from = 0, to = 0; from <= text.size(); from = to + 1) {
            to = std::min(text.find('|', from), text.size());
            lengths += (from ? "|" : "") + std::to_string((to - from) / std::string("字").size());
        }
        std::string shown = text;
        std::erase(shown, '|');
        for (Qt::TextFormat format : {Qt::PlainText, Qt::RichText}) {
            // These are the QML values of Text.PlainText and Text.StyledText; the latter has no
            // counterpart in Qt::TextFormat.
            layout.Set("format", format == Qt::PlainText ? 0 : 4);
            layout.Set("words", shown);
            EXPECT_EQ(layout.Item()->property("lengths").toString().toStdString(), lengths) << text;
        }
    }
}

TEST_F(ParagraphTest, LongNamesOfTwoSidesStandSideBySide) {
    WriteLayout("Rivals", R"(Duel { width: 472; home: "63 Andrushchenko"; away: "Andrushchenko 61" })");
    Layout rivals("Rivals");
    double used = 0;
    // Only direct children count. inherits() also finds types derived from Text.
    for (const QQuickItem* item : rivals.Item()->childItems())
        if (item->inherits("QQuickText")) used += item->boundingRect().width();
    EXPECT_LT(used, 472);
}

TEST_F(ParagraphTest, CapitalsAreThoseOfTheLanguage) {
    for (auto [language, text, capitals] : {std::tuple(QLocale::English, "Demir", "DEMIR"),
                                            {QLocale::Turkish, "Demir", "DEMİR"},
                                            {QLocale::German, "Groß", "GROSS"}}) {
        // The call below passes only the text, so the language has to be set as the default locale
        // first.
        QLocale::setDefault(QLocale(language));
        EXPECT_EQ(Typesetter::capitals(text).toStdString(), capitals);
    }
}

} // namespace
