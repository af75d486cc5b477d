#pragma once

#include "engine/Log.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// Logs in to the accounts that need no question. The local one is made here, at the first start.
class SDKAutoLogin : public SDKTask {
public:
    std::vector<AccountServiceType> autoLoginAccountServiceList = {AccountServiceType::Local};

    std::string GetTaskName() const override { return "SDKAutoLogin"; }

protected:
    engine::Routine<> Work() override {
        for (AccountServiceType type : autoLoginAccountServiceList)
            AccountServiceManager::Instance().Get(type).SilentLogin(
                [type](bool logined) { engine::Log("Auto Login {} Result: {}", NameOf(type), logined); });
        co_return;
    }
};

} // namespace Kickvale
