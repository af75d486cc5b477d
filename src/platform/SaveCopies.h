#pragma once

#include "engine/core/Scene.h"
#include "framework/EventManager.h"

namespace Kickvale {

// Sends copies of the saves to the service: every five minutes, and soon after an important match.
class SaveCopies : public engine::Component {
public:
    static constexpr int DEFAULT_UPLOAD_DELTA = 300; // seconds

    // The next copy is due in a second. The event EventConfig::UploadRecordQuickly does the same.
    void UploadRecordQuickly();

protected:
    void OnCreate() override;
    void OnLateUpdate() override; // what changed in this frame is saved by then

private:
    engine::Routine<> Send();

    bool _hasUnsent = false; // something was saved since the last copy
    engine::RoutineId _sending = 0;
    int UploadTimerDelta = 0; // when the next one is due, in seconds of the run
    Tavo::EventListeners _listeners;
};

} // namespace Kickvale
