#include "backend/Settings.h"

#include "engine/core/Files.h"
#include "engine/core/Log.h"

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

} // namespace

Settings Settings::Read(const std::filesystem::path& folder) {
    std::filesystem::path path = folder / "settings.json";
    if (!std::filesystem::exists(path)) return {};
    try {
        Settings settings;
        Reader reader{Json::parse(engine::ReadFile(path))};
        settings.Describe(reader);
        if (reader.file.empty()) return settings;
        throw std::invalid_argument(fmt::format("nothing is called \"{}\"", reader.file.items().begin().key()));
    } catch (const std::exception& error) {
        engine::LogError("{} is left out: {}", path.string(), error.what());
        return {};
    }
}

} // namespace backend
