#pragma once

#include "engine/Wait.h"
#include "framework/tasks/BackgroundThreadTaskService.h"
#include "framework/tasks/MainThreadTaskService.h"

#include <type_traits>

namespace Tavo {

// Runs work that would take too long for a frame on the background thread: auto text = co_await InBackground([bytes] {
// return Pack(bytes); }). The work must own what it reads. The result is empty when it throws.
template <class Work, class Result = std::invoke_result_t<Work>>
engine::Later<std::optional<Result>> InBackground(Work work) {
    engine::Later<std::optional<Result>> later;
    auto result = std::make_shared<std::optional<Result>>();
    auto run = [work = std::make_shared<Work>(std::move(work)), result] { result->emplace((*work)()); };
    if (!BackgroundThreadTaskService::Instance()) {
        RunTask(run);
        later.Resolve(std::move(*result));
        return later;
    }
    BackgroundThreadTaskService::AddTask([run, result, later] {
        RunTask(run);
        MainThreadTaskService::Run([result, later] { later.Resolve(std::move(*result)); });
    });
    return later;
}

} // namespace Tavo
