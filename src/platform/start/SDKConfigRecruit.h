#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Fetches the notice by which the makers look for people in the player's country. The loading screen shows it.
class SDKConfigRecruit : public SDKTask {
public:
    static inline std::string DescText; // empty when nobody is wanted
    static bool Available(); // when somebody is wanted, and there is an address to write to

    std::string GetTaskName() const override { return "SDKConfigRecruit"; }

protected:
    engine::Routine<> Work() override;

private:
    static engine::Routine<> Ask();
};

} // namespace Kickvale
