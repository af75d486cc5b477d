/*
 * Turns drags, touches and keys on a place into moves in the line-up. They share PickUpPlayer()
 * and OnFormationPlayerDrop(), and _draggingPlayer tells whether the next action lifts or drops. A
 * drop is checked by the line-up first: Exchange() carries out an allowed move, while a refused
 * one shows its reason and sends the man back. The sheet changes before the cards fly, so a flight
 * can be cut short without losing the move.
 */
#include "ui/widgets/lineup/LineUpDrag.h"

#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "framework/EventManager.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

namespace Kickvale {

using namespace engine;

namespace {

void PlaySound(std::string_view cue) { Tavo::EventManager::Dispatch(EventConfig::PlaySound, cue); }

} // namespace

LineUpDrag::LineUpDrag(const Layout& editor, LineUpSheet& sheet, LineUpBoard& board)
    : _editor(editor), _sheet(sheet), _board(board), _flights(editor, sheet, board) {}

// The handlers keep a copy of the place, so this must be called again when another man stands
// there. Dragging and dropping look up the place below the pointer instead.
void LineUpDrag::Listen(const LineUpPlace& place) {
    place.view.OnLift([=, this](Point way) {
        constexpr double steepest = CoachConst::FORMATION_DRAG_CHECK * std::numbers::pi / 180;
        // Only bench cards give way to scrolling, when the stroke is flat enough. If the limit
        // were 45 degrees, a stroke of (10, 5) would scroll and one of (5, 10) would lift the
        // card.
        bool scrolls = place.slot == 0 && std::abs(way.y) < std::abs(way.x) * std::tan(steepest);
        if (scrolls) PlaySound(SoundId::FORMATION_ROLL_NUM);
        return !scrolls && PickUpPlayer(place);
    });
    place.view.OnDrag([this](Point pointer) { OnFormationPlayerDragging(pointer); });
    place.view.OnDrop(
        [this](std::optional<Point> at) { OnFormationPlayerDrop(at ? _board.Find(*at) : LineUpPlace()); });
    place.view.OnTap([=, this] { Touch(place); });
    place.view.OnKey([=, this](Key key) { return Press(place, key); });
}

// A slot of 0 means that no move would follow, because nobody is held or both men sit on the
// bench. Such a box is not paled.
void LineUpDrag::MarkClosed(const View& box, int slot, int player) {
    auto [mover, to] = MoveIfDropped(slot, player);
    box.Set("isClosed", to != 0 && _sheet.lineUp.Check(mover, to) != LineUpRefusal::None);
}

bool LineUpDrag::PickUpPlayer(const LineUpPlace& place) {
    constexpr double Raised = 1.1;
    _flights.End();
    if (place.player == 0) return false;
    if (_sheet.lineUp.IsSentOff(place.player)) {
        ShowRefusal(LineUpRefusal::SentOff);
        return false;
    }
    // If another man is still held, this starts his flight home and ends it at once. Both men use
    // the same held card, so it must be free before it gets the new man's data.
    EndMotions();
    _editor.Set("news", "");
    _draggingPlayer = place.player;
    const FormationPlayer& card = _flights.held;
    card.SetData(_sheet.CardIn(_draggingPlayer, place.slot));
    card.SetActive(true);
    card.Set("height", _board.CardHeight());
    card.SetScale(Raised);
    card.MoveTo(place.view.Center());
    PlaySound(SoundId::FORMATION_CLICK_NUM);
    _editor.Set("isHolding", true);
    // Has to follow the change of _draggingPlayer, from which IsAway() and MarkClosed() work out
    // how a box looks.
    _board.Refresh();
    return true;
}

// A touch on an empty place, or while a man is held, does not reach onTouch.
void LineUpDrag::Touch(const LineUpPlace& place) {
    bool isHandled = _draggingPlayer == 0 && place.player != 0 && onTouch && onTouch(place.player);
    if (!isHandled) PickUpOrDrop(place);
}

// Picks a man up, or drops the held one here. If both sit on the bench, picks up this one in place of the held one.
void LineUpDrag::PickUpOrDrop(const LineUpPlace& place) {
    // Touching the held man himself counts as a drop on his own place, which sends him back.
    bool isOther = _draggingPlayer == 0 ||
                   (place.slot == 0 && place.player != _draggingPlayer && _sheet.lineUp.GetSlot(_draggingPlayer) == 0);
    if (isOther) PickUpPlayer(place);
    else OnFormationPlayerDrop(place);
}

void LineUpDrag::OnFormationPlayerDragging(Point pointer) {
    if (_draggingPlayer == 0) return;
    _flights.held.MoveTo(pointer);
    View target = _board.Find(pointer).view;
    if (target == _target) return;
    _target.Set("isTarget", false);
    _target = target;
    _target.Set("isTarget", true);
}

// If held man 7 stands in slot 3, dropping him on man 9 in slot 5 gives (7, 5). Dropping him on
// bench man 9 gives (9, 3), so 9 comes on for him. If 7 sits on the bench too, the slot is 0 and
// there is no move.
std::pair<int, int> LineUpDrag::MoveIfDropped(int slot, int player) const {
    if (_draggingPlayer == 0) return {};
    return slot != 0 ? std::pair(_draggingPlayer, slot) : std::pair(player, _sheet.lineUp.GetSlot(_draggingPlayer));
}

void LineUpDrag::OnFormationPlayerDrop(const LineUpPlace& target) {
    _target.Set("isTarget", false);
    _target = {};
    auto [player, slot] = target.view ? MoveIfDropped(target.slot, target.player) : std::pair(0, 0);
    // Slot 0 also covers a drop outside all places. Neither this nor a return to his own place is
    // a refusal, so no message appears.
    if (slot == 0 || target.player == _draggingPlayer) return ResetPlayer();
    LineUpRefusal refusal = _sheet.lineUp.Check(player, slot);
    if (refusal == LineUpRefusal::None) return Exchange(player, slot);
    ShowRefusal(refusal);
    ResetPlayer();
}

void LineUpDrag::ResetPlayer() {
    if (_draggingPlayer == 0) return;
    // Released before the flight begins, so that from now on the flight alone keeps his place
    // empty until the card lands.
    int player = Release();
    _flights.Begin({player, _flights.held.Center()});
}

void LineUpDrag::EndMotions() {
    ResetPlayer();
    _flights.End();
}

// Unlike EndMotions(), neither flies the held man home nor refreshes the board, so it can come
// just before the sheet is replaced.
void LineUpDrag::Stop() {
    Release();
    _flights.Stop();
}

int LineUpDrag::Release() {
    _editor.Set("isHolding", false);
    return std::exchange(_draggingPlayer, 0);
}

// Puts a man into a slot. The man who stood there takes his former place. The card that is held flies from the pointer.
void LineUpDrag::Exchange(int player, int slot) {
    int former = _sheet.lineUp.GetPlayer(slot);
    // Both starting points are read before Move(), while the board still finds the men in their
    // old places.
    Point from = _board.Find(_sheet.lineUp.GetSlot(player), player).view.Center();
    Point to = _board.Find(slot, former).view.Center();
    // Here "to" is where the former man's flight starts. If held man 7 from slot 3 is dropped on
    // bench man 9, then 9 is the player and 7 the former one, so 7 starts at the pointer and 9 at
    // his seat.
    if (player == _draggingPlayer) from = _flights.held.Center();
    else to = _flights.held.Center();
    _sheet.lineUp.Move(player, slot);
    Release();
    _board.SetBenchPlayers();
    // The seat is brought into sight before the flights begin, because they ask the board where
    // each man's card should land.
    if (int seat = _board.SeatOf(former); seat >= 0) _board.bench.Reveal(seat);
    _flights.Begin({player, from}, {former, to});
    PlaySound(SoundId::FORMATION_SUBSTITUTE_NUM);
    if (onMove) onMove();
}

// A value without an entry, such as None, shows no message.
void ShowRefusal(LineUpRefusal refusal) {
    static const std::map<LineUpRefusal, LangID> reasons = {{LineUpRefusal::Banned, LangID::PlayerHasBeenBaned},
                                                            {LineUpRefusal::Hurt, LangID::PlayerHasBeenHurt},
                                                            {LineUpRefusal::SentOff, LangID::LineUpSentOff},
                                                            {LineUpRefusal::ChangesMade, LangID::BattleFormationTips},
                                                            {LineUpRefusal::NobodyInGoal, LangID::LineUpNobodyInGoal},
                                                            {LineUpRefusal::PlacesEmpty, LangID::LineUpPlacesEmpty}};
    if (auto reason = reasons.find(refusal); reason != reasons.end()) ErrorTips::Show(reason->second);
}

// Enter does what a touch does, Space always picks a man up. While a man is held, arrows go from place to place,
// otherwise to buttons too. When he is dropped, the focus goes to his place on the pitch.
bool LineUpDrag::Press(const LineUpPlace& place, Key key) {
    bool isHolding = _draggingPlayer != 0;
    if (key == Key::Enter || key == Key::Space) {
        // Worked out before the drop changes the line-up. For a bench place it is the held man's
        // own slot, where the bench man will come on.
        int slot = place.slot != 0 ? place.slot : _sheet.lineUp.GetSlot(_draggingPlayer);
        if (key == Key::Enter) Touch(place);
        else PickUpOrDrop(place);
        bool isDropped = isHolding && _draggingPlayer == 0;
        if (isDropped && slot != 0) _board.Find(slot, _sheet.lineUp.GetPlayer(slot)).view.Focus();
        return true;
    }
    if (!isHolding) return false;
    if (key == Key::Escape) ResetPlayer();
    else _board.FocusNext(place, key);
    return true;
}

} // namespace Kickvale
