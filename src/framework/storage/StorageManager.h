#pragma once

#include "framework/Singleton.h"
#include "framework/storage/Storage.h"

namespace Tavo {

// The small files of the services, by name.
class StorageManager : public Singleton<StorageManager> {
public:
    StorageManager();

    // True whether there was such a file or not.
    bool Delete(std::string_view file);
    bool Exists(std::string_view file) const { return _storage->Exists(file); }
    void CreateDirectory(std::string_view dir) { _storage->CreateDirectory(dir); }
    void Store(std::string_view file, std::string_view data) { _storage->Store(file, data); }
    void StoreBytes(std::string_view file, std::string_view data) { _storage->StoreBytes(file, data); }
    std::optional<std::string> Load(std::string_view file) const { return _storage->Load(file); }
    std::optional<std::string> LoadBytes(std::string_view file) const { return _storage->LoadBytes(file); }

private:
    std::unique_ptr<Storage> _storage;
};

} // namespace Tavo
