#pragma once

#include "match/LineUp.h"
#include "ui/widgets/lineup/LineUpFlights.h"

namespace Kickvale {

void ShowRefusal(LineUpRefusal refusal); // says why a man cannot move, or why the side cannot begin

// Moves men by hand or by keys: the player picks one up and drops him on another place. LineUp decides what is allowed.
class LineUpDrag {
public:
    LineUpDrag(const engine::Layout& editor, LineUpSheet& sheet, LineUpBoard& board);

    std::function<bool(int player)> onTouch; // a man was touched while nobody is held; false picks him up
    std::function<void()> onMove;            // after every move

    void Listen(const LineUpPlace& place);                          // lets the player move men from and to this place
    void MarkClosed(const engine::View& box, int slot, int player); // pales when the held man may not come here

    bool IsDraggingPlayer() const { return _draggingPlayer != 0; }
    bool IsAway(int player) const { return player == _draggingPlayer || _flights.IsFlying(player); }
    void ResetPlayer(); // the held man flies back to his place
    void EndMotions();  // ends all flights: each card is in its place at once
    void Stop();

private:
    bool PickUpPlayer(const LineUpPlace& place);
    void Touch(const LineUpPlace& place);
    void PickUpOrDrop(const LineUpPlace& place);
    void OnFormationPlayerDragging(engine::Point pointer);
    void OnFormationPlayerDrop(const LineUpPlace& target);
    bool Press(const LineUpPlace& place, engine::Key key);

    // Who would go to which slot if the held man were dropped on this place.
    std::pair<int, int> MoveIfDropped(int slot, int player) const;
    void Exchange(int player, int slot);
    int Release();

    const engine::View _editor;
    LineUpSheet& _sheet;
    LineUpBoard& _board;
    LineUpFlights _flights;
    int _draggingPlayer = 0; // the man who is held, or 0
    engine::View _target;    // the place below the held card
};

} // namespace Kickvale
