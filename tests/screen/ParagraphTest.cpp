#include "tests/screen/Stage.h"

using namespace engine;

namespace {

class ParagraphTest : public StageTest {};

TEST_F(ParagraphTest, CentredLinesAreEvenlyLongAndNotMoreThanNeeded) {
    WriteLayout("Lines", R"(
Overlay {
    id: root
    property string words
    property real room: 600
    Paragraph { id: even; width: root.room; text: root.words }
    Paragraph { id: plain; width: root.room; text: root.words; horizontalAlignment: Text.AlignLeft }
})");
    Layout layout("Lines");
    View even(layout, "even"), plain(layout, "plain");
    auto number = [](const View& view, const char* property) { return view.Item()->property(property).toDouble(); };
    for (const char* words : {"Lives on the last defender’s shoulder and is judged by one number.", "Short",
                              "You have practised in front of the mirror. The mirror said yes.",
                              "最後の試合は終わったので、次の試合までに新しいクラブを探す。",
                              "Verylongwordsthatnobodycouldeverbreakanywhereatall and a short one", ""})
        for (double room : {180.0, 320.0, 600.0}) {
            layout.Set("words", words);
            layout.Set("room", room);
            EXPECT_EQ(number(even, "lineCount"), number(plain, "lineCount")) << words << ", width " << room;
            EXPECT_LE(number(even, "contentWidth"), number(plain, "contentWidth") + 1) << words << ", width " << room;
        }
    layout.Set("words", "The other languages are still warming up on the touchline.");
    EXPECT_LT(number(even, "contentWidth"), 450) << "the last line must not consist of a single word";
    layout.Set("words", "最後の試合は終わったので、次の試合までに新しいクラブを探す。");
    EXPECT_LT(number(even, "contentWidth"), 500) << "nor of a single character";
}

} // namespace
