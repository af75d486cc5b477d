#pragma once

#include "engine/Log.h"
#include "framework/tasks/SequentialTaskExecutor.h"

#include <algorithm>

namespace Kickvale {

// The last steps of the start-up: those that other parts of the game bring along.
class SDKThirdPart : public Tavo::SequentialTaskExecutor {
public:
    std::string GetTaskName() const override { return "SDKThirdPart"; }

    void AddThirdPartSDK(Tavo::Task& task) {
        engine::Log("Add Third Part SDK: {}", task.GetTaskName());
        tasks.push_back(&task);
    }
    void InsertThirdPartSDK(Tavo::Task& task, int index) {
        engine::Log("InsertThirdPartSDK Third Part SDK {} {}", task.GetTaskName(), index);
        tasks.insert(tasks.begin() + std::clamp(index, 0, static_cast<int>(tasks.size())), &task);
    }
};

} // namespace Kickvale
