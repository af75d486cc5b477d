#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Tells the service every few minutes that the account is still playing, and for how long it has. The game needs
// neither: the owner of a service can see in its database which accounts are in use.
class SDKOnlineTick : public SDKTask {
public:
    double tickTime = 300; // seconds

    std::string GetTaskName() const override { return "SDKOnlineTick"; }

protected:
    engine::Routine<> Work() override;
    void OnUpdate() override;

private:
    engine::Routine<> Tick();
    static void TellBackend();

    double _onlineTime = 0; // since it was told last
};

} // namespace Kickvale
