#pragma once

#include "engine/Log.h"
#include "framework/tasks/MainThreadTaskService.h"

#include <string>

namespace Kickvale {

// Advertising services call back on threads of their own. The class that connects one has to bring each call to the
// main thread; when it forgets that, the log says so.
struct AdThread {
    static void Check(const char* kind, const char* callback) {
        if (engine::IsMainThread()) return;
        Tavo::MainThreadTaskService::Run(
            [=] { engine::LogError("{} Ad Callback({}) Not In Main Thread", kind, callback); });
    }
};

} // namespace Kickvale
