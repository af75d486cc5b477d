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

} // namespace

// The new file needs no journal: whoever is interrupted begins again with an empty one.
int64_t Rescue(const std::filesystem::path& damaged, const std::filesystem::path& fresh, std::string_view tables) {
    auto from = Open(damaged), to = Open(fresh);
    int64_t count = 0;
    // Otherwise SQLite reads nothing of a file whose list of tables is damaged, or whose end is missing.
    Execute(from.get(), "PRAGMA writable_schema = ON");
    Execute(to.get(), fmt::format("PRAGMA journal_mode = OFF; BEGIN; {}", tables));
    for (const std::string& table :
         Names(to.get(), "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'"))
        if (!Copy(from.get(), to.get(), table, "", count))
            Copy(from.get(), to.get(), table, Backwards(to.get(), table), count);
    Execute(to.get(), "COMMIT");
    if (Names(to.get(), "PRAGMA quick_check(1)") != std::vector<std::string>{"ok"})
        throw std::runtime_error("the disk does not keep what is written");
    return count;
}

} // namespace backend
