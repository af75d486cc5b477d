#include "engine/screen/HeldPress.h"

#include "engine/core/Clock.h"
#include "engine/screen/items/ButtonItem.h"

namespace engine {

void HeldPress::BeginByMouse(ButtonItem* button) {
    _since = Clock::Time();
    _first = button;
}

bool HeldPress::IsOn() {
    constexpr double Patience = 0.5;
    return _since != Nothing && Clock::Time() - _since >= Patience;
}

ButtonItem* HeldPress::TakeFirst() {
    auto* first = qobject_cast<ButtonItem*>(_first.data());
    _first.clear();
    return first;
}

} // namespace engine
