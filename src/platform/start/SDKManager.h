#pragma once

#include "framework/tasks/SequentialTaskExecutor.h"

#include <functional>

namespace Kickvale {

// The start-up: everything that the game must ask the service before it loads the tables and saves. The loading screen
// starts it, shows GetProgress, and opens what SDKEvent asks for:
//
//     SDKManager::Instance()->Init([] { /* load the tables */ }, [] { ErrorTips::RequireNetworkError(); });
//
// With the game's own service this takes a few frames and asks the player nothing.
class SDKManager : public Tavo::SequentialTaskExecutor {
public:
    static SDKManager* Instance() { return _instance; }
    ~SDKManager() override {
        if (_instance == this) _instance = nullptr;
    }

    // Calls one of the two in a later frame: `initFailed` when the time limit ran out, with "110" as
    // ErrorTips::NetwordErrorReason. Calls neither when a step cannot let the game go on; the player has then seen the
    // reason and can only leave.
    void Init(std::function<void()> initSucc, std::function<void()> initFailed);

protected:
    void OnCreate() override { _instance = this; }

private:
    static inline SDKManager* _instance = nullptr;
};

} // namespace Kickvale
