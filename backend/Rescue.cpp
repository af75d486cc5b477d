#include "backend/Rescue.h"

#include <memory>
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

// False when there is a row that cannot be read.
bool Copy(sqlite3* from, sqlite3* to, const std::string& table, const std::string& order, int64_t& count) {
    Statement rows = Prepare(from, fmt::format("SELECT * FROM {}{}", table, order));
    if (!rows) return false;
    int columns = sqlite3_column_count(rows.get());
    std::vector<std::string> places(static_cast<size_t>(columns), "?");
    Statement insert = Prepare(to, fmt::format("INSERT OR IGNORE INTO {} VALUES ({})", table, fmt::join(places, ",")));
    int result = SQLITE_ROW;
    while (insert && (result = sqlite3_step(rows.get())) == SQLITE_ROW) {
        for (int i = 0; i < columns; ++i) sqlite3_bind_value(insert.get(), i + 1, sqlite3_column_value(rows.get(), i));
        if (sqlite3_step(insert.get()) == SQLITE_DONE) count += sqlite3_changes(to);
        sqlite3_reset(insert.get());
    }
    return result == SQLITE_DONE;
}

} // namespace

int64_t Rescue(const std::filesystem::path& damaged, sqlite3* fresh) {
    sqlite3* opened = nullptr;
    sqlite3_open_v2(damaged.c_str(), &opened, SQLITE_OPEN_READONLY, nullptr);
    std::unique_ptr<sqlite3, Closer> from(opened);
    int64_t count = 0;
    sqlite3_exec(fresh, "PRAGMA foreign_keys = OFF; BEGIN", nullptr, nullptr, nullptr);
    for (const std::string& table :
         Names(fresh, "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'"))
        if (!Copy(from.get(), fresh, table, "", count)) Copy(from.get(), fresh, table, Backwards(fresh, table), count);
    sqlite3_exec(fresh, "COMMIT; PRAGMA foreign_keys = ON", nullptr, nullptr, nullptr);
    return count;
}

} // namespace backend
