#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// The step of the start-up in which a build with a mediation service for advertisements begins it. The game brings none.
class SDKAdMediation : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKAdMediation"; }

protected:
    engine::Routine<> Work() override { co_return; }
};

} // namespace Kickvale
