#pragma once

#include "framework/storage/FileUtils.h"

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Tavo {

// Files by a short name, wherever they are kept.
class Storage {
public:
    virtual ~Storage() = default;
    virtual void Delete(std::string_view file) = 0;
    virtual bool Exists(std::string_view file) const = 0;
    virtual void CreateDirectory(std::string_view dir) = 0;
    virtual void Store(std::string_view file, std::string_view data) = 0;
    virtual void StoreBytes(std::string_view file, std::string_view data) = 0;

    // None when there is no such file or it cannot be read.
    virtual std::optional<std::string> Load(std::string_view file) const = 0;
    virtual std::optional<std::string> LoadBytes(std::string_view file) const = 0;
};

// In a folder of its own, which is made with it.
class FileStorage : public Storage {
public:
    FileStorage(std::string_view kind, std::filesystem::path root);
    const std::filesystem::path& GetStoragePath() const { return _storagePath; }

    void Delete(std::string_view file) override { FileUtils::Delete(PathOf(file)); }
    bool Exists(std::string_view file) const override { return FileUtils::Exists(PathOf(file)); }
    void CreateDirectory(std::string_view dir) override { FileUtils::CreateDirectory(PathOf(dir)); }
    void Store(std::string_view file, std::string_view data) override { FileUtils::WriteFile(PathOf(file), data); }
    void StoreBytes(std::string_view file, std::string_view data) override { Store(file, data); }
    std::optional<std::string> Load(std::string_view file) const override { return FileUtils::ReadFile(PathOf(file)); }
    std::optional<std::string> LoadBytes(std::string_view file) const override {
        return FileUtils::ReadFileBytes(PathOf(file));
    }

private:
    std::filesystem::path PathOf(std::string_view file) const {
        return _storagePath / std::filesystem::path(file).relative_path();
    }

    std::filesystem::path _storagePath;
};

// In the game's own data directory.
struct InternalStorage : FileStorage {
    InternalStorage();
};

// Where other programs may read it too, if the device has such a place.
struct ExternalStorage : FileStorage {
    ExternalStorage();
};

} // namespace Tavo
