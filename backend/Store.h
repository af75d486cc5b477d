#pragma once

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <unordered_map>
#include <vector>

struct sqlite3;
struct sqlite3_stmt;

namespace backend {

// Binary data, as a value of a statement.
struct Bytes {
    std::string_view bytes;
};

// An SQLite database. Values are bound to the "?" of a statement, never written into its text. Errors throw.
class Store {
public:
    // Opens a file, or makes it; it never grows beyond `megabytes`. When nobody else uses it, a damaged file is replaced
    // by a new one with all that can still be read. If that fails, this throws, and the file stays as it is.
    Store(const std::filesystem::path& file, std::string_view tables, int megabytes = 1'000'000, bool isAlone = false);
    ~Store();

    // Runs `work` in one transaction: when it throws or the program dies, nothing has changed. Other threads and other
    // services on this file wait meanwhile.
    template <class Work>
    auto InTransaction(Work&& work) {
        std::lock_guard guard(_lock);
        Transaction transaction(*this);
        if constexpr (std::is_void_v<decltype(work())>) {
            work();
            transaction.Commit();
        } else {
            auto result = work();
            transaction.Commit();
            return result;
        }
    }

    // Returns how many rows changed.
    template <class... Values>
    int Run(std::string_view statement, const Values&... values) {
        std::lock_guard guard(_lock);
        Cursor cursor(*this, statement, values...);
        while (cursor.Next()) {
        }
        _isWritten = true;
        return Changes();
    }

    int64_t Size();                             // bytes that are in use
    bool IsNearlyFull();                        // only a tenth is left
    bool WasEmpty() const { return _wasEmpty; } // there was no file, or nothing in it

    // Makes sure that a power cut cannot lose what was written since the last call. Other threads go on meanwhile.
    void Sync();

    // All rows: auto rows = store.Read<std::string, int64_t>("SELECT name, goals FROM ...").
    template <class... Columns, class... Values>
    std::vector<std::tuple<Columns...>> Read(std::string_view statement, const Values&... values) {
        std::lock_guard guard(_lock);
        std::vector<std::tuple<Columns...>> rows;
        Cursor cursor(*this, statement, values...);
        auto row = [&]<size_t... Places>(std::index_sequence<Places...>) {
            return std::tuple<Columns...>(cursor.template Get<Columns>(Places)...);
        };
        while (cursor.Next()) rows.push_back(row(std::index_sequence_for<Columns...>()));
        return rows;
    }

    // The first row's only column.
    template <class Column, class... Values>
    std::optional<Column> Find(std::string_view statement, const Values&... values) {
        auto rows = Read<Column>(statement, values...);
        return rows.empty() ? std::nullopt : std::optional(std::move(std::get<0>(rows[0])));
    }

private:
    class Transaction {
    public:
        explicit Transaction(Store& store) : _store(store) { _store.Run("BEGIN IMMEDIATE"); }
        ~Transaction();
        void Commit();

    private:
        Store& _store;
        bool _open = true;
    };

    class Cursor {
    public:
        template <class... Values>
        Cursor(Store& store, std::string_view statement, const Values&... values)
            : _store(store), _statement(store.Prepare(statement)) {
            [[maybe_unused]] int place = 0;
            (Bind(++place, values), ...);
        }
        ~Cursor();
        bool Next();
        template <class Column>
        Column Get(int column) const {
            if constexpr (std::is_same_v<Column, std::string>) return GetText(column);
            else return static_cast<Column>(GetNumber(column));
        }

    private:
        void Bind(int place, int64_t number);
        void Bind(int place, std::string_view text);
        void Bind(int place, Bytes value);
        std::string GetText(int column) const;
        int64_t GetNumber(int column) const;

        Store& _store;
        sqlite3_stmt* _statement;
    };

    struct Closer {
        void operator()(sqlite3* database) const;
        void operator()(sqlite3_stmt* statement) const;
    };

    void Open(std::string_view tables, int megabytes, bool isChecked);
    void Check();
    void Repair(std::string_view tables, const char* damage);
    void Execute(std::string_view statements);
    sqlite3_stmt* Prepare(std::string_view statement);
    int Changes() const;
    [[noreturn]] void Fail() const;

    const std::filesystem::path _file, _mark; // the mark is there when a request has met damage
    const bool _wasEmpty;
    const int64_t _largest;              // bytes
    std::atomic<bool> _isWritten = true; // a former run may have left something
    bool _isOpen = false;                // the opening statements have run
    int _logFile = -1;                   // descriptor of SQLite's write-ahead log
    std::recursive_mutex _lock;
    std::unique_ptr<sqlite3, Closer> _database;
    std::unordered_map<std::string_view, std::unique_ptr<sqlite3_stmt, Closer>> _prepared; // by text, a literal
};

} // namespace backend
