#pragma once

#include "engine/Log.h"
#include "engine/Routine.h"
#include "framework/Singleton.h"

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

namespace Tavo {

// Writes what the game logs into a file that grows from run to run, and sends the end of that file to the
// backend when it is asked to. The system has each entry before the game goes on, so a crash loses none.
class Logger : public TavoSingleton<Logger> {
public:
    static constexpr std::string_view LOG_FILE_NAME = "tavo.log";

    static std::filesystem::path GetLogPath();
    static int64_t GetLogSize(); // 0 when no file is open

    static void EnableLogType(engine::LogType logType) { SetLogType(logType, true); }
    static void DisableLogType(engine::LogType logType) { SetLogType(logType, false); }
    static bool IsLogTypeEnabled(engine::LogType logType);

    // At most once in 5 seconds. With the second argument all saves follow, and the waiting screen stays open
    // until they are there.
    static engine::Routine<> UploadLog(bool isEnvironErr, bool isUploadRecord);
    static engine::Routine<bool> SendLog(bool isEnvironErr, bool isUploadRecord); // tells whether all of it arrived
    static std::string GetUploadUrl(bool isEnvironErr);
    static std::string LoadLogContent();

protected:
    void OnCreate() override;

private:
    static void SetLogType(engine::LogType logType, bool enabled);
    static engine::Routine<bool> UploadLocalRecords();
    void Write(const engine::LogEntry& entry);

    int enableLogTypes = 0b11111; // a bit for each type
    int64_t uploadLogTime = 0;
    std::ofstream _fileStream;
    engine::LogListener _listener{[this](const engine::LogEntry& entry) { Write(entry); }};
};

} // namespace Tavo
