#include "persistence/SaveFolder.h"

#include "data/common/Tips.h"
#include "engine/core/Application.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "framework/Record.h"

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

constexpr uintmax_t LargestFile = 64 << 20;

// A batch on its way to the disk: its files are repeated from here if they were interrupted.
struct Journal {
    Tavo::OrderedMap<std::string, std::optional<std::string>> files;

    void Describe(auto& record) { record(0, files); }
};

} // namespace

SaveFolder::SaveFolder()
    : _root(engine::Application::DataDirectory() / "GameSave"),
      _journal(engine::Application::DataDirectory() / "GameSave.journal") {
    ReadJournal();
    _thread = std::thread([this] { Work(); });
}

SaveFolder::~SaveFolder() {
    Flush();
    {
        std::lock_guard guard(_lock);
        _stop = true;
    }
    _changed.notify_all();
    _thread.join();
}

// The ending tells nothing: the first versions wrote text.
std::string SaveFolder::PathOf(const std::string& dir, const std::string& file) {
    return (dir.empty() ? file : dir + "/" + file) + ".json";
}

// --- What the main thread does -----------------------------------------------------------------------------

void SaveFolder::Write(const std::string& file, std::string content, std::string tag) {
    _frame[file] = {std::move(content), std::move(tag)};
}

void SaveFolder::Remove(const std::string& path) {
    Batch removal{{path, {}}};
    Merge(removal, _frame);
    _frame = std::move(removal);
}

std::optional<std::string> SaveFolder::Read(const std::string& file) const {
    if (std::optional<Change> pending = FindPending(file)) return pending->content;
    fs::path path = _root / file;
    std::error_code missing;
    if (!fs::is_regular_file(path, missing)) return {};
    if (fs::file_size(path) > LargestFile)
        throw std::system_error(std::make_error_code(std::errc::file_too_large), path.string());
    return engine::ReadFile(path);
}

bool SaveFolder::Exists(const std::string& file) const {
    if (std::optional<Change> pending = FindPending(file)) return pending->content.has_value();
    std::error_code missing;
    return fs::is_regular_file(_root / file, missing);
}

bool SaveFolder::Flush() {
    CloseFrame();
    std::unique_lock lock(_lock);
    if (!_waiting.empty()) {
        _due = true;
        _changed.notify_all();
    }
    _changed.wait(lock, [this] { return !_due && _writing.empty(); });
    bool done = _waiting.empty();
    lock.unlock();
    Report();
    return done;
}

bool SaveFolder::IsFlushed() const {
    std::lock_guard guard(_lock);
    return _frame.empty() && _waiting.empty() && _writing.empty();
}

void SaveFolder::CloseFrame() {
    Report();
    if (_frame.empty()) return;
    {
        std::lock_guard guard(_lock);
        Merge(_frame, _waiting);
        _waiting = std::exchange(_frame, {});
        _due = true;
    }
    _changed.notify_all();
}

void SaveFolder::Report() {
    std::vector<std::string> tags;
    std::string failure;
    {
        std::lock_guard guard(_lock);
        tags.swap(_tags);
        failure.swap(_failure);
    }
    for (const std::string& tag : tags)
        if (engine::Settings::GetInt(tag) != 1) engine::Settings::SetInt(tag, 1);
    if (failure.empty()) return;
    engine::LogError("A save could not be written: {}", failure);
    ErrorTips::Show(LangID::SaveFailed);
}

// --- Changes that the disk does not have yet ---------------------------------------------------------------

// What a batch does to a file: its own change, or the removal of a folder that it is in.
const SaveFolder::Change* SaveFolder::Find(const Batch& batch, std::string_view path) {
    for (;;) {
        if (auto found = batch.find(path); found != batch.end()) return &found->second;
        if (path.empty()) return nullptr;
        size_t end = path.rfind('/');
        path = end == path.npos ? "" : path.substr(0, end);
    }
}

// Adds the older changes that the newer ones leave standing.
void SaveFolder::Merge(Batch& newer, Batch& older) {
    std::erase_if(older, [&](const auto& change) { return Find(newer, change.first); });
    newer.merge(older);
}

std::optional<SaveFolder::Change> SaveFolder::FindPending(std::string_view path) const {
    std::lock_guard guard(_lock);
    for (const Batch* batch : {&_frame, &_waiting, &_writing})
        if (const Change* change = Find(*batch, path)) return *change;
    return {};
}

// --- What the thread does ----------------------------------------------------------------------------------

void SaveFolder::Work() {
    std::unique_lock lock(_lock);
    for (;;) {
        _changed.wait(lock, [this] { return _due || _stop; });
        if (!_due) return;
        _writing = std::exchange(_waiting, {});
        _due = false;
        std::string failure;
        lock.unlock();
        try {
            Commit(_writing);
        } catch (const std::exception& error) {
            failure = error.what();
        }
        lock.lock();
        if (failure.empty()) {
            for (auto& [path, change] : _writing)
                if (!change.tag.empty()) _tags.push_back(std::move(change.tag));
        } else {
            Merge(_waiting, _writing);
            if (!_failing) _failure = failure;
        }
        _failing = !failure.empty();
        _writing.clear();
        _changed.notify_all();
    }
}

void SaveFolder::Commit(const Batch& batch) const {
    bool single = batch.size() == 1 && batch.begin()->second.content;
    if (!single) {
        Journal journal;
        for (const auto& [path, change] : batch) journal.files[path] = change.content;
        engine::WriteFile(_journal, Tavo::PackRecord(journal));
    }
    for (const auto& [path, change] : batch) {
        if (change.content) engine::WriteFile(_root / path, *change.content);
        else fs::remove_all(_root / path);
    }
    if (!single) engine::WriteFile(_journal, {});
}

// Takes up what the last run could not finish.
void SaveFolder::ReadJournal() {
    std::error_code missing;
    if (fs::file_size(_journal, missing) == 0 || missing) return;
    try {
        Journal journal = Tavo::UnpackRecord<Journal>(engine::ReadFile(_journal));
        for (const auto& [path, content] : journal.files) _waiting[path] = {content, {}};
        _due = !_waiting.empty();
    } catch (const std::exception& error) {
        engine::LogError("An interrupted save cannot be finished: {}", error.what());
        fs::rename(_journal, _journal.native() + ".damaged", missing);
    }
}

} // namespace Kickvale
