#include "backend/Rescue.h"

#include <algorithm>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <sqlite3.h>

namespace backend {

namespace {

struct Closer {
    void operator()(sqlite3* database) const { sqlite3_close(database); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, Closer>;

std::unique_ptr<sqlite3, Closer> Open(const std::filesystem::path& file) {
    sqlite3* database = nullptr;
    sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr);
    return std::unique_ptr<sqlite3, Closer>(database);
}

void Execute(sqlite3* database, const std::string& statements) {
    if (sqlite3_exec(database, statements.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK)
        throw std::runtime_error(sqlite3_errmsg(database));
}

// Null when the database does not accept the statement.
Statement Prepare(sqlite3* database, const std::string& text) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(database, text.c_str(), -1, &statement, nullptr);
    return Statement(statement);
}

std::vector<std::string> Names(sqlite3* database, const std::string& question) {
    std::vector<std::string> names;
    Statement rows = Prepare(database, question);
    while (sqlite3_step(rows.get()) == SQLITE_ROW)
        names.emplace_back(reinterpret_cast<const char*>(sqlite3_column_text(rows.get(), 0)));
    return names;
}

// The order that reads a table from its end, to reach the rows behind a damaged page.
std::string Backwards(sqlite3* database, const std::string& table) {
    if (Prepare(database, fmt::format("SELECT rowid FROM {}", table))) return " ORDER BY rowid DESC";
    std::string keys = fmt::format("SELECT name FROM pragma_table_info('{}') WHERE pk > 0 ORDER BY pk", table);
    return fmt::format(" ORDER BY {} DESC", fmt::join(Names(database, keys), " DESC, "));
}

// Throws when a statement has failed for another reason than the damage, such as a full disk.
void Check(sqlite3* database, int result, std::initializer_list<int> possible) {
    if (std::ranges::count(possible, result) == 0) throw std::runtime_error(sqlite3_errmsg(database));
}

// False when there is a row that cannot be read.
bool Copy(sqlite3* from, sqlite3* to, const std::string& table, const std::string& order, int64_t& count) {
    Statement rows = Prepare(from, fmt::format("SELECT * FROM {}{}", table, order));
    if (!rows) {
        Check(from, sqlite3_errcode(from), {SQLITE_ERROR, SQLITE_CORRUPT, SQLITE_NOTADB, SQLITE_IOERR});
        return false;
    }
    int columns = sqlite3_column_count(rows.get());
    std::vector<std::string> places(static_cast<size_t>(columns), "?");
    Statement insert = Prepare(to, fmt::format("INSERT OR IGNORE INTO {} VALUES ({})", table, fmt::join(places, ",")));
    int result = SQLITE_ROW;
    while (insert && (result = sqlite3_step(rows.get())) == SQLITE_ROW) {
        for (int i = 0; i < columns; ++i) sqlite3_bind_value(insert.get(), i + 1, sqlite3_column_value(rows.get(), i));
        int inserted = sqlite3_step(insert.get());
        Check(to, inserted, {SQLITE_DONE, SQLITE_MISMATCH});
        if (inserted == SQLITE_DONE) count += sqlite3_changes(to);
        sqlite3_reset(insert.get());
    }
    Check(from, result, {SQLITE_ROW, SQLITE_DONE, SQLITE_CORRUPT, SQLITE_IOERR});
    return result == SQLITE_DONE;
}

// Gives the tables of the damaged file back their own definitions: one wrong letter there would hide a table with all
// its rows. This is never written, as nobody commits it.
void CorrectDefinitions(sqlite3* from, sqlite3* to) {
    Execute(from, "BEGIN");
    Statement tables = Prepare(to, "SELECT sql, name FROM sqlite_master WHERE type = 'table'");
    Statement correct = Prepare(from, "UPDATE sqlite_master SET sql = ? WHERE type = 'table' AND name = ?");
    while (correct && sqlite3_step(tables.get()) == SQLITE_ROW) {
        for (int i = 0; i < 2; ++i) sqlite3_bind_value(correct.get(), i + 1, sqlite3_column_value(tables.get(), i));
        sqlite3_step(correct.get());
        sqlite3_reset(correct.get());
    }
    Execute(from, "PRAGMA writable_schema = RESET; PRAGMA writable_schema = ON");
}

// SQLite moves the latest changes into the damaged file when it closes it, but not when too much of its end is missing.
void FillUp(const std::filesystem::path& damaged, sqlite3* from) {
    constexpr const char* Size = "SELECT page_count * page_size FROM pragma_page_count, pragma_page_size";
    for (const std::string& size : Names(from, Size))
        if (std::filesystem::file_size(damaged) < std::stoul(size))
            std::filesystem::resize_file(damaged, std::stoul(size));
}

} // namespace

bool HasAllColumns(const std::filesystem::path& file, std::string_view tables) {
    constexpr const char* Columns = "SELECT t.name || '.' || c.name || ' ' || c.type FROM sqlite_master t, "
                                    "pragma_table_info(t.name) c WHERE t.type = 'table' ORDER BY 1";
    auto present = Open(file), sound = Open(":memory:");
    Execute(sound.get(), std::string(tables));
    return std::ranges::includes(Names(present.get(), Columns), Names(sound.get(), Columns));
}

// The new file needs no journal: whoever is interrupted begins again with an empty one.
int64_t Rescue(const std::filesystem::path& damaged, const std::filesystem::path& fresh, std::string_view tables) {
    auto from = Open(damaged), to = Open(fresh);
    int64_t count = 0;
    // Otherwise SQLite reads nothing of a file whose list of tables is damaged, or whose end is missing.
    Execute(from.get(), "PRAGMA writable_schema = ON");
    Execute(to.get(), fmt::format("PRAGMA journal_mode = OFF; BEGIN; {}", tables));
    CorrectDefinitions(from.get(), to.get());
    for (const std::string& table :
         Names(to.get(), "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'"))
        if (!Copy(from.get(), to.get(), table, "", count))
            Copy(from.get(), to.get(), table, Backwards(to.get(), table), count);
    Execute(to.get(), fmt::format("{} COMMIT", tables)); // the service runs them at every start
    if (Names(to.get(), "PRAGMA quick_check(1)") != std::vector<std::string>{"ok"})
        throw std::runtime_error("the disk does not keep what is written");
    FillUp(damaged, from.get());
    return count;
}

} // namespace backend
