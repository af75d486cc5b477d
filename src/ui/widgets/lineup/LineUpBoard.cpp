/*
 * Lays out the eleven places and the bench, and finds places by slot, man, point or focus. The
 * sheet says who stands where; the board only keeps a reference to it, so the sheet must outlive
 * the board. Begin makes the boxes and must come before the other calls can find anything on the
 * pitch. Searches go through Places, which lists the pitch and the bench rows in view, so a
 * distant seat has to be revealed first.
 */
#include "ui/widgets/lineup/LineUpBoard.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace Kickvale {

using namespace engine;

namespace {

constexpr int Men = 11, GoalkeepersSlot = 1;
constexpr double CardWidth = 122, Margin = 6; // as wide as in FormationPlayer.qml

double Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

// Returns null for an unknown formation or a slot that it does not have; callers hide such a
// place.
const CoachFormationPositionConfig* PositionOf(int formationId, int slot) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return nullptr;
    for (int id : formation->GetPositionList())
        if (const auto* position = FindConfig<CoachFormationPositionConfigTable>(id);
            position->FormationPositionIndex == slot)
            return position;
    return nullptr;
}

// The tables' coordinates: a pitch 720 wide and 740 high, with the goalkeeper at 90.
constexpr double Width = 720, Keeper = 90, Length = 610;

// Makes cards as high as possible without overlap.
double HeightOfCards(std::span<const CoachFormationPositionConfig* const> positions, Point pitch) {
    constexpr double Gap = 4, Lowest = 92, Highest = 150;
    double height = Highest;
    for (const auto* one : positions)
        for (const auto* other : positions) {
            if (!one || !other || other->Y <= one->Y) continue;
            // Cards at least one card's width apart sideways cannot overlap, however close their
            // heights are.
            if (std::abs(other->X - one->X) * pitch.x / Width >= CardWidth) continue;
            double part = (other->Y - one->Y) / Length;
            // Tops lie part * (pitch - margins - height) apart, which must be at least height +
            // Gap; this is solved for height. On a pitch 812 high with part 0.2 it gives (160 - 4)
            // / 1.2 = 130.
            height = std::min(height, (part * (pitch.y - 2 * Margin) - Gap) / (1 + part));
        }
    // The lower limit wins even if cards then overlap on a small pitch.
    return std::max(std::floor(height), Lowest);
}

} // namespace

void FormationPlayerBox::Show(const BenchSeat& seat, int) { seat.board->fill(*this, 0, seat.player); }

LineUpBoard::LineUpBoard(const Layout& editor, const LineUpSheet& sheet, Fill fill)
    : bench(editor, "bench"), fill(std::move(fill)), _sheet(sheet), pitch(editor, "pitch"), boxes(editor, "pitch") {
    // The card height and all offsets depend on the pitch size. Before Begin there are no boxes,
    // so this moves nothing.
    for (const char* size : {"width", "height"}) pitch.OnChange(size, [this] { SetFormationBoxes(false); });
}

void LineUpBoard::Begin() {
    // Only the number of entries matters, as Show(int, int) of a box does nothing.
    boxes.SetData(std::vector<int>(Men));
    SetFormationBoxes(false);
    SetBenchPlayers();
}

void LineUpBoard::Refresh() {
    for (int slot = 1; slot <= int(boxes.Count()); ++slot)
        fill(boxes[size_t(slot) - 1], slot, _sheet.lineUp.GetPlayer(slot));
    bench.Refresh();
}

// Starts with the defence.
void LineUpBoard::TurnOver() {
    // Slot 1 waits 0.10 and slot 11 waits 0.40.
    for (int slot = 1; slot <= int(boxes.Count()); ++slot) TurnOver(slot, 0.07 + 0.03 * slot);
}

void LineUpBoard::TurnOver(int slot, double delay) {
    const FormationPlayer& card = boxes[size_t(slot) - 1].card;
    // An earlier turn would go on changing the scale that is set here.
    Tween::KillAll(card);
    card.SetScale({0, 1});
    ScaleX(card, 1, 0.18).After(delay).Play();
}

void LineUpBoard::SetFormationBoxes(bool isMoving) {
    Point size = pitch.Size();
    std::vector<const CoachFormationPositionConfig*> positions;
    for (size_t i = 0; i < boxes.Count(); ++i)
        positions.push_back(PositionOf(_sheet.lineUp.GetFormationId(), int(i) + 1));
    // Must come before the offsets, because a taller card leaves less length to spread them over.
    _height = HeightOfCards(positions, size);
    double length = size.y - _height - 2 * Margin;
    for (size_t i = 0; i < boxes.Count(); ++i) {
        boxes[i].SetActive(positions[i]);
        if (!positions[i]) continue;
        // X counts from the middle of the pitch, and half a card is taken off to get the left
        // edge. Y grows towards the attack: 90 puts a card at the bottom, 700 at the top.
        Point offset{size.x * (0.5 + positions[i]->X / Width) - CardWidth / 2,
                     Margin + length * (1 - (positions[i]->Y - Keeper) / Length)};
        boxes[i].Set("tall", _height);
        if (isMoving) Move(boxes[i], offset, 0.25).Play();
        else boxes[i].SetOffset(offset);
    }
}

