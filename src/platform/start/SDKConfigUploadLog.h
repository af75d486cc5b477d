#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Asks whether the developers want this player's log, to find the cause of a problem. The game sends it with the next
// turn, and again with a later one when it did not arrive.
class SDKConfigUploadLog : public SDKTask {
public:
    static inline int Index = 0; // above 0 while the log is wanted
    static void SendIfWanted();

    std::string GetTaskName() const override { return "SDKConfigUploadLog"; }

protected:
    engine::Routine<> Work() override;

private:
    static engine::Routine<> Ask();
    static engine::Routine<> Send();
    static void CompleteUploadLog();
};

} // namespace Kickvale
