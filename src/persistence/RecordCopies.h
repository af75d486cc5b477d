#pragma once

#include "engine/core/Routine.h"

#include <optional>
#include <string>
#include <string_view>

namespace Kickvale {

// Copies of the save files at the backend, so that a career outlives its device. They lie there under names
// that only the account's owner can make, and every request is signed; without an account nothing is copied.
// What fails goes out with the next copy, not before.
class RecordCopies {
public:
    // The account's id as the names use it: letters and digits only.
    static std::string GetOpenId();
    static std::string EncryOpenId(std::string_view accountId);
    static std::string Md5FilePath(std::string_view openId, std::string_view dir, std::string_view file);

    // Sends the files that were added since the last call; many small ones go together.
    static void AddUploadFiles(const std::string& dir, const std::string& file);
    static void UploadFiles();

    // A folder with all that is in it. True when the backend has it, also from a moment ago.
    static engine::Routine<bool> AsyncSaveDir(std::string dir);

    // Fetches a copy, for whoever wants to go on from it.
    struct Download {
        bool ok = false;                  // false: the backend could not say
        std::optional<std::string> bytes; // the record; none: it has no such copy
    };
    static engine::Routine<Download> GetDataFromServerAsync(std::string dir, std::string file);

protected:
    // One file, or an archive of files under their names at the backend. What it got a moment ago does not go
    // out again.
    static engine::Routine<bool> AsyncSaveBinary(std::string dir, std::string file, std::string data, bool isZip);
};

} // namespace Kickvale
