#pragma once

#include "framework/Environment.h"
#include "framework/Platform.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Keeps the device's advertising id for the reports of logins.
class SDKIDFA : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKIDFA"; }

protected:
    engine::Routine<> Work() override {
        Tavo::Environment::SetValue("idfa", Tavo::Platform::GetIDFA());
        co_return;
    }
};

} // namespace Kickvale
