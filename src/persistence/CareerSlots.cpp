/*
 * Keeps the lists of careers in the config, and a small summary of each footballer for the slots.
 * FindCareers brings the lists in line with the disk; the methods that create, delete or renumber
 * a career then keep lists, files and summaries together. Footballers and coaches have a counter
 * each, and coaches' ids begin above coachId. InitMiniRecords loads the summaries when they are
 * first needed, and has to run before they are changed. Coaches have none: their files lie in a
 * folder named by the id.
 */
#include "persistence/CareerSlots.h"

#include "data/constants/EventConfig.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/AccountCareers.h"
#include "persistence/CareerRecords.h"
#include "persistence/SaveFolder.h"
#include "persistence/records/PlayerRecord.h"

#include <charconv>
#include <filesystem>

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr const char *PlayerDir = CareerRecords::PlayerDir, *PlayerMiniRecordsFile = "MiniRecords";

// The ids of a mode begin above `base`. Other numbers are no careers, and would spoil the counter.
std::optional<int> ToId(std::string_view digits, int base) {
    // The whole text must be a number: with base 0, "3" is an id, but "3 (1)" is not. A number too
    // large for an int is refused as well.
    int id = 0;
    auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), id);
    bool isNumber = error == std::errc() && end == digits.data() + digits.size();
    return isNumber && id > base && id < base + SaveConst::id ? std::optional(id) : std::nullopt;
}

// "Player/Save3.json" and "Save3.json" are footballers; everything in "200000001" is a coach.
std::optional<int> PlayerOf(const std::filesystem::path& file) {
    std::string name = file.stem();
    bool isSave = file.parent_path().empty() || file.parent_path() == PlayerDir;
    return isSave && file.extension() == ".json" && name.starts_with("Save") ? ToId(name.substr(4), 0) : std::nullopt;
}
std::optional<int> CoachOf(const std::filesystem::path& file) {
    return ToId(file.begin()->native(), SaveConst::coachId);
}

// Adds careers on the disk that have no slot. Returns whether there were any.
bool AddMissingCareers(const std::set<std::string>& files, auto idOf, int base, std::vector<int>& careers,
                       int& lastIndex) {
    // A set, as all files in a coach's folder give the same id. New careers are thus added in
    // ascending order.
    std::set<int> onDisk;
    for (const std::string& file : files)
        if (std::optional<int> id = idOf(file)) onDisk.insert(*id);
    size_t known = careers.size();
    for (int id : onDisk) {
        if (std::ranges::find(careers, id) == careers.end()) careers.push_back(id);
        // Careers of other devices count too: 12003 above base 0 gives 3. The counter can only
        // rise here, so that new ids come after those on the disk.
        lastIndex = std::max(lastIndex, (id - base) % AccountCareers::IdsOfADevice);
    }
    return careers.size() > known;
}

// A damaged counter begins again; ids that are taken are skipped.
int NextId(int& lastIndex, int base, const std::vector<int>& careers) {
    // 998 still leads to 999; from 999 on the count begins again at 1. If FirstId were 4000, a
    // footballer after lastIndex 2 would get 4003, or 4004 if that is taken.
    if (lastIndex < 0 || lastIndex >= AccountCareers::IdsOfADevice - 1) lastIndex = 0;
    base += AccountCareers::FirstId();
    do ++lastIndex;
    while (std::ranges::find(careers, base + lastIndex) != careers.end());
    return base + lastIndex;
}

// Makes sure that the career played last exists, as the start screen leads to it.
void CheckLast(const std::vector<int>& careers, int& lastPlayed) {
    if (std::ranges::find(careers, lastPlayed) == careers.end()) lastPlayed = careers.empty() ? 0 : careers.back();
}

