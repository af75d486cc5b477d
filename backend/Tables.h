#pragma once

#include <string_view>

namespace backend {

// What the service keeps. Columns are for ever, as the files outlive the program: a change is a new table.
inline constexpr std::string_view Tables = R"(
    CREATE TABLE IF NOT EXISTS accounts (
        id TEXT PRIMARY KEY, device TEXT NOT NULL DEFAULT '', session TEXT NOT NULL DEFAULT '',
        played INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS logins (
        type TEXT, user TEXT, name TEXT NOT NULL, account TEXT NOT NULL REFERENCES accounts,
        PRIMARY KEY (type, user)) WITHOUT ROWID;

    CREATE TABLE IF NOT EXISTS wallets (
        account TEXT PRIMARY KEY, diamonds INTEGER NOT NULL, day INTEGER NOT NULL) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS operations (
        account TEXT, id TEXT, diamonds INTEGER NOT NULL, reason INTEGER NOT NULL, day INTEGER NOT NULL,
        PRIMARY KEY (account, id)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS codes (
        code TEXT PRIMARY KEY, diamonds INTEGER NOT NULL, uses INTEGER NOT NULL) WITHOUT ROWID;

    CREATE TABLE IF NOT EXISTS careers (
        board TEXT, account TEXT, role INTEGER, nation INTEGER NOT NULL, name TEXT NOT NULL, icon TEXT NOT NULL,
        champions INTEGER NOT NULL, goals INTEGER NOT NULL, assists INTEGER NOT NULL,
        score INTEGER NOT NULL, first INTEGER NOT NULL, second INTEGER NOT NULL,
        PRIMARY KEY (board, account, role)) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS ranking ON careers (board, score DESC, champions DESC, goals DESC, assists DESC);

    CREATE TABLE IF NOT EXISTS events (
        id INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, text TEXT NOT NULL);
    CREATE TABLE IF NOT EXISTS wanted_logs (account TEXT PRIMARY KEY) WITHOUT ROWID;
)";

// Large things have a file of their own: who writes one keeps nobody from his diamonds.
inline constexpr std::string_view LargeTables = R"(
    CREATE TABLE IF NOT EXISTS copies (name TEXT PRIMARY KEY, bytes BLOB NOT NULL);
    CREATE TABLE IF NOT EXISTS owners (name TEXT PRIMARY KEY, owner TEXT NOT NULL) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS owned ON owners (owner);
    CREATE TABLE IF NOT EXISTS logs (
        account TEXT PRIMARY KEY, time INTEGER NOT NULL, device TEXT NOT NULL, text BLOB NOT NULL);
)";

} // namespace backend