// Fills the bench. A man who comes off takes a free seat, so that no other card moves under the player's finger.
void LineUpBoard::SetBenchPlayers() {
    std::vector<int> men = _sheet.lineUp.GetBench();
    std::vector<BenchSeat> seats = bench.Data();
    // Looks at the seat's present man, so a seat that is given away below no longer counts as
    // free.
    auto isOff = [&](const BenchSeat& seat) { return std::ranges::count(men, seat.player) == 0; };
    for (int player : men) {
        if (std::ranges::count(seats, player, &BenchSeat::player) > 0) continue;
        auto free = std::ranges::find_if(seats, isOff);
        // If 13 leaves seats 12, 13, 14 and 5 comes off, the bench becomes 12, 5, 14.
        if (free != seats.end()) free->player = player;
        else seats.push_back({this, player});
    }
    // Seats that nobody took are removed only now, and those behind them close up.
    std::erase_if(seats, isOff);
    bench.UpdateData(seats);
}

std::vector<LineUpPlace> LineUpBoard::Places() {
    std::vector<LineUpPlace> places;
    for (int slot = 1; slot <= int(boxes.Count()); ++slot)
        places.push_back({Liftable(boxes[size_t(slot) - 1].Item()), slot, _sheet.lineUp.GetPlayer(slot)});
    if (bench.IsOnScreen())
        for (const View& row : bench.VisibleRows())
            places.push_back({Liftable(row.Item()), 0, bench.Data()[size_t(bench.IndexOf(row))].player});
    return places;
}

LineUpPlace LineUpBoard::Find(int slot, int player) {
    // Gives a place without a view if the man's seat is scrolled out of sight.
    for (const LineUpPlace& place : Places())
        if (slot != 0 ? place.slot == slot : place.player == player) return place;
    return {};
}

// Allows for some distance, as a finger is not exact.
LineUpPlace LineUpBoard::Find(Point onCanvas) {
    LineUpPlace nearest;
    // Places 90 or more away do not count, so the result may have no view.
    double least = 90;
    for (const LineUpPlace& place : Places()) {
        double distance = Distance(place.view.Center(), onCanvas);
        if (distance >= least) continue;
        nearest = place;
        least = distance;
    }
    return nearest;
}

int LineUpBoard::SeatOf(int player) const {
    auto seat = std::ranges::find(bench.Data(), player, &BenchSeat::player);
    return seat != bench.Data().end() ? int(seat - bench.Data().begin()) : -1;
}

LineUpPlace LineUpBoard::Focused() {
    for (const LineUpPlace& place : Places())
        if (place.view.Is("activeFocus")) return place;
    return {};
}

void LineUpBoard::FocusMan(int player, int seat) {
    int slot = _sheet.lineUp.GetSlot(player);
    if (slot == 0 && bench.IsOnScreen()) {
        // His present seat takes precedence over the one passed in.
        if (int his = SeatOf(player); his >= 0) seat = his;
        if (seat < 0) return; // he stood on the pitch, and his empty place there keeps the focus
        if (bench.Count() == 0) {
            slot = GoalkeepersSlot; // the place nearest to the empty bench
        } else {
            // When the last of five seats is gone, index 4 becomes 3.
            seat = std::min(seat, bench.Count() - 1);
            // Find only sees rows in view, so the seat is scrolled in before the search below.
            bench.Reveal(seat);
            player = bench.Data()[size_t(seat)].player;
        }
    }
    if (LineUpPlace place = Find(slot, player); place.view) place.view.Focus();
}

// Along the bench, scrolls to seats that are out of sight.
void LineUpBoard::FocusNext(const LineUpPlace& from, Key arrow) {
    bool isAcross = arrow == Key::Left || arrow == Key::Right;
    int way = arrow == Key::Right || arrow == Key::Down ? 1 : -1;
    if (from.slot == 0 && isAcross) {
        int seat = bench.IndexOf(from.view) + way;
        // At either end of the bench the focus stays where it is.
        if (seat < 0 || seat >= bench.Count()) return;
        int player = bench.Data()[size_t(seat)].player;
        bench.Reveal(seat);
        return Find(0, player).view.Focus();
    }
    Point start = from.view.Center();
    LineUpPlace nearest;
    double least = 1e9;
    for (const LineUpPlace& place : Places()) {
        Point to = place.view.Center();
        double along = way * (isAcross ? to.x - start.x : to.y - start.y);
        double aside = std::abs(isAcross ? to.y - start.y : to.x - start.x);
        // Skips the start itself and places barely ahead. Distance aside counts double: 100 ahead
        // and 10 aside costs 120, which beats 60 ahead and 40 aside at 140.
        if (along <= 20 || along + 2 * aside >= least) continue;
        nearest = place;
        least = along + 2 * aside;
    }
    nearest.view.Focus();
}

} // namespace Kickvale
