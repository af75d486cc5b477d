/*
 * Collects changes to the save files and writes them on a thread of its own. Write and Remove fill
 * _frame, CloseFrame moves it to _waiting, and Work takes that as _writing and commits it. Reads
 * look through these three from new to old before they turn to the disk, so they see a change at
 * once. Results come back through Report, on the side of the caller. _frame is changed without the
 * lock, so everything that uses it belongs on one thread; the other batches are changed under
 * _lock once the thread runs.
 */
#include "persistence/SaveFolder.h"

#include "data/common/ScreenProperties.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/EventManager.h"
#include "framework/Record.h"

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

constexpr size_t DigestSize = 16;

void CheckSize(const std::string& file, const std::string& content) {
    if (content.size() > SaveFolder::LargestFile) throw Tavo::RecordError(file + " is too large for a save");
}

// A batch on its way to the disk. If the program ends meanwhile, the next run writes these files again. A digest stands
// in front, because one wrong letter in a path could remove another career.
struct Journal {
    // A path without content stands for a removal.
    Tavo::OrderedMap<std::string, std::optional<std::string>> files;

    void Describe(auto& record) { record(0, files); }
};

// False when a path leads out of the save folder: a journal may have come with somebody else's data folder.
bool IsInside(const fs::path& path) {
    // The path is normalized first: "a/../b" becomes "b" and passes, "a/../../b" becomes "../b"
    // and does not.
    return !path.is_absolute() && !path.lexically_normal().native().starts_with("..");
}

} // namespace

SaveFolder::SaveFolder()
    : _root(engine::Application::DataDirectory() / "GameSave"),
      _journal(engine::Application::DataDirectory() / "GameSave.journal") {
    // Must run before the thread starts, because it fills _waiting without the lock. The thread
    // then finds _due set and writes those files first.
    ReadJournal();
    _thread = std::thread([this] { Work(); });
}

SaveFolder::~SaveFolder() {
    Flush();
    {
        std::lock_guard guard(_lock);
        // Set under the lock, so that the thread cannot miss it between its check and its sleep.
        _stop = true;
    }
    _changed.notify_all();
    _thread.join();
}

// Every file ends like this, whatever its form: the first versions wrote text.
std::string SaveFolder::PathOf(const std::string& dir, const std::string& file) {
    return (dir.empty() ? file : dir + "/" + file) + ".json";
}

void SaveFolder::Write(const std::string& file, std::string content, std::string tag) {
    CheckSize(file, content); // a larger file could not be read again
    // A second write of the same file in one frame replaces the first, so only the last content
    // reaches the disk.
    _frame[file] = {std::move(content), std::move(tag)};
}

void SaveFolder::Remove(const std::string& path) {
    Batch removal{{path, {}}};
    // Drops the frame's changes to this path and below it: after a write of "5/Round_1.json",
    // removing "5" leaves only the removal.
    Merge(removal, _frame);
    _frame = std::move(removal);
}

std::optional<std::string> SaveFolder::Read(const std::string& file) const {
    // A pending removal has no content and gives none here, even while the file is still on the
    // disk.
    if (std::optional<Change> pending = FindPending(file)) return pending->content;
    // The limit is one byte above the largest size, so that CheckSize can tell a file that is too
    // large from one that just fits.
    std::optional<std::string> content = engine::ReadFileIfAny(_root / file, LargestFile + 1);
    if (content) CheckSize(file, *content);
    return content;
}

bool SaveFolder::Exists(const std::string& file) const {
    if (std::optional<Change> pending = FindPending(file)) return pending->content.has_value();
    return fs::is_regular_file(_root / file);
}

