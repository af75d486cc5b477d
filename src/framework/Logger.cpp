/*
 * Appends the log entries of enabled types to a file and posts the end of that file to the backend
 * on request. OnCreate shortens the file and then opens it; until the stream is open, Write drops
 * what the listener hands it. SendLog checks the interval, reads the content, posts it and, if
 * asked, has RecordPort send the saves. Static methods that need the logger's state ask Instance()
 * and give up quietly when there is none.
 */
#include "framework/Logger.h"

#include "engine/Application.h"
#include "engine/Files.h"
#include "framework/Environment.h"
#include "framework/EventManager.h"
#include "framework/Platform.h"
#include "framework/Ports.h"
#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"
#include "framework/Waiting.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"

namespace Tavo {

using engine::Log;

namespace {

// Write indexes this with the number of the LogType, so the order has to follow that enum.
constexpr std::string_view TypeNames[] = {"Error", "Assert", "Warning", "Log", "Exception"};
constexpr int64_t SecondsBetweenUploads = 5;
constexpr int64_t LongestUpload = 2 * 1024 * 1024;
constexpr std::string_view UnknownAccount = "999_9999_99999";

// The number of the type is the place of its bit: number 3 gives 0b01000.
int BitOf(engine::LogType type) { return 1 << static_cast<int>(type); }

// Asks the location first and the platform second. The result is never empty.
std::string Country() {
    LocationPort* location = LocationPort::Find();
    std::string country = location ? location->CountryCode() : "";
    if (country.empty()) country = Platform::GetCountryCode();
    return country.empty() ? "unknown" : country;
}

std::string AccountId() {
    RecordPort* records = RecordPort::Find();
    if (!records) return {};
    std::string id = records->GetAccountId();
    return id.empty() ? records->GetTmpAccountId() : id;
}

// Cuts a very long log down to the part that can be sent.
void Shorten(const std::filesystem::path& log) {
    // A log of up to 8 MiB stays whole, a longer one keeps its last 2 MiB. After a cut the file
    // can therefore grow by 6 MiB before it is rewritten again.
    constexpr int64_t Longest = 4 * LongestUpload;
    std::error_code missing;
    auto size = std::filesystem::file_size(log, missing);
    if (missing || size <= Longest) return;
    engine::Guarded("Shortening the log", [&] {
        std::string text = engine::ReadFileIfAny(log).value_or("");
        // min keeps the start from wrapping around when the text is shorter than the limit.
        engine::WriteFile(log, text.substr(text.size() - std::min<size_t>(text.size(), LongestUpload)));
    });
}

std::string_view TrueOrFalse(bool value) { return value ? "True" : "False"; }

} // namespace

void Logger::OnCreate() {
    TavoSingleton::OnCreate();
    std::error_code ignored;
    std::filesystem::create_directories(GetLogPath().parent_path(), ignored);
    // This may rewrite the file, so it comes before the stream opens it for appending.
    Shorten(GetLogPath());
    _fileStream.open(GetLogPath(), std::ios::app | std::ios::binary);
    Log("{}", _fileStream.is_open() ? "------- Open Logger Succ" : "--------Open Log Failed");
}

std::filesystem::path Logger::GetLogPath() { return engine::Application::DataDirectory() / LOG_FILE_NAME; }

int64_t Logger::GetLogSize() {
    const Logger* logger = Instance();
    std::error_code missing;
    if (!logger || !logger->_fileStream.is_open()) return 0;
    // Write flushes after each entry, so the size on disk is up to date.
    auto size = std::filesystem::file_size(GetLogPath(), missing);
    return missing ? 0 : static_cast<int64_t>(size);
}

void Logger::SetLogType(engine::LogType logType, bool enabled) {
    Logger* logger = Instance();
    if (!logger) return;
    if (enabled) logger->enableLogTypes |= BitOf(logType);
    else logger->enableLogTypes &= ~BitOf(logType);
}

bool Logger::IsLogTypeEnabled(engine::LogType logType) {
    const Logger* logger = Instance();
    return logger && (logger->enableLogTypes & BitOf(logType));
}

void Logger::Write(const engine::LogEntry& entry) {
    if (!_fileStream.is_open() || !(enableLogTypes & BitOf(entry.type))) return;
    _fileStream.clear(); // a disk that was full may have room again
    _fileStream << TimeUtils::ToTimeStr(TimeUtils::Now(), "yyyy/MM/dd HH:mm:ss") << ' '
                << TypeNames[static_cast<size_t>(entry.type)] << ' ' << entry.text << '\n';
    if (entry.type != engine::LogType::Log) _fileStream << entry.stackTrace << '\n';
    _fileStream.flush();
}

// Of a log of 5 MiB this reads the last 2, from offset 3 MiB on. With exceptions turned on, a
// failed open, seek or read ends in the catch below, and the empty text makes SendLog skip the
// post.
std::string Logger::LoadLogContent() {
    try {
        std::ifstream file;
        file.exceptions(std::ios::failbit | std::ios::badbit);
        file.open(GetLogPath(), std::ios::binary);
        int64_t size = file.seekg(0, std::ios::end).tellg();
        std::string content(static_cast<size_t>(std::min(size, LongestUpload)), '\0');
        file.seekg(size - static_cast<int64_t>(content.size()));
        file.read(content.data(), static_cast<std::streamsize>(content.size()));
        return content;
    } catch (const std::exception& error) {
        engine::LogError("Load Log Content Catch Exception: {}", error.what());
        return {};
    }
}

// With isEnvironErr a fixed id stands in for the account, and RecordPort is not asked at all.
std::string Logger::GetUploadUrl(bool isEnvironErr) {
    auto setting = [](const char* key) { return Environment::GetValue<std::string>(key, "unknown"); };
    std::string url = Url::WithQuery(ServiceChoice::Backend("/api/upload.php"),
                                     {{"game", std::string(engine::Application::ProductName)},
                                      {"channel_id", setting("channel_id")},
                                      {"platform", setting("platform")},
                                      {"version", std::string(engine::Application::Version)},
                                      {"country", Country()},
                                      {"language", Platform::GetSystemLanguage()},
                                      {"account_id", isEnvironErr ? std::string(UnknownAccount) : AccountId()}});
    Log("logger Url = {}", Url::ForLog(url));
    return url;
}

engine::Routine<> Logger::UploadLog(bool isEnvironErr, bool isUploadRecord) {
    co_await SendLog(isEnvironErr, isUploadRecord);
}

engine::Routine<bool> Logger::SendLog(bool isEnvironErr, bool isUploadRecord) {
    constexpr int TimeLimit = 2;
    Logger* logger = Instance();
    int64_t now = TimeUtils::Now();
    // abs matters when the clock is set back: a plain difference would turn negative and block
    // uploads until the clock had caught up. Exactly 5 seconds is still too early.
    if (!logger || std::abs(now - logger->uploadLogTime) <= SecondsBetweenUploads) co_return false;
    // Set before the first co_await, so that a second call during the upload meets the limit. A
    // failed attempt counts too.
    logger->uploadLogTime = now;

    std::string content = LoadLogContent();
    // Stays false when there is no content, even if the saves arrive later.
    bool arrived = false;
    if (!content.empty()) {
        Log("Upload Data Size: {}", content.size());
        HttpResponse reply = co_await HttpService::AsyncPost(GetUploadUrl(isEnvironErr), content, TimeLimit);
        arrived = reply.ok;
        Log("Upload Log result: {}", TrueOrFalse(arrived));
    }
    Log("UploadLocalRecords: {}", TrueOrFalse(isUploadRecord));
    if (isUploadRecord) {
        // Awaited on its own line because the saves go out even when the log did not arrive;
        // inside the && they would be skipped.
        bool saved = co_await UploadLocalRecords();
        arrived = arrived && saved;
    }
    co_return arrived;
}

// Sends the careers' saves. Without an account there is nothing to send, which counts as success.
engine::Routine<bool> Logger::UploadLocalRecords() {
    RecordPort* records = RecordPort::Find();
    std::string id = records ? records->GetAccountId() : "";
    Log("UploadLocalRecords: {}", id.empty() ? "null" : StringUtils::ShortId(id));
    // Past this line records is not null, since an id can only come from there.
    if (id.empty()) co_return true;

    // Stands outside the try block, so it lasts until the coroutine ends, whether the upload
    // succeeds or throws.
    Waiting waiting;
    bool succeeded = false;
    try {
        succeeded = co_await records->UploadLocalRecords("Player");
    } catch (const std::exception& error) {
        engine::LogError("The saves could not be sent: {}", error.what());
    }
    Log("UploadLocalRecords: {}", TrueOrFalse(succeeded));
    co_return succeeded;
}

} // namespace Tavo
