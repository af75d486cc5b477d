#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// What the program knows of itself and of its place on the disk.
struct Application {
    static constexpr std::string_view ProductName = "Kickvale";
    static constexpr std::string_view Identifier = "game.kickvale.desktop";
    static constexpr std::string_view Version = KICKVALE_VERSION;

    // Everything that the game writes: KICKVALE_DATA, else the desktop's own place for it.
    static std::filesystem::path DataDirectory();
    static void SetDataDirectory(std::filesystem::path directory);

    // One running game to a data directory, or two would overwrite each other's careers: false when there is another. That
    // one hears of it, and shows itself.
    static bool ClaimDataDirectory();
    static bool WasStartedAgain(); // since the last question

    // The running program ends after the current frame.
    static void Quit();
    static bool IsQuitting();

    // Ctrl+C, a closed terminal and the end of the desktop's session end it too, as its own button does, and not in the
    // middle of something. Whoever asks twice means at once.
    static void QuitOnSignals();
};

// What is shipped with the game, found by its path without an ending ("config/cfg_lang").
class Resources {
public:
    static std::optional<std::string> Load(std::string_view path);
    static std::optional<std::filesystem::path> Find(std::string_view path, std::string_view ending = "");

    // KICKVALE_ASSETS, else the folder "assets" beside the program's own.
    static std::filesystem::path Directory();
    static void SetDirectory(std::filesystem::path directory);
};

} // namespace engine