std::set<std::string> SaveFolder::List(const std::string& dir) const {
    std::unique_lock lock(_lock);
    _changed.wait(lock, [this] { return _writing.empty(); }); // or a folder could be removed while it is listed
    std::set<std::string> files;
    auto isIn = [](std::string_view path, std::string_view folder) {
        // The slash keeps names with the same beginning apart: "Player/7.json" is in "Player",
        // "Player2/7.json" is not.
        return folder.empty() || (path.starts_with(folder) && path.substr(folder.size()).starts_with('/'));
    };
    if (fs::exists(_root / dir))
        for (const auto& entry : fs::recursive_directory_iterator(_root / dir))
            if (entry.is_regular_file()) files.insert(entry.path().lexically_relative(_root));
    // The older batch goes first, so that the frame's changes have the last word. Within a batch a
    // folder's removal must come before files written below it, or they would be erased from the
    // list.
    for (const Batch* batch : {&_waiting, &_frame})
        for (const auto& [path, change] : *batch) {
            if (!change.content)
                std::erase_if(files, [&](const auto& file) { return file == path || isIn(file, path); });
            else if (isIn(path, dir)) files.insert(path);
        }
    return files;
}

bool SaveFolder::Flush() {
    CloseFrame();
    std::unique_lock lock(_lock);
    // After a refusal changes may wait here although the frame was empty, and CloseFrame does not
    // start those.
    if (!_waiting.empty()) {
        _due = true;
        _changed.notify_all();
    }
    _changed.wait(lock, [this] { return !_due && _writing.empty(); });
    // Work puts a refused batch back into _waiting, so anything left here means failure.
    bool done = _waiting.empty();
    // Report takes the same lock. Clearing _isPutOff before it lets a new failure ask the player
    // again.
    lock.unlock();
    _isPutOff = false;
    Report();
    return done;
}

bool SaveFolder::IsFlushed() const {
    std::lock_guard guard(_lock);
    return _frame.empty() && _waiting.empty() && _writing.empty();
}

engine::Routine<bool> SaveFolder::IsOnDisk() {
    // An open frame gets the next number when it is closed: with _frames at 7 and changes in
    // _frame, the routine waits for 8.
    const int last = Instance()._frames + !Instance()._frame.empty();
    for (;; co_await engine::NextFrame())
        if (std::optional<bool> isStored = Instance().IsStored(last)) co_return *isStored;
}

std::optional<bool> SaveFolder::IsStored(int frame) const {
    std::lock_guard guard(_lock);
    // With _stored at 6 and _refused at 8, frame 6 is true, 7 and 8 are false and 9 is still open.
    // Success is checked first, because a later attempt can store what was refused.
    if (_stored >= frame) return true;
    return _refused >= frame ? std::optional(false) : std::nullopt;
}

void SaveFolder::CloseFrame() {
    Report();
    // Refused changes are therefore not tried again in every frame, but with the next change or
    // Flush.
    if (_frame.empty()) return;
    {
        std::lock_guard guard(_lock);
        Merge(_frame, _waiting);
        _waiting = std::exchange(_frame, {});
        ++_frames;
        _due = true;
    }
    _changed.notify_all();
}

void SaveFolder::Report() {
    std::vector<std::string> tags;
    std::string failure;
    {
        // The results are taken out under the lock and handled after it, because the player's
        // answer may call Flush, which locks again.
        std::lock_guard guard(_lock);
        tags.swap(_tags);
        failure.swap(_failure);
        // Once a later batch is stored, the next failure may ask again instead of only showing a
        // tip.
        _isPutOff &= _refused > _stored;
    }
    for (const std::string& tag : tags)
        if (engine::Settings::GetInt(tag) != 1) engine::Settings::SetInt(tag, 1);
    if (failure.empty()) return;
    engine::LogError("A save could not be written: {}", failure);
    if (_isPutOff) ErrorTips::Show(LangID::SaveFailed);
    else AskForRoom([] { Instance().Flush(); }, "disk");
}

void SaveFolder::AskForRoom(std::function<void()> saveAgain, std::string_view topic) {
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                                 SecondaryConfirmationProperties{.description = Lang::Get(LangID::MakeRoom),
                                                                 .confirmAction = std::move(saveAgain),
                                                                 .cancelAction = [] { Instance()._isPutOff = true; },
                                                                 .interrupts = true,
                                                                 .topic = topic,
                                                                 .goesFirst = true});
}

// What a batch does to a file: its own change, or the removal of a folder that it is in.
const SaveFolder::Change* SaveFolder::Find(const Batch& batch, std::string_view path) {
    for (;;) {
        // Looks up the path and then each folder above it: "5/LeagueBattle/1001.json",
        // "5/LeagueBattle", "5" and at last "", which stands for the whole save folder.
        if (auto found = batch.find(path); found != batch.end()) return &found->second;
        if (path.empty()) return nullptr;
        size_t end = path.rfind('/');
        path = end == path.npos ? "" : path.substr(0, end);
    }
}

