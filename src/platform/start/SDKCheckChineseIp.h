#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// The international edition is not played in mainland China: where it is started there, the start-up ends here.
class SDKCheckChineseIp : public SDKTask {
public:
    std::string GetTaskName() const override { return "SDKCheckChineseIp"; }

protected:
    engine::Routine<> Work() override;
};

} // namespace Kickvale
