#include "backend/Store.h"

#include "backend/Rescue.h"
#include "engine/Files.h"
#include "engine/Log.h"

#include <cerrno>
#include <cstring>
#include <fstream>
#include <stdexcept>

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

namespace backend {

namespace {

constexpr int Patience = 10'000; // milliseconds for another service on the same file

// A transaction survives a crash of the program; after a power cut it is there as a whole or not at all. A new file is
// created without waiting for the disk, as it holds nothing yet.
constexpr const char* OpeningStatements = "PRAGMA synchronous = OFF; PRAGMA journal_mode = WAL;"
                                          "BEGIN IMMEDIATE; {} COMMIT;" // waits for another service that writes
                                          "PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 4000;"
                                          "PRAGMA journal_size_limit = 67108864; PRAGMA foreign_keys = ON;";

constexpr uintmax_t LargestChecked = 256 << 20; // about half a second
constexpr int PagesInMegabyte = 256, BytesOfPage = 4096;

constexpr auto OwnerOnly = std::filesystem::perms::owner_read | std::filesystem::perms::owner_write;

struct Damage : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Makes the file if it is missing. Only then can a link to it be resolved, and SQLite's other files are beside the file
// itself. Only the owner may read it, as it holds the keys to clubs. SQLite gives the files that it adds the same rights.
std::filesystem::path FindOrMake(const std::filesystem::path& file) {
    std::filesystem::create_directories(file.parent_path());
    if (!std::filesystem::exists(file)) ::close(::open(file.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC, 0600));
    return std::filesystem::weakly_canonical(file);
}

} // namespace

void Store::Closer::operator()(sqlite3* database) const { sqlite3_close(database); }

void Store::Closer::operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }

Store::Store(const std::filesystem::path& file, std::string_view tables, int megabytes, bool isAlone)
    : _file(FindOrMake(file)), _mark(_file.string() + ".check"),
      _wasEmpty(!std::filesystem::exists(_file) || std::filesystem::is_empty(_file)),
      _largest(int64_t{megabytes} << 20) {
    try {
        Open(tables, megabytes, isAlone);
    } catch (const Damage& damage) {
        if (!isAlone) throw;
        _prepared.clear();
        _database.reset();
        Repair(tables, damage.what());
        Open(tables, megabytes, false);
    }
}

Store::~Store() {
    if (_logFile >= 0) ::close(_logFile);
}

int64_t Store::Size() {
    return BytesOfPage * (*Find<int64_t>("PRAGMA page_count") - *Find<int64_t>("PRAGMA freelist_count"));
}

bool Store::IsNearlyFull() { return Size() > _largest / 10 * 9; }

// Committed changes stand in the write-ahead log, where SQLite finds them after a crash. The first call also writes the
// database itself, as a new file may not be on the disk yet.
void Store::Sync() try {
    if (!_isWritten.exchange(false)) return;
    if (_logFile < 0) {
        std::lock_guard guard(_lock);
        Execute("PRAGMA wal_checkpoint");
        _logFile = ::open((_file.string() + "-wal").c_str(), O_RDONLY | O_CLOEXEC);
    }
    if (_logFile < 0 || ::fdatasync(_logFile) != 0) throw std::runtime_error(std::strerror(errno));
} catch (const std::exception& error) {
    engine::LogError("{} cannot be written to the disk: {}", _file.string(), error.what());
}

void Store::Open(std::string_view tables, int megabytes, bool isChecked) {
    // Others may read a file of an earlier version. A copy from a backup may even lack the owner's right to write.
    for (const char* end : {"", "-wal", "-shm"}) {
        std::error_code missing;
        std::filesystem::permissions(_file.string() + end, OwnerOnly, missing);
    }
    sqlite3* database = nullptr;
    int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX;
    int result = sqlite3_open_v2(_file.c_str(), &database, flags, nullptr);
    _database.reset(database);
    if (result != SQLITE_OK) Fail();
    sqlite3_busy_timeout(database, Patience);
    if (isChecked) Check();
    Execute(fmt::format(OpeningStatements, tables));
    if (isChecked && !HasAllColumns(_file, tables)) throw Damage("its columns have other names");
    Execute(fmt::format("PRAGMA max_page_count = {}", int64_t{megabytes} * PagesInMegabyte));
    _isOpen = true;
}

// Finds damaged pages at the start. Otherwise every request that needs one of them would fail, for good. A large file is
// only checked after a request has met damage, but then thoroughly.
void Store::Check() {
    bool isMarked = std::filesystem::exists(_mark);
    if (!isMarked && std::filesystem::file_size(_file) > LargestChecked) return;
    if (isMarked) engine::LogWarning("{} is checked because a request has met damage", _file.string());
    auto problem = Find<std::string>(isMarked ? "PRAGMA integrity_check(1)" : "PRAGMA quick_check(1)");
    if (problem != "ok") throw Damage(*problem);
    std::filesystem::remove(_mark);
}

