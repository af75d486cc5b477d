/*
 * Holds the settings in memory as a JSON object and mirrors them to settings.json in the data
 * directory. Setters change the object and mark it dirty; a hook in the late updates' phase then
 * starts a write on another thread, one at a time, and collects its outcome in a later frame.
 * Access goes through Current, which replaces the store when the directory has changed.
 */
#include "engine/Settings.h"

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Frame.h"
#include "engine/Log.h"

#include <chrono>
#include <future>

#include <nlohmann/json.hpp>

namespace engine {

namespace {

constexpr double SecondsBetweenWrites = 0.5, SecondsAfterFailure = 30;

class Store {
public:
    explicit Store(std::filesystem::path path) : _path(std::move(path)) {
        Guarded("Reading the settings", [this] {
            Load();
            // Reached only if Load did not throw. Otherwise Change never marks the store dirty,
            // and the file is not overwritten. A missing file is no error and may be written.
            _mayWrite = true;
        });
    }
    ~Store() { Save(); }

    const std::filesystem::path& Path() const { return _path; }
    const nlohmann::json& Values() const { return _values; }

    nlohmann::json& Change() {
        _dirty = _mayWrite;
        return _values;
    }

    // Waits for the write under way first: if that failed, the store is dirty again and is written
    // once more here. The second wait makes sure that the new write has finished or its error is
    // logged.
    void Save() {
        EndWrite();
        if (_dirty) BeginWrite();
        EndWrite();
    }

    // A disk may take longer than a frame, so the frame does not wait for it.
    void SaveSoon() {
        // Waiting zero seconds only asks whether the write has finished.
        if (_write.valid() && _write.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return;
        EndWrite();
        if (_dirty && Clock::RealTime() - _lastWrite >= SecondsBetweenWrites) BeginWrite();
    }

private:
    void BeginWrite() {
        _lastWrite = Clock::RealTime();
        // The task gets its own copies of path and text, so the values may change while it writes.
        _write = std::async(std::launch::async, [path = _path, text = Text()] { WriteFile(path, text); });
        // Cleared at the start, not at the end, so that a change made during the write marks the
        // store again.
        _dirty = false;
    }

    void EndWrite() {
        if (!_write.valid()) return;
        try {
            _write.get();
        } catch (const std::exception& error) {
            _dirty = true;
            // Puts the last write into the future to delay the next try: after a failure at 100 it
            // is 130, and the frame's next write comes at 130.5 at the earliest.
            _lastWrite = Clock::RealTime() + SecondsAfterFailure;
            LogError("The settings could not be written: {}", error.what());
        }
    }

    // Replaces invalid UTF-8, on which dump would otherwise throw.
    std::string Text() const { return _values.dump(1, '\t', false, nlohmann::json::error_handler_t::replace); }

    void Load() {
        std::optional<std::string> text = ReadFileIfAny(_path);
        if (!text) return;
        try {
            // Errors of the parser and of Keep end in the same catch, so valid JSON that is no
            // object counts as damaged too.
            return Keep(nlohmann::json::parse(*text));
        } catch (const std::exception& error) {
            LogError("The settings are damaged: {}", error.what());
        }
        // If setting the file aside throws, the error reaches the constructor, and the store stays
        // unable to write over the file.
        LogWarning("Damaged settings are kept as {}", SetAside(_path).filename().string());
    }

    // Keeps numbers and texts only. The game writes nothing else, and a list nested too deeply would crash it.
    void Keep(const nlohmann::json& stored) {
        if (!stored.is_object()) throw std::invalid_argument("they are no object");
        // A fraction such as 2.5 is no integer and is dropped, as are true and null.
        for (const auto& [key, value] : stored.items())
            if (value.is_number_integer() || value.is_string()) _values[key] = value;
    }

    std::filesystem::path _path;
    nlohmann::json _values = nlohmann::json::object();
    bool _dirty = false, _mayWrite = false;
    // Lets the first write start at once even when the clock stands at 0: 0 - (-0.5) is 0.5.
    double _lastWrite = -SecondsBetweenWrites;
    std::future<void> _write;
    FrameHook _hook{Phase::LateUpdates, [this] { SaveSoon(); }};
};

// The store follows the data directory when that is changed.
Store& Current() {
    std::filesystem::path path = Application::DataDirectory() / "settings.json";
    static std::unique_ptr<Store> store;
    if (!store || store->Path() != path) {
        // The old store goes first, because its destructor still saves its changes to the old
        // path.
        store.reset();
        store = std::make_unique<Store>(path);
    }
    return *store;
}

// A value of another kind counts as absent, so GetInt on a stored text returns `absent`.
template <class Value>
Value Read(std::string_view key, Value absent, bool (nlohmann::json::*isKind)() const noexcept) {
    const nlohmann::json& values = Current().Values();
    auto found = values.find(key);
    return found != values.end() && ((*found).*isKind)() ? found->get<Value>() : absent;
}

} // namespace

bool Settings::Has(std::string_view key) { return Current().Values().contains(key); }

int64_t Settings::GetInt(std::string_view key, int64_t absent) {
    return Read<int64_t>(key, absent, &nlohmann::json::is_number_integer);
}

std::string Settings::GetText(std::string_view key, std::string_view absent) {
    return Read<std::string>(key, std::string(absent), &nlohmann::json::is_string);
}

void Settings::SetInt(std::string_view key, int64_t value) { Current().Change()[std::string(key)] = value; }

void Settings::SetText(std::string_view key, std::string_view value) { Current().Change()[std::string(key)] = value; }

void Settings::Delete(std::string_view key) { Current().Change().erase(std::string(key)); }

void Settings::Save() { Current().Save(); }

} // namespace engine
