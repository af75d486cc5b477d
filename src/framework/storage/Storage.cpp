/*
 * Picks the folder for each kind of file store and creates it on construction, before any file is
 * read or written there.
 */
#include "framework/storage/Storage.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Platform.h"

namespace Tavo {

using engine::Application;

namespace {

std::filesystem::path ExternalRoot() {
    // Without the permission the files go below the data directory. Files stored there are not
    // found in the other folder once the permission is granted.
    if (!Platform::HasExternalStoragePermission()) return Application::DataDirectory() / "External/Storage";
    return std::filesystem::path(Platform::GetExternalStorageDirectory()) / "Tavo" / Application::Identifier /
           "Storage";
}

} // namespace

FileStorage::FileStorage(std::string_view kind, std::filesystem::path root) : _storagePath(std::move(root)) {
    FileUtils::CreateDirectory(_storagePath);
    engine::Log("Init {} Storage Path: {}", kind, _storagePath.string());
}

InternalStorage::InternalStorage() : FileStorage("Internal", Application::DataDirectory() / "Storage") {}

ExternalStorage::ExternalStorage() : FileStorage("External", ExternalRoot()) {}

} // namespace Tavo
