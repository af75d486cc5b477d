/*
 * Keeps the waiting paths apart from those being sent and stores the union of both, so a run that
 * ends during a sending still leaves its files listed. Take moves paths from the first set to the
 * second; Settle then drops them or puts them back.
 */
#include "persistence/UnsentFiles.h"

#include "engine/Log.h"
#include "persistence/CareerRecords.h"
#include "persistence/SaveFolder.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr const char* File = "Unsent";

struct List {
    std::vector<std::string> files;
    void Describe(auto& record) { record(0, files); }
};

// Only careers are copied, and what is common to all of them. A coach's folder has his number as its name.
bool IsCopied(const std::string& path) {
    static const std::set<std::string> common = {"Achievement.json", "Careers.json", "SaveConfig.json"};
    bool isCareer = path.starts_with(CareerRecords::PlayerDir) || (path[0] > '0' && path[0] <= '9');
    return common.contains(path) || (isCareer && path.ends_with(".json"));
}

} // namespace

UnsentFiles::UnsentFiles() {
    std::optional<List> list;
    engine::Guarded("Reading the list of unsent files", [&] { list = RecordLogic::GetData<List>("", File); });
    // A stored list without files is still a list, so nothing is added then; only having none
    // marks everything as unsent.
    if (list) _waiting.insert(list->files.begin(), list->files.end());
    else AddAll();
}

void UnsentFiles::Add(const std::string& path) {
    // A file that changes while on its way must wait again, but the stored union already holds it.
    if (_waiting.insert(path).second && !_sending.contains(path)) Save();
}

void UnsentFiles::AddAll() {
    engine::Guarded("Listing the saves", [&] {
        std::ranges::copy_if(SaveFolder::Instance().List(""), std::inserter(_waiting, _waiting.end()), IsCopied);
    });
    Save();
}

UnsentFiles::Paths UnsentFiles::Take() {
    _sending.insert(_waiting.begin(), _waiting.end());
    return std::exchange(_waiting, {});
}

void UnsentFiles::Settle(const Paths& files, bool haveArrived) {
    for (const std::string& file : files) _sending.erase(file);
    // A failure leaves the union as it was, so only an arrival needs saving. A file changed
    // meanwhile is also in _waiting and stays listed.
    if (haveArrived) Save();
    else _waiting.insert(files.begin(), files.end());
}

void UnsentFiles::Save() const {
    List list;
    std::ranges::set_union(_waiting, _sending, std::back_inserter(list.files));
    RecordLogic::SaveData("", File, list);
}

} // namespace Kickvale