// The new file takes the place of the damaged one when it is complete.
void Store::Repair(std::string_view tables, const char* damage) {
    std::filesystem::path fresh = _file.string() + ".new";
    try {
        std::ofstream{fresh}; // empty, also when an earlier repair was cut short
        std::filesystem::permissions(fresh, OwnerOnly);
        // Otherwise each try would fill the disk for a while, and other programs could not save anything.
        if (std::filesystem::space(fresh).available < std::filesystem::file_size(_file))
            throw std::runtime_error("the disk has no room for a new one");
        int64_t count = Rescue(_file, fresh, tables);
        // SQLite moves the latest changes into the file when it closes it. Otherwise the new file would get them.
        if (std::filesystem::exists(_file.string() + "-wal"))
            throw std::runtime_error("its last changes cannot be read");
        std::filesystem::path aside = engine::Replace(_file, fresh);
        std::filesystem::remove(_mark);
        engine::LogError(
            "{} was damaged. A new file has the {} rows that could still be read, and the damaged one is now {}: {}",
            _file.string(), count, aside.string(), damage);
    } catch (const std::exception& error) {
        std::error_code missing;
        std::filesystem::remove(fresh, missing);
        throw std::runtime_error(fmt::format("{} is damaged and stays as it is, because it cannot be repaired: {}",
                                             _file.string(), error.what()));
    }
}

void Store::Execute(std::string_view statements) {
    if (sqlite3_exec(_database.get(), std::string(statements).c_str(), nullptr, nullptr, nullptr) != SQLITE_OK) Fail();
}

sqlite3_stmt* Store::Prepare(std::string_view statement) {
    auto& prepared = _prepared[statement];
    if (!prepared) {
        sqlite3_stmt* fresh = nullptr;
        int size = static_cast<int>(statement.size());
        if (sqlite3_prepare_v2(_database.get(), statement.data(), size, &fresh, nullptr) != SQLITE_OK) Fail();
        prepared.reset(fresh);
    }
    return prepared.get();
}

int Store::Changes() const { return sqlite3_changes(_database.get()); }

void Store::Fail() const {
    std::string problem = fmt::format("{}: {}", _file.string(), sqlite3_errmsg(_database.get()));
    int code = sqlite3_errcode(_database.get());
    bool isDamaged = code == SQLITE_NOTADB || code == SQLITE_CORRUPT;
    // A sound file takes all opening statements, unless the rights of a file or of the folder forbid that.
    auto mayWrite = [](const std::string& path) { return ::access(path.c_str(), W_OK) == 0 || errno == ENOENT; };
    if (!_isOpen && mayWrite(_file.parent_path()) && mayWrite(_file) && mayWrite(_file.string() + "-wal") &&
        mayWrite(_file.string() + "-shm"))
        isDamaged |= code == SQLITE_ERROR || code == SQLITE_READONLY;
    if (!isDamaged) throw std::runtime_error(problem);
    if (!std::filesystem::exists(_mark))
        engine::LogError("{} is damaged. It is repaired when a service starts and no other one uses it",
                         _file.string());
    std::ofstream{_mark};
    throw Damage(problem);
}

void Store::Transaction::Commit() {
    _store.Run("COMMIT");
    _open = false;
}

Store::Transaction::~Transaction() {
    if (_open) sqlite3_exec(_store._database.get(), "ROLLBACK", nullptr, nullptr, nullptr);
}

Store::Cursor::~Cursor() {
    sqlite3_reset(_statement);
    sqlite3_clear_bindings(_statement);
}

bool Store::Cursor::Next() {
    int result = sqlite3_step(_statement);
    if (result != SQLITE_ROW && result != SQLITE_DONE) _store.Fail();
    return result == SQLITE_ROW;
}

void Store::Cursor::Bind(int place, int64_t number) { sqlite3_bind_int64(_statement, place, number); }

void Store::Cursor::Bind(int place, std::string_view text) {
    sqlite3_bind_text(_statement, place, text.data(), static_cast<int>(text.size()), SQLITE_STATIC);
}

void Store::Cursor::Bind(int place, Bytes value) {
    sqlite3_bind_blob64(_statement, place, value.bytes.data(), value.bytes.size(), SQLITE_STATIC);
}

std::string Store::Cursor::GetText(int column) const {
    auto text = static_cast<const char*>(sqlite3_column_blob(_statement, column));
    return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(_statement, column))) : std::string();
}

int64_t Store::Cursor::GetNumber(int column) const { return sqlite3_column_int64(_statement, column); }

} // namespace backend
