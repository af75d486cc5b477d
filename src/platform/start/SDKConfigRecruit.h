#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Fetches the notice by which the developers look for staff in the player's country. The loading screen shows it.
class SDKConfigRecruit : public SDKTask {
public:
    static inline std::string DescText; // empty when there is no notice
    static bool Available() { return !DescText.empty(); }

    std::string GetTaskName() const override { return "SDKConfigRecruit"; }

protected:
    engine::Routine<> Work() override;

private:
    static engine::Routine<> Ask();
};

} // namespace Kickvale
