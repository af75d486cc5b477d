#pragma once

#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "framework/Ports.h"
#include "framework/Services.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/tasks/BackgroundThreadTaskService.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusUser.h"

#include <semaphore>
#include <thread>

namespace Kickvale {

// A device with a versus club. Its files stay after it ends, so another VersusDevice with the same folder goes on from
// there. Its time passes as fast as the service can answer.
class VersusDevice : Tavo::AccountPort {
public:
    VersusDevice(const std::filesystem::path& folder, const std::string& name, const std::string& service,
                 const std::function<void()>& begin = {})
        : _id(name + std::string(36 - name.size(), '-')) {
        engine::Application::SetDataDirectory(folder / name);
        engine::Resources::SetDirectory({}); // the shipped tables
        Tavo::StartServices();
        Tavo::ServiceChoice::SetOwnService(service);
        GameTables::LoadAll(PlayModelType::Versus);
        RecordManager::Instance().SetAccountId(_id);
        if (begin) begin();
    }
    ~VersusDevice() {
        Tavo::EndServices();
        Tavo::ServiceChoice::SetOwnService("");
    }

    VersusDevice(const VersusDevice&) = delete;
    VersusDevice& operator=(const VersusDevice&) = delete;

    std::string GetLocalDeviceId() override { return _id; }

    // Computes frames until a routine has ended. Each takes a moment, so that the service can answer.
    template <class T>
    static T Run(engine::Routine<T> routine) {
        std::optional<T> result;
        auto wait = [](engine::Routine<T> inner, std::optional<T>& result) -> engine::Routine<> {
            result = co_await inner;
        };
        engine::RoutineSet set;
        set.Start(wait(std::move(routine), result));
        Wait([&] { return result.has_value(); });
        return result.value();
    }

    // The clock stands still while the service, the disk or the background thread is at work, so that nothing is late
    // on a busy machine.
    static bool Wait(const std::function<bool()>& done, double frame = 0.01) {
        for (int frames = 0; frames < 20'000; ++frames) {
            if (done()) return true;
            FinishBackgroundTasks();
            bool isAtWork = Tavo::HttpService::IsBusy() || !SaveFolder::Instance().IsFlushed();
            engine::Step(isAtWork ? 0 : frame);
            std::this_thread::sleep_for(std::chrono::microseconds(500));
        }
        return false;
    }

    static void Pass(double seconds) {
        double end = engine::Clock::RealTime() + seconds;
        Wait([=] { return engine::Clock::RealTime() >= end; }, 0.1);
    }

private:
    static void FinishBackgroundTasks() {
        std::binary_semaphore finished(0);
        Tavo::BackgroundThreadTaskService::AddTask([&] { finished.release(); });
        finished.acquire();
    }

    std::string _id;
};

} // namespace Kickvale
