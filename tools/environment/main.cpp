#include "engine/Files.h"
#include "framework/Environment.h"

#include <exception>

#include <fmt/format.h>
#include <nlohmann/json.hpp>

// Packs the settings that are shipped with the game: kickvale-environment SETTINGS.json OUTPUT
int main(int count, char** arguments) {
    try {
        if (count != 3) throw std::invalid_argument("name the settings and the file to write");
        // Stops the build if the game could not read the settings.
        std::string settings = engine::ReadFile(arguments[1]);
        Tavo::Environment::AddMembers(nlohmann::ordered_json::parse(settings));
        engine::WriteFile(arguments[2], Tavo::Environment::Pack(settings));
        return 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "kickvale-environment: {}\n", error.what());
        return 1;
    }
}
