#pragma once

#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/RoutineSet.h"
#include "persistence/RecordManager.h"
#include "platform/PlatformServices.h"
#include "shell/GameManager.h"
#include "ui/common/UIController.h"

#include <thread>

// The game from its first screen on. Each start is a new run with the same data folder.
class StartTest : public StageTest {
protected:
    StartTest() {
        engine::Application::SetDataDirectory(data);
        engine::Clock::UseDevice();
    }
    ~StartTest() override {
        Leave();
        Tavo::EndServices();
        std::filesystem::remove_all(data);
        engine::Application::SetDataDirectory(_usual); // other tests have careers too, and clocks of their own
    }

    void Start() {
        Begin();
        EXPECT_TRUE(Wait([&] { return Reads("Play") || Reads("Go on"); })) << testing::PrintToString(reader.Texts());
    }
    void Begin() {
        Leave();
        Tavo::EndServices();
        Tavo::StartServices();
        Kickvale::GameTables::LoadStart();
        Kickvale::UIController::Instance();
        Kickvale::StartPlatform();
        Kickvale::GameManager::Instance();
        Kickvale::UIController::Instance().OpenPanel(Kickvale::ScreenIds::LoadingUI);
    }
    void Leave() {
        if (Kickvale::GameManager::Instance().IsPlaying()) engine::RunToEnd(Kickvale::GameManager::Instance().Logout());
        Kickvale::RecordManager::Instance().Flush();
    }

    // Computes frames until `done`. Each takes a moment, so that the service can answer.
    static bool Wait(const std::function<bool()>& done) {
        for (int frame = 0; frame < 3000; ++frame) {
            if (done()) return true;
            engine::Step(1.0 / 60);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return false;
    }
    static bool IsOpen(std::string_view id) { return Kickvale::UIController::Instance().IsPanelShow(id); }
    bool Reads(std::string_view text) { return testing::Value(reader.Texts(), testing::Contains(text)); }
    // Waits until the button can be pressed, since its screen may still be opening.
    bool Press(std::string_view button) {
        return Wait([&] { return reader.Press(button); });
    }
    bool PressUntil(std::string_view button, std::string_view screen) {
        return Press(button) && Wait([&] { return IsOpen(screen); });
    }

    // The name of a row consists of its texts, so its beginning is enough.
    bool PressRow(std::string_view beginning) {
        for (const std::string& text : reader.Texts())
            if (text.starts_with(std::string(beginning) + ",")) return Press(text);
        return false;
    }

    Reader reader{display.Canvas()->window()};
    const std::filesystem::path data =
        std::filesystem::temp_directory_path() / ("kickvale-starts-" + std::to_string(getpid()));

private:
    const std::filesystem::path _usual = engine::Application::DataDirectory();
};
