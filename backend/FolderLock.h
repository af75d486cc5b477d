#pragma once

#include <filesystem>

namespace backend {

// Several services may use one folder. Each begins by itself, so that one that is alone can repair a damaged database.
class FolderLock {
public:
    // Waits while another service begins.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

    bool IsAlone() const { return _isAlone; }
    void LetOthersBegin();

private:
    int _file = -1;
    bool _isAlone = false;
};

} // namespace backend
