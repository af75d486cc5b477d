#include "backend/Settings.h"

#include "engine/core/Files.h"
#include "engine/core/Log.h"

namespace backend {

Settings Settings::Read(const std::filesystem::path& folder) {
    std::filesystem::path file = folder / "settings.json";
    if (!std::filesystem::exists(file)) return {};
    try {
        Json json = Json::parse(engine::ReadFile(file));
        Settings settings;
        for (auto& [name, value] : json.items()) {
            if (name == "new_wallet") value.get_to(settings.new_wallet);
            else if (name == "every_day") value.get_to(settings.every_day);
            else if (name == "added_a_day") value.get_to(settings.added_a_day);
            else if (name == "environment") settings.environment.update(value);
            else throw std::invalid_argument(fmt::format("there is no setting \"{}\"", name));
        }
        return settings;
    } catch (const std::exception& error) {
        engine::LogError("{} is left out: {}", file.string(), error.what());
        return {};
    }
}

} // namespace backend
