#pragma once

#include "engine/Routine.h"

#include <optional>
#include <string>
#include <string_view>

namespace Kickvale {

// Copies of the save files at the service, so that a career outlives its device. Their names can be computed only from
// the account's id, and every request is signed; without an account nothing is copied. A copy that fails is sent again
// with the next ones, if need be in the next run.
class RecordCopies {
public:
    // The account's id as the names use it: letters and digits only.
    static std::string GetOpenId();
    static std::string EncryOpenId(std::string_view accountId);
    static std::string Md5FilePath(std::string_view openId, std::string_view dir, std::string_view file);

    // Sends the files that were added since the last call, a career in each frame.
    static void AddUploadFiles(const std::string& dir, const std::string& file);
    static void UploadFiles();

    // Copies a folder with everything in it that is not damaged. True when the service has it, also from a copy of the
    // last minutes.
    static engine::Routine<bool> AsyncSaveDir(std::string dir);

    // A copy that was fetched.
    struct Download {
        bool ok = false;                  // false: the service did not answer
        std::optional<std::string> bytes; // the record; none when there is no such copy
    };
    static engine::Routine<Download> GetDataFromServerAsync(std::string dir, std::string file);

protected:
    // Sends one file, or an archive of files under their names at the service. The same data is not sent again within
    // ten minutes.
    static engine::Routine<bool> AsyncSaveBinary(std::string dir, std::string file, std::string data, bool isZip);
};

} // namespace Kickvale
