/*
 * Turns records into the bytes of save files and back; the header's templates pass each record as
 * an untyped pointer with its RecordType. Saving packs at once and queues the bytes in SaveFolder.
 * Loading takes queued bytes before those on the disk, tries the old text where it is still
 * possible, and then the packed form. A setting for each file, written only after the bytes are
 * stored, tells which form to expect. Code that takes a path from MakeDir or MakeFileDir works on
 * the disk and does not see the queue.
 */
#include "persistence/RecordLogic.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/Keys.h"
#include "persistence/LegacyJson.h"
#include "persistence/SaveFolder.h"

#include <nlohmann/json.hpp>

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

// Goes behind ".json", so that the copy has another extension and ListDir passes it over.
constexpr const char* NewerCopy = ".newer";

// Keeps a copy of a save that a newer version of the game has written: the next save drops what this version cannot
// read.
void KeepNewer(const std::string& dir, const std::string& file, std::string bytes) {
    engine::LogWarning("{} was saved by a newer version of the game: a copy stays beside it", file);
    SaveFolder::Instance().Write(SaveFolder::PathOf(dir, file) + NewerCopy, std::move(bytes));
}

std::string Decipher(const std::string& bytes) {
    try {
        return Tavo::DesEncryptor::Decrypt(bytes, Tavo::Keys::Data);
    } catch (const std::exception&) {
        return {}; // it was not enciphered
    }
}

// False when the bytes have another form; the record is then empty.
bool ReadText(const std::string& text, const Tavo::RecordType& optional, void* record) {
    try {
        if (text.empty()) return false;
        // The optional must hold an item before its address can be taken in the next line. The
        // handler below empties it again, so a half-read record never reaches the next attempt.
        optional.renew(record, 1);
        LegacyJson::Read(text, *optional.item, optional.items(record).first);
        return true;
    } catch (const std::exception&) {
        optional.renew(record, 0);
        return false;
    }
}

} // namespace

bool RecordLogic::IsFileExists(const std::string& dir, const std::string& file) {
    return SaveFolder::Instance().Exists(SaveFolder::PathOf(dir, file));
}

void RecordLogic::DeleteFile(const std::string& dir, const std::string& file) {
    // The empty ending stands for the save itself. The setting goes too, or a later file of this
    // name in the old form would not be tried as text.
    for (const char* copy : {"", NewerCopy}) SaveFolder::Instance().Remove(SaveFolder::PathOf(dir, file) + copy);
    if (std::string tag = GetTag(dir, file); engine::Settings::Has(tag)) engine::Settings::Delete(tag);
}

void RecordLogic::DeleteDir(const std::string& dir) { SaveFolder::Instance().Remove(dir); }

void RecordLogic::ClearAllStorage() { SaveFolder::Instance().Remove(""); }

std::optional<std::vector<std::string>> RecordLogic::ListDir(const std::string& dir) {
    std::vector<std::string> names;
    // The list reaches into subfolders and holds queued files as well. Only direct children count:
    // for "Player", "Player/7.json" gives "7", while "Player/old/7.json" is left out.
    std::set<std::string> files = SaveFolder::Instance().List(dir);
    for (const std::string& file : files)
        if (fs::path path = file; path.parent_path() == dir && path.extension() == ".json")
            names.push_back(path.stem());
    if (files.empty() && !fs::exists(MakeDir(dir))) return {};
    return names;
}

int RecordLogic::_GetFileCount(const fs::path& directory) {
    std::error_code missing;
    int count = 0;
    // With the error code, a folder that cannot be opened gives an empty walk and the count 0
    // instead of an exception.
    for (const auto& entry : fs::recursive_directory_iterator(directory, missing))
        count += entry.is_regular_file(missing);
    return count;
}

void RecordLogic::SetAside(const std::string& dir, const std::string& file) {
    fs::path aside = engine::SetAside(MakeFileDir(dir, file));
    engine::LogError("A damaged save is kept as {}", aside.filename().string());
    ErrorTips::Show(LangID::SaveDamaged);
}

bool RecordLogic::IsSound(const std::string& bytes) try {
    Tavo::CheckRecord(bytes);
    return true;
} catch (const Tavo::RecordError&) {
    // Decipher gives an empty text when it fails, and that is not valid JSON, so such bytes count
    // as damaged.
    return nlohmann::json::accept(bytes) || nlohmann::json::accept(Decipher(bytes));
}

std::string RecordLogic::MakeDir(const std::string& dir) {
    // Joining with an empty name would leave a separator at the end of the path.
    return dir.empty() ? SaveFolder::Instance().Root() : SaveFolder::Instance().Root() / dir;
}

std::string RecordLogic::MakeFileDir(const std::string& dir, const std::string& file) {
    return SaveFolder::Instance().Root() / SaveFolder::PathOf(dir, file);
}

std::string RecordLogic::MakeFileDirWithoutExt(const std::string& dir, const std::string& file) {
    return MakeDir(dir) + "/" + file;
}

std::string RecordLogic::GetTag(const std::string& dir, const std::string& file) {
    std::string folder = dir;
    std::ranges::replace_if(
        folder, [](char letter) { return letter == '/' || letter == '\\'; }, '_');
    return fmt::format("_M_{}_{}_", folder, file);
}

void RecordLogic::Save(const std::string& dir, const std::string& file, const Tavo::RecordType& type, const void* data,
                       bool upload) {
    // The tag travels with the bytes, and SaveFolder sets it to 1 only once they are on the disk.
    // If the game ends before that, the old text is still read as text.
    std::string tag = type.HasNames() ? GetTag(dir, file) : "";
    SaveFolder::Instance().Write(SaveFolder::PathOf(dir, file), Tavo::PackRecord(type, data), std::move(tag));
    if (upload) AddUploadFiles(dir, file);
}

void RecordLogic::SaveText(const std::string& dir, const std::string& file, const Tavo::RecordType& type,
                           const void* data) {
    std::string text = LegacyJson::Write(type, data);
    SaveFolder::Instance().Write(SaveFolder::PathOf(dir, file), Tavo::DesEncryptor::Encrypt(text, Tavo::Keys::Data));
}

void RecordLogic::Load(const std::string& dir, const std::string& file, const Tavo::RecordType& optional, void* record,
                       bool isJsonBefore) {
    std::optional<std::string> bytes = SaveFolder::Instance().Read(SaveFolder::PathOf(dir, file));
    if (!bytes) return;
    // Text is possible only if the caller allows it, the type has names and the setting is not yet
    // set.
    bool mayBeText = isJsonBefore && optional.item->HasNames() && engine::Settings::GetInt(GetTag(dir, file)) == 0;
    // Enciphered text is tried before plain text. When neither fits, the bytes may still be a
    // packed record whose setting was not written, so the code goes on. Damage that UnpackRecord
    // finds there reaches the caller.
    if (mayBeText && (ReadText(Decipher(*bytes), optional, record) || ReadText(*bytes, optional, record))) return;
    if (Tavo::UnpackRecord(*bytes, optional, record)) KeepNewer(dir, file, std::move(*bytes));
}

engine::Routine<bool> RecordLogic::AsyncSaveFile(std::string dir, std::string file, std::function<std::string()> read) {
    std::string record = read();
    // Without a record there is nothing to send, and a missing file must not stop a longer upload.
    if (record.empty()) co_return true;
    co_return co_await AsyncSaveBinary(dir, file, std::move(record), false);
}

} // namespace Kickvale
