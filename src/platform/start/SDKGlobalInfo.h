#pragma once

#include "framework/net/HttpExchange.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Fetches the settings that the service can change without a new version of the game. They take the place of the
// shipped ones, which Environment has read long before.
class SDKGlobalInfo : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKGlobalInfo"; }

protected:
    engine::Routine<> Work() override;

private:
    static engine::Routine<Tavo::HttpResponse> Download();
};

} // namespace Kickvale
