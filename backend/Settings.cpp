#include "backend/Settings.h"

#include "backend/versus/DayTable.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "framework/StringUtils.h"

namespace backend {

namespace {

// Takes what it knows out of the file; what is left is a mistake.
struct Reader {
    Json file;

    template <class Value>
    Reader& operator()(const char* name, Value& value) {
        if (auto member = file.find(name); member != file.end()) {
            if constexpr (std::is_same_v<Value, Json>)
                if (!member->is_object()) throw std::invalid_argument(fmt::format("\"{}\" has no members", name));
            member->get_to(value);
            file.erase(member);
        }
        return *this;
    }
};

void Check(const Settings& settings) {
    for (int minutes : {settings.versus_beginner_minutes, settings.versus_minutes})
        if (minutes < 1 || DayTable::MinutesOfDay % minutes != 0)
            throw std::invalid_argument(fmt::format("a day cannot be divided by {} minutes", minutes));
    if (!settings.versus_times.empty()) DayTable::At(settings.versus_times);
    Tavo::Utils::VersionToInt(settings.versus_oldest_game);
    if (settings.largest_store < 1) throw std::invalid_argument("a store needs a megabyte");
    if (settings.most_connections < 1) throw std::invalid_argument("nobody could connect");
}

} // namespace

Settings Settings::Read(const std::filesystem::path& folder) {
    std::filesystem::path path = folder / "settings.json";
    if (!std::filesystem::exists(path)) return {};
    try {
        Settings settings;
        Reader reader{Json::parse(engine::ReadFile(path))};
        settings.Describe(reader);
        if (!reader.file.empty())
            throw std::invalid_argument(fmt::format("nothing is called \"{}\"", reader.file.items().begin().key()));
        Check(settings);
        return settings;
    } catch (const std::exception& error) {
        engine::LogError("{} is left out: {}", path.string(), error.what());
        return {};
    }
}

} // namespace backend
