#pragma once

#include "engine/core/Settings.h"
#include "persistence/LegacyJson.h"
#include "persistence/RecordCopies.h"
#include "persistence/SaveFolder.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale {

// Records as files. A file is named by its folder below the save folder ("" is the save folder itself,
// "Player", "200000001/LeagueBattle/1001") and its name without an ending.
class RecordLogic : public RecordCopies {
public:
    // Writes in the background; the next read already has it. With `upload` the file takes part in the next
    // copy to the backend.
    template <class T>
    static void SaveData(const std::string& dir, const std::string& file, const T& data, bool upload = false) {
        Write(dir, file, Tavo::PackRecord(data), WasText<T> ? GetTag(dir, file) : "", upload);
    }

    // None when there is no such file. Throws RecordError when it is damaged and std::system_error when the disk
    // refuses, and leaves it as it is. With `isJsonBefore` the file may still have the form of the first versions.
    template <class T>
    static std::optional<T> GetData(const std::string& dir, const std::string& file, bool isJsonBefore = false);

    // The form of the first versions: text, enciphered.
    template <class T>
    static void SaveText(const std::string& dir, const std::string& file, const T& data) {
        Write(dir, file, Encipher(LegacyJson::Write(data)), {}, false);
    }

    static bool IsFileExists(const std::string& dir, const std::string& file);
    static void DeleteFile(const std::string& dir, const std::string& file);
    static void DeleteDir(const std::string& dir);
    static void ClearAllStorage();

    // Renames a damaged file, so that nothing takes its place, and tells the player.
    static void SetAside(const std::string& dir, const std::string& file);

    // The names of a folder's files; none when there is no such folder.
    static std::optional<std::vector<std::string>> ListDir(const std::string& dir);
    static int _GetFileCount(const std::filesystem::path& directory); // in all folders below

    // Paths, and the setting that is 1 once a file has the present form. Only what the first versions knew needs it.
    static std::string MakeDir(const std::string& dir);
    static std::string MakeFileDir(const std::string& dir, const std::string& file);
    static std::string MakeFileDirWithoutExt(const std::string& dir, const std::string& file);
    static std::string GetTag(const std::string& dir, const std::string& file);

    // Copies one file to the backend, in the present form. True when there is nothing to copy.
    template <class T>
    static engine::Routine<bool> AsyncSaveFile(std::string dir, std::string file);

private:
    template <class T>
    static constexpr bool WasText = requires {
        T::MemberNames;
    };

    static void Write(const std::string& dir, const std::string& file, std::string bytes, std::string tag, bool upload);
    static void KeepNewer(const std::string& dir, const std::string& file, std::string bytes);
    static std::string Encipher(const std::string& text);
    static std::optional<std::string> Decipher(const std::string& bytes);

    template <class T>
    static std::optional<T> ReadText(const std::optional<std::string>& text);
};

template <class T>
std::optional<T> RecordLogic::GetData(const std::string& dir, const std::string& file, bool isJsonBefore) {
    std::optional<std::string> bytes = SaveFolder::Instance().Read(SaveFolder::PathOf(dir, file));
    if (!bytes) return {};
    if constexpr (WasText<T>)
        if (isJsonBefore && engine::Settings::GetInt(GetTag(dir, file)) == 0) {
            std::optional<T> record = ReadText<T>(Decipher(*bytes));
            if (!record) record = ReadText<T>(bytes);
            if (record) return record;
        }
    bool wasCut = false;
    auto record = Tavo::UnpackRecord<std::optional<T>>(*bytes, &wasCut);
    if (wasCut) KeepNewer(dir, file, std::move(*bytes));
    return record;
}

template <class T>
std::optional<T> RecordLogic::ReadText(const std::optional<std::string>& text) {
    try {
        return text ? std::optional(LegacyJson::Read<T>(*text)) : std::nullopt;
    } catch (const std::exception&) {
        return {}; // it has another form
    }
}

template <class T>
engine::Routine<bool> RecordLogic::AsyncSaveFile(std::string dir, std::string file) {
    std::optional<T> record = GetData<T>(dir, file, true);
    if (!record) co_return true;
    co_return co_await AsyncSaveBinary(dir, file, Tavo::PackRecord(*record), false);
}

} // namespace Kickvale
