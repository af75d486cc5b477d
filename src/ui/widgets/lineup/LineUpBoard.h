#pragma once

#include "screen/ListView.h"
#include "screen/Several.h"
#include "ui/widgets/lineup/FormationPlayerBox.h"
#include "ui/widgets/lineup/LineUpSheet.h"

namespace Kickvale {

// A place that can be seen: one of the eleven on the pitch, or a seat on the bench. An empty one has no player.
struct LineUpPlace {
    engine::Liftable view;
    int slot = 0, player = 0; // slot 0 is the bench
};

// The places of a line-up: where they are, who has them, and which one has the keyboard focus.
class LineUpBoard {
public:
    using Fill = std::function<void(FormationPlayerBox& box, int slot, int player)>;

    // `fill` shows a place with its card.
    LineUpBoard(const engine::Layout& editor, const LineUpSheet& sheet, Fill fill);

    void Begin();   // makes the places for a new sheet
    void Refresh(); // fills them again

    // Turns all cards on the pitch face up, one after the other, or the one in this slot.
    void TurnOver();
    void TurnOver(int slot, double delay = 0);

    void SetFormationBoxes(bool isMoving); // puts the eleven places where the formation has them
    void SetBenchPlayers();

    LineUpPlace Find(int slot, int player);   // the slot, or for slot 0 the man's seat
    LineUpPlace Find(engine::Point onCanvas); // the nearest place
    int SeatOf(int player) const;             // index on the bench, or -1

    LineUpPlace Focused();
    void FocusMan(int player, int seat);                        // or this seat, if he has left the squad
    void FocusNext(const LineUpPlace& from, engine::Key arrow); // the nearest place in this direction

    double CardHeight() const { return _height; } // on the pitch

    engine::List<FormationPlayerBox> bench;
    const Fill fill;

private:
    std::vector<LineUpPlace> Places();

    const LineUpSheet& _sheet;
    engine::View pitch;
    engine::Several<FormationPlayerBox> boxes;
    double _height = 150;
};

} // namespace Kickvale
