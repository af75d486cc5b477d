#pragma once

#include "framework/tasks/SequentialTaskExecutor.h"

#include <functional>

namespace Kickvale {

// The way from the program's start to the tables and saves: everything that the backend has to say before anybody can
// play. The loading screen starts it, shows GetProgress, and opens what SDKEvent asks for:
//
//     SDKManager::Instance()->Init([] { /* load the tables */ }, [] { ErrorTips::RequireNetworkError(); });
//
// On one machine it takes a few frames and asks nothing.
class SDKManager : public Tavo::SequentialTaskExecutor {
public:
    static SDKManager* Instance() { return _instance; }
    ~SDKManager() override {
        if (_instance == this) _instance = nullptr;
    }

    // One of the two is called, in a later frame: `initFailed` when the time limit ran out, with "110" as
    // ErrorTips::NetwordErrorReason. Neither is when a single step found no way on; the player has heard the reason and
    // leaves.
    void Init(std::function<void()> initSucc, std::function<void()> initFailed);

protected:
    void OnCreate() override { _instance = this; }

private:
    static inline SDKManager* _instance = nullptr;
};

} // namespace Kickvale
