/*
 * Keeps a press as a few clock times, with -1 for none. Release moves the start to _heldSince,
 * from where TakeReleaseBack can resume the press.
 */
#include "screen/HeldPress.h"

#include "engine/Clock.h"
#include "screen/items/ButtonItem.h"

#include <utility>

namespace engine {

void HeldPress::Begin(ButtonItem* mouseButton) {
    _released = Nothing;
    _isFirstTurn = true;
    _since = Clock::Time();
    _mouseButton = mouseButton;
}

bool HeldPress::IsOn() {
    constexpr double Patience = 0.5;
    return _since != Nothing && Clock::Time() - _since >= Patience;
}

void HeldPress::Release() {
    // IsOn() reads _since, so this must come before _since is cleared. Held from 10.0 to 10.6, a
    // first turn passes results until 13.6; HasPassed at 12.0 extends that to 15.0.
    if (IsOn() && _isFirstTurn) _released = Clock::Time();
    _heldSince = std::exchange(_since, Nothing);
}

void HeldPress::TakeReleaseBack() {
    _since = std::exchange(_heldSince, Nothing);
    _released = Nothing;
}

// Waits a moment for the next result, because a turn takes some time to compute.
bool HeldPress::PassesResults() {
    constexpr double Longest = 3;
    return _released != Nothing && Clock::Time() - _released < Longest;
}

void HeldPress::HasPassed() {
    if (_released != Nothing) _released = Clock::Time();
}

ButtonItem* HeldPress::TakeMouseButton() {
    auto* button = qobject_cast<ButtonItem*>(_mouseButton.data());
    _mouseButton.clear();
    return button;
}

} // namespace engine
