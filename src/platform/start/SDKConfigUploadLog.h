#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Asks whether the makers want this player's log, to find out what went wrong for him. The game sends it with the next
// turn, and with another one when it did not arrive.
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
