#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The program's name and version, its data folder, and how it ends.
struct Application {
    static constexpr std::string_view ProductName = "Kickvale";
    static constexpr std::string_view Identifier = "game.kickvale.desktop";
    static const std::string_view Version;

    // The folder for all files that the game writes: KICKVALE_DATA, or else the desktop's usual folder for data.
    static std::filesystem::path DataDirectory();
    static void SetDataDirectory(std::filesystem::path directory);

    // Reserves the data directory, because two running games would overwrite each other's careers. Returns false when
    // another game has it; that game then shows its window. From then on the program, and those that it starts, create
    // files for their owner only, as the directory holds the keys to the player's clubs.
    static bool ClaimDataDirectory();
    static bool WasStartedAgain(); // whether somebody has started a second game since the last call

    // The running program ends after the current frame.
    static void Quit();
    static bool IsQuitting();
    static void TakeQuitBack(); // for tests, which go on in the same program

    // Ctrl+C, a closed terminal and the end of the desktop's session also end the program after the current frame. A
    // second signal ends it at once.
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
