/*
 * Rewrites the text when the number of seconds left changes, and ends the countdown at zero.
 */
#include "ui/widgets/Countdown.h"

#include "data/common/PlatformPorts.h"

#include <fmt/format.h>

namespace Kickvale {

void Countdown::Start(int64_t end, std::function<void()> whenOver) {
    _end = end;
    _whenOver = std::move(whenOver);
    _isRunning = true;
    // The time left is at least 0, so the first Update that knows the time writes the text.
    _shown = -1;
}

std::string Countdown::Format(int64_t seconds) {
    constexpr int64_t Hour = 3600, Minute = 60;
    int64_t rest = seconds % Hour;
    // 3599 gives 59:59, while 3600 gives 1:00:00 below.
    if (seconds < Hour) return fmt::format("{:02}:{:02}", rest / Minute, rest % Minute);
    return fmt::format("{}:{:02}:{:02}", seconds / Hour, rest / Minute, rest % Minute);
}

void Countdown::Update() {
    if (!_isRunning || !_text.IsOnScreen()) return;
    int64_t now = TrustedTimePort::Now();
    if (now == TrustedTimePort::Unknown) return; // the last known time stays
    int64_t left = std::max<int64_t>(_end - now, 0);
    if (left != _shown) _text.SetText(Format(left));
    _shown = left;
    if (left > 0) return;
    // Cleared before whenOver runs; afterwards it would stop a countdown that whenOver has just
    // started.
    _isRunning = false;
    if (auto whenOver = std::exchange(_whenOver, {})) whenOver(); // may call Start again
}

} // namespace Kickvale
