#include "persistence/AccountCareers.h"

#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/Platform.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveBase.h"
#include "persistence/SaveFolder.h"
#include "persistence/UnsentFiles.h"
#include "persistence/records/PlayerRecord.h"

#include <cstring>

namespace Kickvale {

namespace {

constexpr const char *File = "Careers", *Config = "SaveConfig", *Achievements = "Achievement";

struct Careers {
    std::string seat; // of the device that `firstId` belongs to
    int firstId = 0;
    std::vector<int> here, elsewhere, deleted;
    Tavo::OrderedMap<int, int> owners; // by career: the first id of the device that copies it
    std::vector<int> restored;         // here, from copies of other devices, which do not know it yet
    bool operator==(const Careers&) const = default;
    void Describe(auto& record) {
        record(0, seat)(1, firstId)(2, here)(3, elsewhere)(4, deleted)(5, owners)(6, restored);
    }
};

bool Has(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }

void Add(std::vector<int>& ids, int id) {
    if (!Has(ids, id)) ids.push_back(id);
}

bool IsHere(int id) {
    const RecordManager& records = RecordManager::Instance();
    return Has(records.GetRecords(), id) || Has(records.GetCoachRecords(), id);
}

int DrawFirstId() {
    constexpr uint32_t Devices = SaveConst::id / AccountCareers::IdsOfADevice;
    uint32_t chance = 0;
    std::memcpy(&chance, Tavo::CodecUtils::RandomBytes(sizeof chance).data(), sizeof chance);
    return static_cast<int>(1 + chance % (Devices - 1)) * AccountCareers::IdsOfADevice;
}

void Save(const Careers& careers) { RecordLogic::SaveData("", File, careers, true); }

// A device without saves, or with another device's, gets a new first id, and counts the careers of that device as
// restored. Without a platform there are no copies, so the device needs no first id.
Careers Read() {
    Careers careers;
    engine::Guarded("Reading the account's careers",
                    [&] { careers = RecordLogic::GetData<Careers>("", File).value_or(Careers()); });
    std::string seat = Tavo::Platform::GetSeat();
    if (!PlatformPort::Find() || careers.seat == seat) return careers;
    careers.seat = seat;
    careers.firstId = DrawFirstId();
    careers.restored = careers.here;
    Save(careers);
    return careers;
}

// An empty record when there is no copy, or a damaged one.
template <class T>
T Open(const RecordCopies::Download& copy) {
    T record;
    if (copy.bytes && !copy.bytes->empty())
        engine::Guarded("Reading a copy", [&] { record = Tavo::UnpackRecord<T>(*copy.bytes); });
    return record;
}

// A career that was elsewhere and is here now was restored.
Careers ReadWithRestored(const Careers& copy) {
    Careers own = Read();
    for (int id : own.elsewhere)
        if (IsHere(id)) Add(own.restored, id);
    std::erase_if(own.restored, [&](int id) {
        const int* owner = Tavo::Find(copy.owners, id);
        return owner && *owner == own.firstId;
    });
    return own;
}

// Whether the copy under this id is that of another career: earlier versions began to count at 1 on every device. None
// when the service does not answer.
engine::Routine<std::optional<bool>> IsCopyOfAnother(int id) {
    bool isCoach = id > SaveConst::coachId;
    std::string dir = isCoach ? std::to_string(id) : CareerRecords::PlayerDir,
                file = isCoach ? SaveFileName::UserCreateData : CareerRecords::FileOf(id);
    RecordCopies::Download copy = co_await RecordLogic::GetDataFromServerAsync(dir, file);
    if (!copy.ok) co_return std::nullopt;
    if (copy.bytes.value_or("").empty()) co_return false;
    if (isCoach) co_return SaveFolder::Instance().Read(SaveFolder::PathOf(dir, file)) != copy.bytes; // never changes
    RecordManager::Instance().InitMiniRecords();
    const UserMiniSaveData* own = RecordManager::Instance().GetPlayerMiniSaveData(id);
    co_return own && own->CreateTime != Open<Record>(copy).UserMini.CreateTime;
}

// The careers of this device whose ids belong to another device's careers. Those that this device has restored are its
// own now. None when the service does not answer.
engine::Routine<std::optional<std::vector<int>>> FindForeignIds(Careers own, Careers copy) {
    const RecordManager& records = RecordManager::Instance();
    std::vector<int> ids = records.GetRecords(), foreign;
    std::ranges::copy(records.GetCoachRecords(), std::back_inserter(ids));
    for (int id : ids) {
        if (Has(own.restored, id)) continue;
        std::optional<bool> isForeign;
        if (Has(copy.deleted, id)) isForeign = true; // another device has missed its copy and forgotten it
        else if (const int* owner = Tavo::Find(copy.owners, id)) isForeign = *owner != own.firstId;
        else isForeign = co_await IsCopyOfAnother(id);
        if (!isForeign) co_return std::nullopt;
        if (*isForeign) foreign.push_back(id);
    }
    co_return foreign;
}

// Earlier versions copied only the careers that the configuration names.
void JoinCareers(Careers& own, const Careers& copy, const SaveConfig& config) {
    const RecordManager& records = RecordManager::Instance();
    own.here = records.GetRecords();
    for (int id : records.GetCoachRecords()) own.here.push_back(id);
    own.owners = copy.owners;
    for (int id : own.here) own.owners[id] = own.firstId;
    for (int id : copy.deleted) Add(own.deleted, id);
    for (const std::vector<int>* ids : {&config.records, &config.coachRecords, &copy.here, &copy.elsewhere})
        for (int id : *ids) Add(own.elsewhere, id);
    std::erase_if(own.elsewhere, [&](int id) { return IsHere(id) || Has(own.deleted, id); });
}

// Takes over the account's best footballers, unless this device has some of its own.
void JoinBest(const SaveConfig& copy) {
    RecordManager& records = RecordManager::Instance();
    auto take = [&](auto... members) { (records.Set(members, copy.*members), ...); };
    const SaveConfig& own = records.Config();
    if (own.WCLPlayerName.empty())
        take(&SaveConfig::WCLPlayerName, &SaveConfig::WCLChampionCount, &SaveConfig::WCLGoalCount,
             &SaveConfig::WCLAssistCount);
    if (own.CLPlayerName.empty())
        take(&SaveConfig::CLPlayerName, &SaveConfig::CLChampionCount, &SaveConfig::CLGoalCount,
             &SaveConfig::CLAssistCount, &SaveConfig::CLScore);
    if (own.NativePlayerName.empty())
        take(&SaveConfig::NativePlayerName, &SaveConfig::NativeFirstAchievement, &SaveConfig::NativeSecondAchievement,
             &SaveConfig::NativeWCScore, &SaveConfig::NativeGoalCount);
}

void JoinConfig(const SaveConfig& copy) {
    RecordManager& records = RecordManager::Instance();
    const SaveConfig& own = records.Config();
    for (auto slots : {&SaveConfig::unlocked, &SaveConfig::unlockedCoach})
        records.Set(slots, std::max(own.*slots, copy.*slots));
    for (auto isOpen : {&SaveConfig::unlockCoach, &SaveConfig::IsPlayerSeasonFinished, &SaveConfig::IsCoachGamePlayed,
                        &SaveConfig::evaluated})
        records.Set(isOpen, own.*isOpen || copy.*isOpen);
    JoinBest(copy);
}

void JoinAchievements(AchievementSaveConfig copy) {
    RecordManager& records = RecordManager::Instance();
    AchievementSaves::KeepCompleted(copy);
    bool isNew = false;
    for (const auto& [id, save] : copy.achievementSave) {
        const AchievementSave* own = Tavo::Find(records.GetAchievementSave(), id);
        if (own && own->progress >= save.progress) continue;
        records.GetAchievementSave()[id] = save;
        isNew = true;
    }
    for (const auto& [id, counters] : copy.specialSave)
        isNew |= records.GetSpecialAchievementSave().emplace(id, counters).second;
    if (isNew) records.SaveAchievement();
}

} // namespace

int AccountCareers::FirstId() { return Read().firstId; }

void AccountCareers::Delete(int recordId) {
    if (!PlatformPort::Find()) return; // without a platform it has no copies
    Careers careers = Read();
    Add(careers.deleted, recordId);
    Save(careers);
}

std::vector<int> AccountCareers::IdsOnOtherDevices() {
    std::vector<int> careers = Read().elsewhere;
    std::erase_if(careers, IsHere);
    return careers;
}

engine::Routine<bool> AccountCareers::MergeCopies() {
    auto careers = co_await RecordLogic::GetDataFromServerAsync("", File);
    auto config = co_await RecordLogic::GetDataFromServerAsync("", Config);
    auto achievements = co_await RecordLogic::GetDataFromServerAsync("", Achievements);
    if (!careers.ok || !config.ok || !achievements.ok) co_return false;
    if (!careers.bytes) UnsentFiles::Instance().AddAll(); // the service is new, or has lost its copies
    Careers copy = Open<Careers>(careers);
    auto foreign = co_await FindForeignIds(ReadWithRestored(copy), copy);
    if (!foreign) co_return false;
    while (AutoSave::IsHeld()) co_await engine::NextFrame(); // or the copy would lack the changes
    for (int id : *foreign) RecordManager::Instance().GiveNewId(id);
    Careers before = Read(), own = ReadWithRestored(copy);
    SaveConfig known = Open<SaveConfig>(config);
    JoinCareers(own, copy, known);
    // Also repeats a copy that has never arrived: it tells other devices whose careers these are, and which are deleted.
    bool isCopied = own.owners == copy.owners && own.deleted.size() == copy.deleted.size();
    if (own != before || !isCopied) Save(own);
    JoinConfig(known);
    JoinAchievements(Open<AchievementSaveConfig>(achievements));
    AutoSave::Instance().SaveAll();
    co_return true;
}

} // namespace Kickvale