void MoveFolder(const std::string& from, const std::string& to) {
    SaveFolder& folder = SaveFolder::Instance();
    // The listed paths begin with `from`, so "200000001/A.json" keeps "/A.json" behind the new
    // name. Each file is entered for upload again, as its copy is named by the folder too. The old
    // folder must go last, after everything has been read.
    for (const std::string& file : folder.List(from)) {
        std::filesystem::path path = to + file.substr(from.size());
        folder.Write(path, folder.Read(file).value_or(""));
        RecordLogic::AddUploadFiles(path.parent_path(), path.stem());
    }
    RecordLogic::DeleteDir(from);
}

void Forget(std::vector<int>& careers, int recordId, int& lastPlayed) {
    std::erase(careers, recordId);
    lastPlayed = careers.empty() ? 0 : careers.front();
}

} // namespace

void CareerSlots::FindCareers(const std::set<std::string>& files, bool configWasLost) {
    SaveConfig& config = _config.EditConfig();
    bool found = AddMissingCareers(files, PlayerOf, 0, config.records, config.recordIndex);
    // With |= the coaches are looked for even when footballers were found; || would skip them.
    found |= AddMissingCareers(files, CoachOf, SaveConst::coachId, config.coachRecords, config.coachRecordIndex);
    if (found) _config.SaveConfig();
    CheckLast(config.records, config.lastPlayed);
    CheckLast(config.coachRecords, config.lastPlayedCoach);
    // InitMiniRecords does nothing while a list is loaded, so the list is dropped first. If none
    // was loaded, that is left for later.
    if (std::exchange(_miniRecords, std::nullopt)) InitMiniRecords(); // adds careers that came back from their copies
    if (!configWasLost) return;
    auto unlocked = [](const auto& careers) {
        // With the config lost, the careers found must still have their slots: if InitialSaveCount
        // were 3, five careers would give two unlocked slots, and two careers none.
        return std::max(0, static_cast<int>(careers.size()) - SaveConst::InitialSaveCount);
    };
    config.unlocked = unlocked(config.records);
    config.unlockedCoach = unlocked(config.coachRecords);
    config.IsPlayerSeasonFinished = !config.coachRecords.empty();
}

void CareerSlots::ForgetSlots() {
    RecordId = 0;
    _miniRecords.reset();
}

int CareerSlots::CreateNewChar() {
    SaveConfig& config = _config.EditConfig();
    RecordId = NextId(config.recordIndex, 0, config.records);
    config.records.push_back(RecordId);
    config.lastPlayed = RecordId;
    _config.SaveConfig();
    // Not the id itself, which is in RecordId: SaveConst::id is added for footballers, while
    // CreateNewCoach returns the plain id.
    return RecordId + SaveConst::id;
}

int CareerSlots::CreateNewCoach() {
    SaveConfig& config = _config.EditConfig();
    RecordId = NextId(config.coachRecordIndex, SaveConst::coachId, config.coachRecords);
    config.coachRecords.push_back(RecordId);
    config.lastPlayedCoach = RecordId;
    _config.SaveConfig();
    return RecordId;
}

void CareerSlots::DeleteRecord(int recordId) {
    // Must come first: the country is read from the summary before that is erased, and
    // _miniRecords is used below without a check. A career without a summary leaves the
    // achievements as they are.
    InitMiniRecords();
    if (const UserMiniSaveData* mini = GetPlayerMiniSaveData(recordId))
        _achievements.DeletePlayerByCountry(mini->Country);
    if (RecordId == recordId) RecordId = 0; // or its next save would create the file again
    SaveConfig& config = _config.EditConfig();
    Forget(config.records, recordId, config.lastPlayed);
    AccountCareers::Delete(recordId);
    _config.SaveConfig();
    _miniRecords->MiniSaveDataDict.erase(recordId);
    SaveMiniRecords();
    // A file of the first versions may still lie in the save folder itself. If it stayed,
    // FindCareers would add the career again.
    for (const char* dir : {"", PlayerDir}) RecordLogic::DeleteFile(dir, CareerRecords::FileOf(recordId));
    EventManager::Dispatch(EventConfig::DeleteRecord);
}

