#include "versus/storage/VersusClubFolder.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/net/ClubKeys.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveFolder.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusUploadSave.h"
#include "versus/user/VersusUserSave.h"

namespace Kickvale {

namespace {

using engine::Settings;
using Tavo::ClubKeys;
using Club = VersusClubFolder::Club;

constexpr const char* FormerNumber = "VersusFormerNumber"; // a setting of the club
constexpr int EarlierVersion =
    1; // the note of an earlier version at a service; today it is the service's first address

std::string PresentService() { return Tavo::ServiceChoice::ServiceOf(Tavo::ServiceChoice::Backend("/versus/")); }

bool IsPrivateId(const std::string& text) {
    return text.size() == 64 && text.find_first_not_of("0123456789abcdef") == text.npos;
}

// All devices of the player make the same one, and no service can: the key that it knows is another, because an address
// has no blanks. When the service has moved, the note still has its first address, so the id stays.
std::string MakePrivateId(const std::string& service, const Club& club) {
    std::string first = Settings::GetText(ClubKeys::NoteAt(service), service);
    return ClubKeys::KeyAt(fmt::format("{} club {}", first, club.id));
}

// The record lacks the id until it was saved with it, and when an earlier version has saved it on another device.
std::string FindPrivateId(const Club& club) {
    std::string told;
    engine::Guarded("Reading a club's id", [&] {
        if (!club.userData.empty()) told = VersusBlob::DecryVersusData<VersusUserSave>(club.userData).PrivateId;
    });
    return IsPrivateId(told) ? told : MakePrivateId(PresentService(), club);
}

std::string FormerDir(int number) { return "Versus" + std::to_string(number); }

// Whether nobody has saved the club since this folder was used. Another service's club has other numbers.
bool IsNewest(const std::string& folder, const Club& club) {
    VersusUploadSave uploads{.LastSave = -1};
    engine::Guarded("Reading an earlier version's folder", [&] {
        if (auto stored = RecordLogic::GetData<VersusUploadSave>(folder, "uploads")) uploads = *stored;
    });
    return uploads.LastSave == club.lastSave;
}

} // namespace

VersusClubFolder::VersusClubFolder(const Club& club) : _privateId(FindPrivateId(club)) {
    constexpr size_t Letters = 16;
    _name = Tavo::CodecUtils::Hex(Tavo::CodecUtils::SHA_256(_privateId)).substr(0, Letters);
    TakeFormerSettings(club);
    TakeFormerFolder(club);
    NoteService(club);
}

// Notes the service's first address, as the id is made from it. Another service may answer at a former address by now. It
// must not get the club's id, and so its note changes.
void VersusClubFolder::NoteService(const Club& club) const {
    std::string note = ClubKeys::NoteAt(PresentService()), first = Settings::GetText(note, PresentService());
    for (const std::string& one : ClubKeys::Services()) {
        if (one == PresentService() || MakePrivateId(one, club) != _privateId) continue;
        first = Settings::GetText(ClubKeys::NoteAt(one), one);
        Settings::SetText(ClubKeys::NoteAt(one), one + " again");
    }
    Settings::SetText(note, first);
}

std::string VersusClubFolder::Dir() const { return _name.empty() ? "" : "Versus" + _name; }

int VersusClubFolder::WalletNumber() const {
    constexpr int First = 1'800'000'000; // above the numbers of services, which earlier versions used
    constexpr size_t Digits = 7;
    return First + std::stoi(_name.substr(0, Digits), nullptr, 16);
}

int VersusClubFolder::FormerWalletNumber() const { return static_cast<int>(Settings::GetInt(Setting(FormerNumber))); }

// Earlier versions named everything after the service's number of the club. It counts only at services where they have
// entered a club, also when another device has found such a service at its new address. If the player has joined several,
// a false one could name the number of a club of another one: then the folder decides whose it is.
void VersusClubFolder::TakeFormerSettings(const Club& club) const {
    std::vector<std::string> services = ClubKeys::Services();
    std::erase_if(services, [](const auto& one) { return Settings::GetInt(ClubKeys::NoteAt(one)) != EarlierVersion; });
    auto hasClub = [&](const std::string& one) {
        return one == PresentService() || MakePrivateId(one, club) == _privateId;
    };
    auto service = std::ranges::find_if(services, hasClub);
    if (service == services.end()) return;
    auto joined = std::ranges::count_if(services, [&](const std::string& one) {
        return !one.empty() && (one == *service || !hasClub(one)); // a moved service counts once
    });
    if (joined > 1 && !IsNewest(FormerDir(club.id), club)) return;
    for (const char* setting : {SeenLeague, SeenRound, SeenRank})
        Settings::SetInt(Setting(setting), Settings::GetInt(setting + std::to_string(club.id)));
    Settings::SetInt(Setting(FormerNumber), club.id);
    Settings::Delete(ClubKeys::NoteAt(*service));
    Settings::Save(); // before the folder gets its new name, as the game may be killed at any moment
}

void VersusClubFolder::TakeFormerFolder(const Club& club) const {
    SaveFolder& saves = SaveFolder::Instance();
    std::string former = FormerDir(club.id);
    std::set<std::string> files = saves.List(former);
    if (FormerWalletNumber() != club.id || files.empty()) return;
    for (const std::string& file : files)
        saves.Write(Dir() + file.substr(former.size()), saves.Read(file).value_or(""));
    saves.Remove(former);
}

bool VersusClubFolder::IsKnown() { return Settings::Has(ClubKeys::NoteAt(PresentService())); }

std::string VersusClubFolder::FindOtherService() {
    std::vector<std::string> services = Tavo::ServiceChoice::KnownServices();
    auto hasClub = [](const std::string& one) {
        return one != PresentService() && Settings::Has(ClubKeys::NoteAt(one));
    };
    auto latest = std::find_if(services.rbegin(), services.rend(), hasClub);
    return latest == services.rend() ? "" : *latest;
}

void VersusClubFolder::Forget() { Settings::Delete(ClubKeys::NoteAt(PresentService())); }

} // namespace Kickvale
