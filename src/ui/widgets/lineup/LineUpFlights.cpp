/*
 * Flies one or two cards to the places that the sheet already gives their men, then lets the board
 * show them there. Begin() notes the men before it refreshes the board, so that their places look
 * empty meanwhile. End() clears them before it refreshes again, whether the motion has finished or
 * is cut short.
 */
#include "ui/widgets/lineup/LineUpFlights.h"

#include <algorithm>

namespace Kickvale {

using namespace engine;

LineUpFlights::LineUpFlights(const Layout& editor, const LineUpSheet& sheet, LineUpBoard& board)
    : held(editor, "held"), _sheet(sheet), _board(board), other(editor, "other") {}

void LineUpFlights::Begin(const CardFlight& one, const CardFlight& two) {
    _flying = {one.player, two.player};
    _board.Refresh();
    Motion motion = Fly(held, one);
    if (two.player != 0) motion.Join(Fly(other, two));
    _motion = motion.Call([this] { End(); }).Play();
}

Motion LineUpFlights::Fly(const FormationPlayer& card, const CardFlight& flight) {
    constexpr double BenchHeight = 124, Time = 0.25; // as high as in FormationPlayerBox.qml
    int slot = _sheet.lineUp.GetSlot(flight.player);
    View place = _board.Find(slot, flight.player).view;
    card.SetData(_sheet.CardIn(flight.player, slot));
    card.Set("height", slot != 0 ? _board.CardHeight() : BenchHeight);
    card.SetActive(true);
    // Move() needs the goal as an offset, so the card is put there once to read it and then taken
    // back to its start. If the man's place has no view, start and goal are the same and the card
    // only changes its scale.
    card.MoveTo(place ? place.Center() : flight.from);
    Point end = card.Offset();
    card.MoveTo(flight.from);
    return Move(card, end, Time).Join(Scale(card, 1, Time));
}

void LineUpFlights::End() {
    if (_flying.empty()) return;
    Stop();
    _board.Refresh();
}

void LineUpFlights::Stop() {
    _motion.Kill();
    _flying.clear();
    held.SetActive(false);
    other.SetActive(false);
}

bool LineUpFlights::IsFlying(int player) const { return std::ranges::count(_flying, player) > 0; }

} // namespace Kickvale
