#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/core/Application.h"
#include "engine/screen/Display.h"
#include "framework/Services.h"
#include "ui/common/AudioManager.h"
#include "ui/common/LayoutTexts.h"
#include "ui/common/Showcase.h"
#include "ui/common/SplashScreen.h"
#include "ui/common/UIController.h"

#include <cstdio>
#include <cstdlib>
#include <exception>
#include <stdexcept>

using namespace Kickvale;

namespace {

constexpr const char* Help = R"(kickvale                   plays
    --size 720x1600        in a window of that size
    --start                only to the first picture

kickvale --show HelpTipsUI shows one screen by itself, or a layout file without its class
    --sample 2             with the second of its sample properties
    --shot help.png        as a picture, without a window
    --after 0.1            taken so many seconds after it was opened

kickvale --screens         names all screens
)";

struct Arguments {
    Showcase showcase;
    int width = 0, height = 0;
    bool onlyStarts = false, listsScreens = false;

    // Whether the argument was understood; `value` follows it on the command line.
    bool Read(std::string_view name, const char* value, bool& usesValue) {
        usesValue = false;
        if (name == "--start") return onlyStarts = true;
        if (name == "--screens") return listsScreens = true;
        usesValue = true;
        if (!value) return false;
        if (name == "--show") showcase.screen = value;
        else if (name == "--sample") showcase.sample = std::atoi(value);
        else if (name == "--shot") showcase.picture = value;
        else if (name == "--after") showcase.after = std::atof(value);
        else return name == "--size" && ReadSize(value);
        return true;
    }

private:
    bool ReadSize(const char* value) {
        auto fits = [](int length) { return length >= 100 && length <= 8000; };
        return std::sscanf(value, "%dx%d", &width, &height) == 2 && fits(width) && fits(height);
    }
};

// A window that could only ever show the splash closes again.
void Play() {
    bool isEmpty = false;
    SplashScreen splash([&] {
        UIController::Instance().OpenPanel(ScreenIds::LoadingUI);
        isEmpty = !UIController::Instance().IsPanelShow(ScreenIds::LoadingUI);
        if (isEmpty) engine::Application::Quit();
        else splash.SetActive(false);
    });
    engine::Display::Instance().Run();
    if (isEmpty) throw std::runtime_error("The career has no screens yet: ./play tells it in the terminal.");
}

// Screens are services too: all of them end before the display does.
struct Services {
    Services() { Tavo::StartServices(); }
    ~Services() { Tavo::EndServices(); }
};

void Run(const Arguments& arguments) {
    if (arguments.showcase.screen.empty() && !engine::Application::ClaimDataDirectory())
        throw std::runtime_error("Kickvale is running already.");
    engine::Display display;
    Services services;
    GameTables::LoadStart();
    LayoutTexts::Use();
    AudioManager::Instance();

    if (arguments.width > 0 && arguments.height > 0) display.Open(arguments.width, arguments.height);
    else display.Open();
    if (arguments.onlyStarts) display.OnFirstPicture([] { engine::Application::Quit(); });
    if (arguments.showcase.screen.empty()) Play();
    else arguments.showcase.Show();
}

} // namespace

int main(int count, char** values) {
    Arguments arguments;
    bool usesValue = false;
    if (count == 2 && std::string_view(values[1]) == "--help") return std::fputs(Help, stdout) < 0;
    for (int i = 1; i < count; i += usesValue ? 2 : 1)
        if (!arguments.Read(values[i], i + 1 < count ? values[i + 1] : nullptr, usesValue)) {
            std::fputs(Help, stderr);
            return 2;
        }
    if (arguments.listsScreens) {
        Showcase::ListScreens();
        return 0;
    }
    if (!arguments.showcase.picture.empty()) setenv("QT_QPA_PLATFORM", "offscreen", 0);
    try {
        Run(arguments);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