// Adds the older changes that the newer ones do not replace.
void SaveFolder::Merge(Batch& newer, Batch& older) {
    // A newer removal of a folder also drops older changes to the files in it.
    std::erase_if(older, [&](const auto& change) { return Find(newer, change.first); });
    newer.merge(older);
}

std::optional<SaveFolder::Change> SaveFolder::FindPending(std::string_view path) const {
    std::lock_guard guard(_lock);
    // Newest first, and the result is a copy, because the thread may clear a batch as soon as the
    // lock is free.
    for (const Batch* batch : {&_frame, &_waiting, &_writing})
        if (const Change* change = Find(*batch, path)) return *change;
    return {};
}

void SaveFolder::Work() {
    std::unique_lock lock(_lock);
    for (;;) {
        _changed.wait(lock, [this] { return _due || _stop; });
        // A batch that is due is still written after _stop is set.
        if (!_due) return;
        _writing = std::exchange(_waiting, {});
        _due = false;
        // Noted while the lock is held: the batch covers all frames closed so far, but none that
        // are closed during the writing.
        int last = _frames;
        std::string failure;
        lock.unlock();
        try {
            Commit(_writing);
        } catch (const std::exception& error) {
            failure = error.what();
        }
        lock.lock();
        (failure.empty() ? _stored : _refused) = last;
        if (failure.empty()) {
            for (auto& [path, change] : _writing)
                if (!change.tag.empty()) _tags.push_back(std::move(change.tag));
        } else {
            // Changes queued meanwhile win over the refused ones. _due is not set here, so a full
            // disk is not tried in an endless loop.
            Merge(_waiting, _writing);
            _failure = std::move(failure);
        }
        _writing.clear();
        // Wakes Flush and List, which wait for _writing to be empty.
        _changed.notify_all();
    }
}

void SaveFolder::Commit(const Batch& batch) const {
    // One written file leaves no others behind if the program ends. A single removal still needs
    // the journal, because it may be a folder with many files.
    bool single = batch.size() == 1 && batch.begin()->second.content;
    if (!single) {
        Journal journal;
        for (const auto& [path, change] : batch) journal.files[path] = change.content;
        std::string record = Tavo::PackRecord(journal);
        engine::WriteFile(_journal, Tavo::CodecUtils::Md5(record) + record);
    }
    engine::FileChanges changes;
    // The order matters here too: a folder's removal that came later would take the new files with
    // it.
    for (const auto& [path, change] : batch) {
        if (change.content) changes.Write(_root / path, *change.content);
        else changes.Remove(path.empty() ? _root : _root / path);
    }
    // The batch must be on the disk before the journal goes, or an interruption could leave it
    // half done with nothing to repeat it from.
    changes.Flush();
    if (single) return;
    changes.Remove(_journal);
    changes.Flush();
}

// Takes up what the last run could not finish.
void SaveFolder::ReadJournal() {
    std::optional<std::string> stored = engine::ReadFileIfAny(_journal);
    if (!stored) return;
    try {
        // The minimum matters for a file shorter than a digest: substr would throw
        // std::out_of_range, which the handler below does not catch.
        std::string record = stored->substr(std::min(DigestSize, stored->size()));
        if (!stored->starts_with(Tavo::CodecUtils::Md5(record))) throw Tavo::RecordError("its digest is wrong");
        for (const auto& [path, content] : Tavo::UnpackRecord<Journal>(record).files) {
            if (!IsInside(path)) throw Tavo::RecordError("it leads out of the save folder");
            // The tag is empty, so the setting stays as it was; Load then still finds the packed
            // form after its attempts at text.
            _waiting[path] = {content, {}};
        }
        _due = !_waiting.empty();
    } catch (const Tavo::RecordError& error) {
        // Paths before the bad one are already queued, and a part of a batch must not be written.
        _waiting.clear();
        engine::LogError("An interrupted save cannot be finished: {}", error.what());
        engine::SetAside(_journal);
    }
}

} // namespace Kickvale
