/*
 * Checks that confetti is drawn one second after its layout appears, is gone twelve seconds later,
 * and falls again when the layout is switched off and on.
 */
#include "tests/screen/Stage.h"

#include <QImage>

using namespace engine;

namespace {

class ConfettiTest : public StageTest {};

TEST_F(ConfettiTest, ConfettiFallsWheneverItsScreenAppearsAndThenEnds) {
    WriteLayout("Party", "Item { width: 720; height: 1280; Confetti { anchors.fill: parent } }");
    // Must be taken before the layout exists.
    const QImage empty = display.Picture();
    Layout party("Party");
    party.SetParent(View(display.Canvas()));
    for (int evening = 0; evening < 2; ++evening) {
        Pass(1);
        EXPECT_NE(display.Picture(), empty);
        Pass(12);
        EXPECT_EQ(display.Picture(), empty);
        party.SetActive(false);
        party.SetActive(true);
    }
}

} // namespace
