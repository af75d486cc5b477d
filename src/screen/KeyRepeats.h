#pragma once

#include <QtGlobal>

#include <memory>

class QEvent;
class QKeyEvent;

namespace engine {

// Tells the repeats of a key that is held down from new presses. A desktop repeats a key by releasing and pressing it at
// the same moment. Qt marks these presses, but under X11 it misses many of them.
class KeyRepeats {
public:
    // Returns the event that the window must handle in place of one that Qt has marked wrongly; else null.
    std::unique_ptr<QKeyEvent> Corrected(const QEvent& event);

private:
    struct Release {
        int key = 0;
        quint64 time = 0; // 0 when the event has none
    };
    Release _last;         // the event before this one, when it was a release
    bool _wasAway = false; // another window had the keys since the last event
};

} // namespace engine
