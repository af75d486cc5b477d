#include "screen/KeyRepeats.h"

#include <QKeyEvent>

#include <utility>

namespace engine {

// Qt also marks the first press after another window has got the release of the same key: that one is new.
std::unique_ptr<QKeyEvent> KeyRepeats::Corrected(const QEvent& event) {
    if (event.type() == QEvent::FocusIn) _wasAway = true;
    if (event.type() != QEvent::KeyPress && event.type() != QEvent::KeyRelease) return nullptr;
    const auto& key = static_cast<const QKeyEvent&>(event);
    const bool wasAway = std::exchange(_wasAway, false);
    const Release last = std::exchange(_last, {});
    if (event.type() == QEvent::KeyRelease) {
        _last = {key.key(), key.timestamp()};
        return nullptr;
    }
    bool wasJustReleased = key.timestamp() != 0 && last.time == key.timestamp() && last.key == key.key();
    bool isRepeat = wasJustReleased || (key.isAutoRepeat() && !wasAway);
    if (isRepeat == key.isAutoRepeat()) return nullptr;
    return std::make_unique<QKeyEvent>(QEvent::KeyPress, key.key(), key.modifiers(), key.text(), isRepeat);
}

} // namespace engine
