/*
 * Fetches careers from the service and puts them into the save folder. Fetch asks PathsOf which
 * files a career has, downloads them one after another, and gives up as soon as one is missing or
 * the service does not answer. FetchAll joins the careers of other devices into one map, which
 * Restore can write to the disk.
 */
#include "persistence/CareerCopies.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "framework/CSVService.h"
#include "persistence/AccountCareers.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveConst.h"
#include "persistence/SaveFolder.h"
#include "persistence/records/PlayerRecord.h"

#include <set>

namespace Kickvale {

namespace fs = std::filesystem;

using engine::Routine;
using Files = CareerCopies::Files;

namespace {

bool IsCoach(int recordId) { return recordId > SaveConst::coachId; }

// Leaves out paths beyond the career's own folder, as the list comes from outside.
std::vector<std::string> PathsIn(const std::string& dir, const std::string& list) {
    std::vector<std::string> paths;
    for (std::string_view path : Tavo::CSVService::SplitLines(list))
        if (path.starts_with(dir + "/") && path.ends_with(".json") && path.find("..") == path.npos)
            paths.emplace_back(path);
    return paths;
}

template <class T>
bool IsWhole(const std::string& bytes) {
    // Stays false when unpacking throws, as the line that sets it is then skipped.
    bool isWhole = false;
    engine::Guarded("Reading a copy", [&] {
        Tavo::UnpackRecord<T>(bytes);
        isWhole = true;
    });
    return isWhole;
}

// Empty when there is no such copy, none when the service does not answer.
Routine<std::optional<std::string>> Download(fs::path path) {
    auto copy = co_await RecordLogic::GetDataFromServerAsync(path.parent_path(), path.stem());
    co_return copy.ok ? std::optional(copy.bytes.value_or("")) : std::nullopt;
}

// A footballer is one file, whose path follows from his id. A coach's paths are only in his list,
// so that is downloaded first. A missing list gives no paths, and Fetch then returns an empty
// result.
Routine<std::optional<std::vector<std::string>>> PathsOf(int recordId) {
    std::string dir = std::to_string(recordId);
    if (!IsCoach(recordId)) co_return std::vector{SaveFolder::PathOf("Player", "Save" + dir)};
    std::optional<std::string> list = co_await Download(SaveFolder::PathOf(dir, CareerCopies::ListName));
    co_return list ? std::optional(PathsIn(dir, *list)) : std::nullopt;
}

bool IsSameAsSaved(const Files& files) {
    // A file that is missing or cannot be read here counts as different, so its copy is offered.
    return std::ranges::all_of(files, [](const auto& file) {
        std::optional<std::string> own;
        engine::Guarded("Reading a save", [&] { own = SaveFolder::Instance().Read(file.first); });
        return own == file.second;
    });
}

} // namespace

std::string CareerCopies::ListOf(const std::string& dir) {
    std::string list;
    for (const std::string& file : SaveFolder::Instance().List(dir)) list += file + "\n";
    return list;
}

Routine<std::optional<Files>> CareerCopies::Fetch(int recordId) {
    Files files;
    std::optional<std::vector<std::string>> paths = co_await PathsOf(recordId);
    if (!paths) co_return std::nullopt;
    for (const std::string& path : *paths) {
        std::optional<std::string> bytes = co_await Download(path);
        if (!bytes) co_return std::nullopt;
        // One missing file spoils the whole career. A footballer's file is also unpacked as a
        // test, while a coach's files only have to contain something.
        if (bytes->empty() || (!IsCoach(recordId) && !IsWhole<Record>(*bytes))) co_return Files();
        files[path] = std::move(*bytes);
    }
    co_return IsSameAsSaved(files) ? Files() : files;
}

Routine<Files> CareerCopies::FetchAll(std::vector<int>* lost) {
    Files all;
    for (int id : AccountCareers::IdsOnOtherDevices()) {
        std::optional<Files> career = co_await Fetch(id);
        // Without an answer a career is neither in the result nor in `lost`, as it may still have
        // a copy.
        if (career && career->empty() && lost) lost->push_back(id);
        if (career) all.merge(*career);
    }
    co_return all;
}

// A coach's files belong together, so his whole folder is set aside.
bool CareerCopies::Restore(const Files& files) {
    SaveFolder& folder = SaveFolder::Instance();
    if (!folder.Flush()) return false;
    std::set<fs::path> replaced;
    for (const auto& [name, bytes] : files) {
        fs::path path = name, first = *path.begin();
        // "Player/Save3.json" is replaced alone, as other footballers share its folder. A path in
        // "200000001" stands for that folder, which the set holds once for all its files.
        if (path.has_parent_path()) replaced.insert(first == "Player" ? path : first);
    }
    bool isDone = false;
    engine::Guarded("Bringing a career back", [&] {
        // All old files go before the first new one is written, or a coach's new files would be
        // set aside with his folder.
        for (const fs::path& path : replaced)
            if (fs::exists(folder.Root() / path)) engine::SetAside(folder.Root() / path);
        for (const auto& [name, bytes] : files) folder.Write(name, bytes);
        isDone = true;
    });
    return isDone;
}

} // namespace Kickvale
