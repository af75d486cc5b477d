/*
 * Times a held press by the clock: Begin notes the start, and IsOn compares when asked, so no
 * timer has to be stopped.
 */
#include "engine/screen/HeldPress.h"

#include "engine/core/Clock.h"
#include "engine/screen/items/ButtonItem.h"

namespace engine {

void HeldPress::Begin(ButtonItem* mouseButton) {
    _since = Clock::Time();
    _mouseButton = mouseButton;
}

bool HeldPress::IsOn() {
    constexpr double Patience = 0.5;
    return _since != Nothing && Clock::Time() - _since >= Patience;
}

ButtonItem* HeldPress::TakeMouseButton() {
    // Null also when the button has been destroyed meanwhile.
    auto* button = qobject_cast<ButtonItem*>(_mouseButton.data());
    _mouseButton.clear();
    return button;
}

} // namespace engine
