#pragma once

#include "data/constants/EventConfig.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/Account.h"
#include "persistence/RecordManager.h"
#include "platform/PlatformServices.h"
#include "platform/start/SDKManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "tests/Servers.h"
#include "tests/framework/TestRun.h"

// Runs of the game with the platform's services. Each run starts a service of its own, unless the test sets another
// host.
class PlatformTest : public testing::Test {
protected:
    ~PlatformTest() override { End(); }

    void Begin() {
        run.Start();
        Kickvale::StartPlatform();
        listeners.On(Kickvale::EventConfig::UIOpenPanel, [this](const Tavo::EventArgs& args) {
            opened.push_back(args.Get<std::string>(0));
            if (auto* question = args.Find<Kickvale::UserPrivacyUIProperties>(1)) agree = question->confirmAction;
        });
    }
    void End() {
        listeners.Clear();
        run.End();
        engine::Clock::UseDevice();
    }

    // Runs the start-up to its end, or to the first screen that it opens. Empty: it waits for the player.
    std::optional<bool> StartUp() {
        opened.clear();
        result.reset();
        Kickvale::SDKManager::Instance()->Init([this] { result = true; }, [this] { result = false; });
        Wait([this] { return result || !opened.empty(); });
        return result;
    }

    // Loads what the game loads after the start-up.
    static void LoadRecords() {
        Kickvale::RecordManager::Instance().Init();
        Kickvale::Account::Instance().Load();
    }

    // Computes frames until `done`. Each takes a moment, so that servers can answer, whatever the clock says. A clock
    // that is set by hand stands still until they have answered.
    static bool Wait(const std::function<bool()>& done, double frame = 0.1) {
        for (int frames = 0; frames < 5000; ++frames) {
            if (done()) return true;
            engine::Step(Tavo::HttpService::IsBusy() ? 0 : frame);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return false;
    }
    static void Pass(double seconds) {
        for (int frame = 0; frame < 100; ++frame) engine::Step(seconds / 100);
    }

    TestRun run;
    Tavo::EventListeners listeners;
    std::vector<std::string> opened; // ids of the opened screens
    std::function<void()> agree;     // answers the question for the player's consent
    std::optional<bool> result;      // of the start-up
};
