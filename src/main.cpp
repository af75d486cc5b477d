/*
 * Reads the command line and takes one of several paths: it prints help or screen names, shows or
 * draws screens on a temporary data folder, or plays the game on the player's own data. The words
 * become one set of arguments, which decides how the display, the services and the tables are set
 * up, in that order, before a window opens. Playing needs a claim on the data directory; a second
 * start that fails to get it says so and ends with exit code 1. Standard exceptions thrown on the
 * way are printed to stderr and give the same code.
 */
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Settings.h"
#include "framework/Globalizer.h"
#include "framework/Services.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "platform/PlatformServices.h"
#include "platform/SaveCopies.h"
#include "platform/ads/AppOpenAdManager.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "screen/Display.h"
#include "screen/ScreenFrame.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"
#include "ui/common/CloseGame.h"
#include "ui/common/DesktopServices.h"
#include "ui/common/LayoutTexts.h"
#include "ui/common/Showcase.h"
#include "ui/common/SplashScreen.h"
#include "ui/common/UIController.h"
#include "ui/start/RunningNotice.h"

#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <optional>
#include <span>
#include <stdexcept>

#include <malloc.h>
#include <unistd.h>

using namespace Kickvale;

namespace {

constexpr int SecondsToAnswer = 3;

constexpr const char* Help = R"(kickvale                    plays
    --size 720x1600         in a window of that size
    --start                 only to the first picture

kickvale --service ada-pc   plays, and from now on the versus mode with all who play it at that service;
                            "own" is the game's own again. kickvale-service --help tells how to hold one

kickvale --show HelpTipsUI  shows one screen by itself, or a layout file without its class
    --sample 2              with the second of its sample properties
    --first-day             on the first day of a career, not in the middle of one
    --country 1             in a career of somebody from there, by cfg_country: 1 is China
    --coach                 in a coach's career, when several modes have that screen
    --versus                in the versus mode
    --shot help.png         as a picture, in three sizes side by side, or in that of --size
    --after 0.1             taken so many seconds after it was opened

kickvale --screens          names all screens
    --screens Market        or those with that word in their names
    --shot folder           draws them, with each of their samples

Layouts are read from src/ when this runs in the project's folder: a change there needs no build.
)";

constexpr const char* ServiceStays =
    "The versus mode still uses the same service. To change it, close the game and type the command again.\n";

// What the command line asks for. A later argument overwrites an earlier one for the same field,
// so of --coach and --versus the last one wins.
struct Arguments {
    Showcase showcase;
    bool onlyStarts = false, showsMany = false;
    std::string service; // to join

    // Reads the first argument of `rest`. Returns how many words it had: a name, and mostly a value; 0 when it is
    // unknown.
    int Read(std::span<char*> rest) {
        std::string_view name = rest[0];
        // A next word that begins with two dashes is another argument, not a value: in "--screens
        // --shot folder" the first name has none and takes one word. A single dash is still a
        // value, as in "--sample -1".
        const char* value = rest.size() > 1 && std::string_view(rest[1]).substr(0, 2) != "--" ? rest[1] : nullptr;
        // Switches come first, so that they never swallow the word after them.
        if (ReadSwitch(name)) return 1;
        if (name == "--screens") {
            showsMany = true;
            if (value) showcase.screen = value;
            return value ? 2 : 1;
        }
        if (!value) return 0;
        if (name == "--service") service = value;
        else if (name == "--show") showcase.screen = value;
        else if (name == "--sample") showcase.sample = std::atoi(value);
        else if (name == "--shot") showcase.picture = value;
        else if (name == "--country") showcase.country = std::atoi(value);
        else if (name == "--after") showcase.after = std::atof(value);
        else if (name != "--size" || !ReadSize(value)) return 0;
        return 2;
    }

    // Decides in Run whether the player's own data directory is claimed or a temporary one is
    // used.
    bool Plays() const { return !showsMany && showcase.screen.empty(); }

private:
    // Returns false when the argument needs a value or is unknown.
    bool ReadSwitch(std::string_view name) {
        if (name == "--start") onlyStarts = true;
        else if (name == "--first-day") showcase.onFirstDay = true;
        else if (name == "--coach") showcase.mode = PlayModelType::Coach;
        else if (name == "--versus") showcase.mode = PlayModelType::Versus;
        else return false;
        return true;
    }

    bool ReadSize(const char* value) {
        auto fits = [](int length) { return length >= 100 && length <= 8000; };
        // 720x1600 passes. 720x99 is refused because of its height, and main then prints the help
        // and returns 2.
        return std::sscanf(value, "%dx%d", &showcase.width, &showcase.height) == 2 && fits(showcase.width) &&
               fits(showcase.height);
    }
};

// A temporary data folder for showing screens, so that no career is touched.
struct TemporarySaves {
    // The folder has its value before this body runs, although it is declared further down.
    TemporarySaves() { engine::Application::SetDataDirectory(folder); }
    ~TemporarySaves() {
        // Takes the error instead of an exception, which must not leave a destructor. A folder
        // that cannot be removed stays behind.
        std::error_code ignored;
        std::filesystem::remove_all(folder, ignored);
    }
    // The process id keeps programs that run at the same time in separate folders.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("kickvale-show-" + std::to_string(getpid()));
};

