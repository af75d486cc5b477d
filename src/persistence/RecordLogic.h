#pragma once

#include "framework/Record.h"
#include "persistence/RecordCopies.h"

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

// Records as files. `dir` is a folder below the save folder ("" is the save folder itself, "Player",
// "200000001/LeagueBattle/1001"), `file` a name without its ending.
class RecordLogic : public RecordCopies {
public:
    // Writes in the background; the next read already gets the new data. With `upload` the file is part of the next
    // copy to the service.
    template <class T>
    static void SaveData(const std::string& dir, const std::string& file, const T& data, bool upload = false) {
        Save(dir, file, Tavo::RecordTypeOf<T>(), &data, upload);
    }

    // None when there is no such file. Throws RecordError when it is damaged and std::system_error when the disk
    // refuses; the file stays as it is. With `isJsonBefore` it may still have the form of the first versions.
    template <class T>
    static std::optional<T> GetData(const std::string& dir, const std::string& file, bool isJsonBefore = false) {
        std::optional<T> record;
        Load(dir, file, Tavo::RecordTypeOf<std::optional<T>>(), &record, isJsonBefore);
        return record;
    }

    // Writes the form of the first versions: enciphered text.
    template <class T>
    static void SaveText(const std::string& dir, const std::string& file, const T& data) {
        SaveText(dir, file, Tavo::RecordTypeOf<T>(), &data);
    }

    static bool IsFileExists(const std::string& dir, const std::string& file);
    static void DeleteFile(const std::string& dir, const std::string& file);
    static void DeleteDir(const std::string& dir);
    static void ClearAllStorage();

    // Renames a damaged file, so that it is not overwritten, and tells the player.
    static void SetAside(const std::string& dir, const std::string& file);

    // Whether a save with these bytes can be read. The first versions wrote text, which may be enciphered.
    static bool IsSound(const std::string& bytes);

    // The names of a folder's files; none when there is no such folder.
    static std::optional<std::vector<std::string>> ListDir(const std::string& dir);
    static int _GetFileCount(const std::filesystem::path& directory); // in all folders below

    // Paths, and the name of the setting that is 1 once a file has the present form. Only files that the first versions
    // had need that setting.
    static std::string MakeDir(const std::string& dir);
    static std::string MakeFileDir(const std::string& dir, const std::string& file);
    static std::string MakeFileDirWithoutExt(const std::string& dir, const std::string& file);
    static std::string GetTag(const std::string& dir, const std::string& file);

    // Copies one file to the service, in the present form. True when there is nothing to copy.
    template <class T>
    static engine::Routine<bool> AsyncSaveFile(std::string dir, std::string file) {
        return AsyncSaveFile(dir, file, [=] {
            std::optional<T> record = GetData<T>(dir, file, true);
            return record ? Tavo::PackRecord(*record) : "";
        });
    }

private:
    static void Save(const std::string& dir, const std::string& file, const Tavo::RecordType& type, const void* data,
                     bool upload);
    static void SaveText(const std::string& dir, const std::string& file, const Tavo::RecordType& type,
                         const void* data);
    static void Load(const std::string& dir, const std::string& file, const Tavo::RecordType& optional, void* record,
                     bool isJsonBefore);
    static engine::Routine<bool> AsyncSaveFile(std::string dir, std::string file, std::function<std::string()> read);
};

} // namespace Kickvale
