#pragma once

#include "framework/EventManager.h"
#include "framework/Singleton.h"

namespace Kickvale {

// Sends copies of the saves to the service: every five minutes, soon after an important match and after a career was
// deleted, and what the last run could not send soon after the start.
class SaveCopies : public Tavo::TavoSingleton<SaveCopies> {
public:
    static constexpr int DEFAULT_UPLOAD_DELTA = 300; // seconds

    // The next copy is due in a second. The event EventConfig::UploadRecordQuickly does the same.
    void UploadRecordQuickly();

    // Sends everything now, before the program ends. Waits for a second at most.
    void SendLast();

protected:
    void OnCreate() override;
    void OnLateUpdate() override; // what changed in this frame is saved by then

private:
    static engine::Routine<> Send();

    engine::RoutineId _sending = 0;
    int UploadTimerDelta = 0; // when the next one is due, in seconds of the run
    Tavo::EventListeners _listeners;
};

} // namespace Kickvale