void CareerSlots::DeleteCoachRecord(int recordId) {
    if (RecordId == recordId) RecordId = 0;
    SaveConfig& config = _config.EditConfig();
    Forget(config.coachRecords, recordId, config.lastPlayedCoach);
    AccountCareers::Delete(recordId);
    _config.SaveConfig();
    RecordLogic::DeleteDir(std::to_string(recordId));
    EventManager::Dispatch(EventConfig::DeleteRecord);
}

// A footballer's career that cannot be read keeps its id.
void CareerSlots::GiveNewId(int recordId) {
    bool isCoach = recordId > SaveConst::coachId;
    SaveConfig& config = _config.EditConfig();
    std::vector<int>& careers = isCoach ? config.coachRecords : config.records;
    if (std::ranges::count(careers, recordId) == 0) return;
    std::optional<Record> footballer;
    if (!isCoach) footballer = CareerRecords::ReloadRecord(recordId);
    if (!isCoach && !footballer) return;
    // Chosen while the old id is still in the list, so that it cannot come out again.
    int id =
        isCoach ? NextId(config.coachRecordIndex, SaveConst::coachId, careers) : NextId(config.recordIndex, 0, careers);
    std::ranges::replace(careers, recordId, id);
    if (footballer) {
        // The new file is written before the old ones are deleted.
        RecordLogic::SaveData(PlayerDir, CareerRecords::FileOf(id), *footballer, true);
        for (const char* dir : {"", PlayerDir}) RecordLogic::DeleteFile(dir, CareerRecords::FileOf(recordId));
        InitMiniRecords();
        _miniRecords->MiniSaveDataDict.erase(recordId); // another career may get this id
        SaveMiniRecord(id, footballer->UserMini);
    } else {
        MoveFolder(std::to_string(recordId), std::to_string(id));
    }
    // If this career is open, its next save has to go to the new id.
    for (int* known : {&RecordId, &config.lastPlayed, &config.lastPlayedCoach})
        if (*known == recordId) *known = id;
    _config.SaveConfig();
    EventManager::Dispatch(EventConfig::DeleteRecord); // an open list of slots shows the new id
}

// Reads the careers that are missing in the list: all of them when the list is lost.
void CareerSlots::InitMiniRecords() {
    if (_miniRecords) return;
    try {
        _miniRecords = RecordLogic::GetData<MiniRecords>(PlayerDir, PlayerMiniRecordsFile);
    } catch (const Tavo::RecordError& error) {
        engine::LogError("The slot list is damaged and is made anew: {}", error.what());
    }
    bool complete = _miniRecords.has_value();
    if (!complete) _miniRecords.emplace();
    for (int id : GetRecords()) {
        if (HasMiniRecords(id)) continue;
        // A career that cannot be read gets no entry and does not stop the others. It is tried
        // again when the list is next loaded.
        if (auto record = CareerRecords::ReloadRecord(id)) {
            _miniRecords->MiniSaveDataDict[id] = record->UserMini;
            complete = false;
        }
    }
    if (!complete) SaveMiniRecords();
}

void CareerSlots::SaveMiniRecord(int recordId, const UserMiniSaveData& mini) {
    // Loads the list first, or saving would replace the file with this one entry.
    InitMiniRecords();
    _miniRecords->MiniSaveDataDict[recordId] = mini;
    SaveMiniRecords();
}

void CareerSlots::SaveMiniRecords() { RecordLogic::SaveData(PlayerDir, PlayerMiniRecordsFile, *_miniRecords, true); }

bool CareerSlots::IsMiniRecordsFileExist() const { return RecordLogic::IsFileExists(PlayerDir, PlayerMiniRecordsFile); }

// Null before InitMiniRecords has run, and for a career without an entry.
const UserMiniSaveData* CareerSlots::GetPlayerMiniSaveData(int recordId) const {
    return _miniRecords ? Tavo::Find(_miniRecords->MiniSaveDataDict, recordId) : nullptr;
}

} // namespace Kickvale
