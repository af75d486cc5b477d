/*
 * Lets the player move one man at a time, kept in _draggingPlayer, with the pointer or the keys.
 * Both ways meet in PickUpPlayer() and OnFormationPlayerDrop(). MoveTo() turns a drop into a man
 * and a slot, and after the line-up's check either Exchange() makes the move or Refuse() says why
 * not. The sheet changes first and the cards fly afterwards, with _flying naming the men in the
 * air until Land() clears it. Step() and LeadKeysTo() move the focus between the places.
 */
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "ui/widgets/lineup/LineUpEditor.h"

#include <algorithm>

// Moves men from place to place, by hand or by keys.
namespace Kickvale {

using namespace engine;

// --- By hand ---------------------------------------------------------------------------------------------------

bool LineUpEditor::PickUpPlayer(const Spot& spot) {
    constexpr double Raised = 1.1;
    // Comes before the checks, so even a touch that lifts nobody puts flying cards in their
    // places.
    Land();
    if (spot.player == 0) return false;
    if (_sheet.lineUp.IsSentOff(spot.player)) {
        Refuse(LineUpRefusal::SentOff);
        return false;
    }
    Set("news", "");
    // A man who is still held starts his flight home here, and the next call ends it at once.
    // Without that second step his flight would go on with the card that the new man needs.
    ResetPlayer();
    Land();
    _draggingPlayer = spot.player;
    held.SetData(_sheet.CardIn(_draggingPlayer, spot.slot));
    held.SetActive(true);
    held.Set("height", _height);
    held.SetScale(Raised);
    held.MoveTo(spot.view.Center());
    PlaySound(SoundId::FORMATION_CLICK_NUM);
    Set("isHolding", true);
    // The places are shown anew after _draggingPlayer has changed, not before, so that they
    // reflect who is held.
    Refresh();
    return true;
}

// onPlayer gets the touch only while nobody is held and a man is there. Otherwise the touch picks
// up or drops.
void LineUpEditor::Touch(const Spot& spot) {
    if (_draggingPlayer == 0 && onPlayer && spot.player != 0) onPlayer(spot.player);
    else Pick(spot);
}

// Picks a man up, or drops the held one here. If both sit on the bench, picks up this one in place of the held one.
void LineUpEditor::Pick(const Spot& spot) {
    // The held man's own seat is left out, so touching him again puts him back instead of lifting
    // him anew.
    bool isOther = _draggingPlayer == 0 ||
                   (spot.slot == 0 && spot.player != _draggingPlayer && _sheet.lineUp.GetSlot(_draggingPlayer) == 0);
    if (isOther) PickUpPlayer(spot);
    else OnFormationPlayerDrop(spot);
}

void LineUpEditor::OnFormationPlayerDragging(Point pointer) {
    if (_draggingPlayer == 0) return;
    held.MoveTo(pointer);
    View target = Find(pointer).view;
    // The mark moves only when the pointer comes to another place, not with each step of the drag.
    if (target == _target) return;
    _target.Set("isTarget", false);
    _target = target;
    _target.Set("isTarget", true);
}

// With man 4 held from slot 2, a drop on slot 8 gives (4, 8). A drop on bench man 15 gives (15,
// 2), because a man leaves the pitch only when another takes his slot. Two men on the bench give
// slot 0, which means no move.
std::pair<int, int> LineUpEditor::MoveTo(int slot, int player) const {
    if (_draggingPlayer == 0) return {};
    return slot != 0 ? std::pair(_draggingPlayer, slot) : std::pair(player, _sheet.lineUp.GetSlot(_draggingPlayer));
}

void LineUpEditor::OnFormationPlayerDrop(const Spot& target) {
    _target.Set("isTarget", false);
    _target = {};
    auto [player, slot] = target.view ? MoveTo(target.slot, target.player) : std::pair(0, 0);
    // A drop outside all places has slot 0, too. These cases end quietly, and only a failed check
    // below gives a reason.
    if (slot == 0 || target.player == _draggingPlayer) return ResetPlayer();
    LineUpRefusal refusal = _sheet.lineUp.Check(player, slot);
    if (refusal == LineUpRefusal::None) return Exchange(player, slot);
    Refuse(refusal);
    ResetPlayer();
}

void LineUpEditor::ResetPlayer() {
    if (_draggingPlayer == 0) return;
    int player = Release();
    // Set before the refresh, because he is no longer held and only this list still tells that his
    // card is on its way.
    _flying = {player};
    Refresh();
    _flight = Fly(held, player, held.Center()).Call([this] { Land(); }).Play();
}

int LineUpEditor::Release() {
    Set("isHolding", false);
    return std::exchange(_draggingPlayer, 0);
}

// Puts a man into a slot. The man who stood there takes his former place.
void LineUpEditor::Exchange(int player, int slot) {
    int former = _sheet.lineUp.GetPlayer(slot);
    // Both points are read before the move, while each man is still found in his old place.
    Point from = Find(_sheet.lineUp.GetSlot(player), player).view.Center(), to = Find(slot, former).view.Center();
    (player == _draggingPlayer ? from : to) = held.Center();
    // From here on the sheet holds the new line-up, and Fly() takes each man's goal from it.
    _sheet.lineUp.Move(player, slot);
    Release();
    _flying = {player, former};
    SetBenchPlayers();
    Refresh();
    // The bench is filled and scrolled to the former man's seat before Fly() looks for it,
    // otherwise his card could miss its goal.
    if (int seat = SeatOf(former); seat >= 0) bench.Reveal(seat);
    Motion flight = Fly(held, player, from);
    // An empty slot has former man 0, so only one card flies.
    if (former != 0) flight.Join(Fly(other, former, to));
    _flight = flight.Call([this] { Land(); }).Play();
    PlaySound(SoundId::FORMATION_SUBSTITUTE_NUM);
    if (onChange) onChange();
}

Motion LineUpEditor::Fly(const FormationPlayer& card, int player, Point from) {
    constexpr double BenchHeight = 124;
    int slot = _sheet.lineUp.GetSlot(player);
    View seat = Find(slot, player).view;
    card.SetData(_sheet.CardIn(player, slot));
    card.Set("height", slot != 0 ? _height : BenchHeight);
    card.SetActive(true);
    // The card visits its goal for a moment, only to read the offset that Move() needs. Without a
    // view for his place, the goal is the starting point and the card just shrinks to normal size.
    card.MoveTo(seat ? seat.Center() : from);
    Point end = card.Offset();
    card.MoveTo(from);
    return Move(card, end, FlightTime).Join(Scale(card, 1, FlightTime));
}

void LineUpEditor::Land() {
    _flight.Kill();
    // When nobody is flying, the rest is skipped, so a card that is still held stays visible.
    if (_flying.empty()) return;
    _flying.clear();
    held.SetActive(false);
    other.SetActive(false);
    Refresh();
}

void LineUpEditor::Refuse(LineUpRefusal refusal) {
    static const std::map<LineUpRefusal, LangID> reasons = {{LineUpRefusal::Banned, LangID::PlayerHasBeenBaned},
                                                            {LineUpRefusal::Hurt, LangID::PlayerHasBeenHurt},
                                                            {LineUpRefusal::SentOff, LangID::LineUpSentOff},
                                                            {LineUpRefusal::ChangesMade, LangID::BattleFormationTips},
                                                            {LineUpRefusal::NobodyInGoal, LangID::LineUpNobodyInGoal},
                                                            {LineUpRefusal::PlacesEmpty, LangID::LineUpPlacesEmpty}};
    if (auto reason = reasons.find(refusal); reason != reasons.end()) ErrorTips::Show(reason->second);
}

// --- By keys ---------------------------------------------------------------------------------------------------

// Enter does what a touch does, Space always picks a man up. While a man is held, arrows go from place to place,
// otherwise to buttons too. When he is dropped, the focus goes to his place on the pitch.
bool LineUpEditor::Press(const Spot& spot, Key key) {
    // Read before the drop, which changes the held man's slot. If bench man 15 replaces man 4 in
    // slot 2, this is 2, and the focus then goes to 15 there.
    int slot = spot.slot != 0 ? spot.slot : _sheet.lineUp.GetSlot(_draggingPlayer);
    bool isHolding = _draggingPlayer != 0;
    switch (key) {
    case Key::Space:
    case Key::Enter:
        key == Key::Enter ? Touch(spot) : Pick(spot);
        if (isHolding && _draggingPlayer == 0 && slot != 0) Find(slot, _sheet.lineUp.GetPlayer(slot)).view.Focus();
        return true;
    case Key::Escape:
        if (isHolding) ResetPlayer();
        // Escape is left to others while nobody is held.
        return isHolding;
    default:
        if (isHolding) Step(spot, key);
        return isHolding;
    }
}

LineUpEditor::Spot LineUpEditor::SpotWithKeys() {
    for (const Spot& spot : Spots())
        if (spot.view.Is("activeFocus")) return spot;
    return {};
}

// The seat is a substitute for a man who has none on the bench any more. With five seats, seat 6
// becomes 4, and whoever sits there gets the focus. It plays no part for a man on the pitch.
void LineUpEditor::LeadKeysTo(int player, int seat) {
    int slot = _sheet.lineUp.GetSlot(player);
    if (slot == 0 && bench.IsOnScreen()) {
        if (int his = SeatOf(player); his >= 0) seat = his;
        seat = std::min(seat, bench.Count() - 1);
        if (seat < 0) return; // the bench is empty, the focus stays on the pitch
        bench.Reveal(seat);
        player = bench.Data()[size_t(seat)].player;
    }
    if (Spot spot = Find(slot, player); spot.view) spot.view.Focus();
}

// Focuses the nearest place in this direction. Along the bench, scrolls to seats that are out of sight.
void LineUpEditor::Step(const Spot& from, Key key) {
    bool isAcross = key == Key::Left || key == Key::Right;
    int way = key == Key::Right || key == Key::Down ? 1 : -1;
    if (from.slot == 0 && isAcross) {
        int seat = bench.IndexOf(from.view) + way;
        // At either end of the bench the focus stays where it is.
        if (seat < 0 || seat >= bench.Count()) return;
        int player = bench.Data()[size_t(seat)].player;
        // The seat is scrolled into sight first, so that its place can be found and focused.
        bench.Reveal(seat);
        return Find(0, player).view.Focus();
    }
    Point start = from.view.Center();
    Spot nearest;
    double least = 1e9;
    for (const Spot& spot : Spots()) {
        Point to = spot.view.Center();
        double along = way * (isAcross ? to.x - start.x : to.y - start.y);
        double aside = std::abs(isAcross ? to.y - start.y : to.x - start.x);
        // Distance to the side counts twice: a place 100 ahead and 10 aside scores 120 and beats
        // one 60 ahead and 40 aside, which scores 140. Places at most 20 ahead are left out, among
        // them the starting place itself and those behind it.
        if (along > 20 && along + 2 * aside < least) std::tie(nearest, least) = std::pair(spot, along + 2 * aside);
    }
    nearest.view.Focus();
}

} // namespace Kickvale
