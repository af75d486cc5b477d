/*
 * Passes each call for a small file to one internal store made in the constructor.
 */
#include "framework/storage/StorageManager.h"

#include "engine/Log.h"

namespace Tavo {

StorageManager::StorageManager() {
    engine::Log("Create Storage: Inner");
    _storage = std::make_unique<InternalStorage>();
}

bool StorageManager::Delete(std::string_view file) {
    _storage->Delete(file);
    return true;
}

} // namespace Tavo