// The game remembers the service even when nothing answers there now. Nothing is sent before the player has agreed to it.
void Join(const std::string& service) {
    // The exception ends in main, so a refused address stops the start with exit code 1 before
    // Play opens the window.
    if (!Tavo::ServiceChoice::JoinService(service == "own" ? "" : service))
        throw std::runtime_error(service + " is no address of a service.");
    std::string answer, address = Tavo::ServiceChoice::JoinedService();
    if (address.empty() || SDKRequestPrivacy::MustAsk()) return;
    // Only the success of the request counts; the text of the answer is not used. A failure prints
    // a hint and the start goes on.
    if (Tavo::HttpService::Get(address + "/versus/GetSysTime/", answer, SecondsToAnswer)) return;
    std::fprintf(stderr,
                 "Nobody answers at %s. The versus mode waits until somebody does.\n"
                 "To play with your own clubs meanwhile, press \"Versus on this computer\" on the first page.\n",
                 address.c_str());
}

void Play(const Arguments& arguments) {
    engine::Display& display = engine::Display::Instance();
    if (arguments.showcase.width > 0) display.Open(arguments.showcase.width, arguments.showcase.height);
    else display.Open();
    display.OnClose(CloseGame);
    if (arguments.onlyStarts) display.OnFirstPicture([] { engine::Application::Quit(); });
    // The callback uses the splash object itself, which therefore has to outlive the run of the
    // display below. It opens the panels before it hides the splash, so that something is shown
    // throughout.
    SplashScreen splash([&splash] {
        UIController::Instance().OpenPanel(ScreenIds::LoadingUI);
        if (AppOpenAdManager::Instance().IsSupportOpenAdv) UIController::Instance().OpenPanel(ScreenIds::AppOpenAdUI);
        splash.SetActive(false);
    });
    display.Run();
    // Skipped when the window was closed before loading had completed.
    if (GameManager::Instance().isLoadCompleted) SaveCopies::Instance()->SendLast();
}

// Says in a window that the game is running already, because a game that the desktop has started has no terminal. Speaks
// the language that the player has chosen in the game.
void ShowThatItRuns(const RunningProperties& properties) {
    // Read while the player's data directory is still set, and written again below once the
    // temporary one has replaced it.
    const int64_t language = engine::Settings::GetInt(Tavo::Globalizer::LanguageSetting);
    TemporarySaves temporarySaves;
    engine::Settings::SetInt(Tavo::Globalizer::LanguageSetting, language);
    engine::Application::QuitOnSignals();
    engine::Display display;
    Tavo::Services services; // screens are services too, so they end before the display
    GameTables::LoadStart();
    LayoutTexts::Use();
    engine::ScreenFrame screens;
    display.Open();
    screens.ShowScreen(RunningNotice::ScreenId, properties);
    display.Run();
}

bool Run(const Arguments& arguments) {
    // Declared before the display and the services, so it is destroyed after them and the folder
    // is removed only when they have ended.
    std::optional<TemporarySaves> temporarySaves;
    if (!arguments.Plays()) temporarySaves.emplace();
    else if (!engine::Application::ClaimDataDirectory()) {
        const bool changesService = !arguments.service.empty();
        std::fputs("Kickvale is running already.\n", stderr);
        if (changesService) std::fputs(ServiceStays, stderr);
        // With --start the text on stderr has to do, because the notice would keep the program
        // running until its window is closed.
        if (!arguments.onlyStarts) ShowThatItRuns({changesService});
        return false;
    }
    engine::Application::QuitOnSignals();
    engine::Display display;
    Tavo::Services services;
    // Stands before StartPlatform and GameManager, so that both begin with the chosen service
    // already set.
    if (!arguments.service.empty()) Join(arguments.service);
    GameTables::LoadStart();
    LayoutTexts::Use();
    AudioManager::Instance();
    // The result reaches main, where false becomes exit code 1.
    if (arguments.showsMany) return arguments.showcase.DrawAll();
    if (!arguments.Plays()) {
        arguments.showcase.Show();
        return true;
    }
    DesktopServices desktop;
    UIController::Instance(); // first, so that no event for the screens gets lost
    StartPlatform();
    GameManager::Instance();
    Play(arguments);
    return true;
}

} // namespace

int main(int count, char** values) {
    Arguments arguments;
    // A failed fputs returns a negative number, so the exit code is 0 when the help was written
    // and 1 when not. Next to other arguments --help is unknown and ends in the loop below with
    // code 2.
    if (count == 2 && std::string_view(values[1]) == "--help") return std::fputs(Help, stdout) < 0;
    // Each pass takes one name with its value, if it has one: "--show HelpTipsUI --coach" is read
    // as two words and then one. Without arguments the loop does not run, and the game plays.
    for (std::span<char*> rest(values + 1, values + count); !rest.empty();) {
        int read = arguments.Read(rest);
        if (read == 0) {
            std::fputs(Help, stderr);
            return 2;
        }
        rest = rest.subspan(size_t(read));
    }
    // Listing names returns before Run, so it neither claims the data directory nor creates a
    // display.
    if (arguments.showsMany && arguments.showcase.picture.empty()) {
        arguments.showcase.ListScreens();
        return 0;
    }
    // Has to be set before Run creates the display. The final 0 keeps a platform that the user has
    // already chosen in the environment.
    if (!arguments.showcase.picture.empty()) setenv("QT_QPA_PLATFORM", "offscreen", 0);
    mallopt(M_ARENA_MAX, 2); // with more of them, each thread would keep the memory that it has freed
    try {
        return Run(arguments) ? 0 : 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
