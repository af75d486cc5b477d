/*
 * Reads settings.json over the default values, so that a fault costs as little as possible.
 * Settings::Describe hands each name and field to a Reader, which takes the member out of the
 * parsed file, checks the settings and restores the field after a fault. What is left in the file
 * afterwards is logged as unknown.
 */
#include "backend/Settings.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "framework/StringUtils.h"
#include "versus/clock/DayTable.h"

namespace backend {

using Kickvale::DayTable;

namespace {

// Throws when the service could not run with these settings.
void Check(const Settings& settings) {
    // The test for less than 1 comes first, as a remainder by 0 is undefined.
    for (int minutes : {settings.versus_beginner_minutes, settings.versus_minutes})
        if (minutes < 1 || DayTable::MinutesOfDay % minutes != 0)
            throw std::invalid_argument(fmt::format("a day cannot be divided by {} minutes", minutes));
    // The results of this call and the next are dropped; they matter only if they throw.
    if (!settings.versus_times.empty()) DayTable::At(settings.versus_times);
    Tavo::Utils::VersionToInt(settings.versus_oldest_game);
    if (settings.largest_store < 1) throw std::invalid_argument("a store needs a megabyte");
    if (settings.most_connections < 1) throw std::invalid_argument("nobody could connect");
    if (settings.most_clubs < 1) throw std::invalid_argument("nobody could play");
}

// Moves the known members out of the file, so that only unknown names are left. A value with a fault is left out.
struct Reader {
    Settings& settings;
    Json file;

    // Returns itself so that Describe can chain its calls.
    template <class Value>
    Reader& operator()(const char* name, Value& value) {
        auto member = file.find(name);
        if (member == file.end()) return *this;
        Value before = value;
        try {
            // The conversion alone would quietly turn 2.5 into 2.
            if (std::is_same_v<Value, int> && !member->is_number_integer())
                throw std::invalid_argument("a whole number was expected");
            if (std::is_same_v<Value, Json> && !member->is_object()) throw std::invalid_argument("it has no members");
            member->get_to(value);
            // The fields read before have passed already, so a failure here belongs to this value.
            Check(settings);
        } catch (const std::exception& error) {
            value = std::move(before);
            engine::LogError("\"{}\" in settings.json is left out: {}", name, error.what());
        }
        // Also after a fault, or Read would report the name a second time, as unknown.
        file.erase(member);
        return *this;
    }
};

} // namespace

Settings Settings::Read(const std::filesystem::path& folder) {
    std::filesystem::path path = folder / "settings.json";
    if (!std::filesystem::exists(path)) return {};
    Settings settings;
    try {
        Reader reader{settings, Json::parse(engine::ReadFile(path))};
        // Without this a list would pass in silence, as no name is found in it.
        if (!reader.file.is_object()) throw std::invalid_argument("it has no members");
        settings.Describe(reader);
        for (const auto& [name, value] : reader.file.items())
            engine::LogError("\"{}\" in settings.json is left out: nothing has that name", name);
    } catch (const std::exception& error) {
        engine::LogError("{} is left out: {}", path.string(), error.what());
    }
    return settings;
}

} // namespace backend
