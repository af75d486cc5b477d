/*
 * Gives the SQL that sets up three SQLite databases. World hands each text to a Store, which runs
 * it inside one transaction whenever it opens the file, so each statement must bear being repeated
 * over a database full of data. The versus text also mends data, and its order counts: leagues
 * with unreadable numbers go first ("12|30" stays, "12|x" goes), then clubs leave leagues that no
 * longer exist, and only then do the remaining ones get missing seasons. The start numbers need
 * the tables made before them, as SQLite adds sqlite_sequence with the first AUTOINCREMENT table.
 * A fresh sequence begins between 1000 and 1000000999, and the first id is one higher.
 */
#pragma once

#include <string_view>

namespace backend {

// World joins these names to the service's folder and opens a Store for each, with its own lock
// and its own write-ahead log. A transaction therefore covers one file only: a change that touches
// two of them can be half done after a crash. Foreign keys cannot reach across either, so an
// account in the copies or versus file is plain text that nothing checks against the accounts
// table. With another name here, Store would make an empty file and leave the old one unread.
// World logs an error when one of the three was empty and the copies or versus file was not.
inline constexpr const char *StoreFile = "service.db", *CopiesFile = "copies.db", *VersusFile = "versus.db";

// What the service keeps. Columns are for ever, as the files outlive the program: a change is a new table.
inline constexpr std::string_view Tables = R"(
    -- Only accounts with a login. Played: when a game last told that the account is playing.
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
    CREATE INDEX IF NOT EXISTS operations_of_day ON operations (account, day);
    -- Purchases whose goods go to a club of the versus mode. State: Wallet::Delivery.
    CREATE TABLE IF NOT EXISTS deliveries (
        account TEXT, id TEXT, club INTEGER NOT NULL, state INTEGER NOT NULL, PRIMARY KEY (account, id)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS codes (
        code TEXT PRIMARY KEY, diamonds INTEGER NOT NULL, uses INTEGER NOT NULL) WITHOUT ROWID;

    CREATE TABLE IF NOT EXISTS careers (
        board TEXT, account TEXT, role INTEGER, nation INTEGER NOT NULL, name TEXT NOT NULL, icon TEXT NOT NULL,
        champions INTEGER NOT NULL, goals INTEGER NOT NULL, assists INTEGER NOT NULL,
        score INTEGER NOT NULL, first INTEGER NOT NULL, second INTEGER NOT NULL,
        PRIMARY KEY (board, account, role)) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS ranking ON careers (board, score DESC, champions DESC, goals DESC, assists DESC);
    CREATE INDEX IF NOT EXISTS ranking_of_nation ON careers (
        board, nation, score DESC, champions DESC, goals DESC, assists DESC);

    CREATE TABLE IF NOT EXISTS events (
        id INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, text TEXT NOT NULL);
    CREATE TABLE IF NOT EXISTS wanted_logs (account TEXT PRIMARY KEY) WITHOUT ROWID;
)";

// Large data has a file of its own, so that no request for diamonds waits while a copy is written.
inline constexpr std::string_view LargeTables = R"(
    CREATE TABLE IF NOT EXISTS copies (name TEXT PRIMARY KEY, bytes BLOB NOT NULL);
    CREATE TABLE IF NOT EXISTS owners (name TEXT PRIMARY KEY, owner TEXT NOT NULL) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS owned ON owners (owner);
    CREATE TABLE IF NOT EXISTS logs (
        account TEXT PRIMARY KEY, time INTEGER NOT NULL, device TEXT NOT NULL, text BLOB NOT NULL);
)";

// Clubs and leagues have a file of their own, so that no request for diamonds waits for their long schedules. The club
// of a deleted account stays in its league, for the opponents, but without a device.
inline constexpr std::string_view VersusTables = R"(
    CREATE TABLE IF NOT EXISTS clubs (
        id INTEGER PRIMARY KEY AUTOINCREMENT, device TEXT UNIQUE, account TEXT NOT NULL, created INTEGER NOT NULL,
        first_league INTEGER NOT NULL DEFAULT 0, grade INTEGER NOT NULL DEFAULT 1, moves INTEGER NOT NULL DEFAULT 0,
        beginner INTEGER NOT NULL DEFAULT 1, status INTEGER NOT NULL DEFAULT 0, league INTEGER NOT NULL DEFAULT 0,
        due INTEGER NOT NULL DEFAULT 0, code INTEGER NOT NULL DEFAULT 0);
    DROP INDEX IF EXISTS waiting;
    CREATE INDEX IF NOT EXISTS enrolled ON clubs (status, due, code, grade, beginner);
    CREATE INDEX IF NOT EXISTS playing ON clubs (league);
    CREATE INDEX IF NOT EXISTS owned_clubs ON clubs (account);
    CREATE TABLE IF NOT EXISTS enrolments ( -- each club's last one; the number tells who was first
        number INTEGER PRIMARY KEY, club INTEGER UNIQUE REFERENCES clubs ON DELETE CASCADE);
    CREATE TABLE IF NOT EXISTS records (
        club INTEGER REFERENCES clubs ON DELETE CASCADE, kind INTEGER, text TEXT NOT NULL, PRIMARY KEY (club, kind));
    CREATE TABLE IF NOT EXISTS numbers ( -- of each record's last save
        club INTEGER REFERENCES clubs ON DELETE CASCADE, kind INTEGER, number INTEGER NOT NULL,
        PRIMARY KEY (club, kind)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS saves (club INTEGER PRIMARY KEY REFERENCES clubs ON DELETE CASCADE, count INTEGER NOT NULL);
    CREATE TABLE IF NOT EXISTS seats (
        club INTEGER REFERENCES clubs ON DELETE CASCADE, name TEXT, taken INTEGER NOT NULL DEFAULT 0,
        behind INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (club, name)) WITHOUT ROWID;

    CREATE TABLE IF NOT EXISTS leagues (
        id INTEGER PRIMARY KEY AUTOINCREMENT, created INTEGER NOT NULL, grade INTEGER NOT NULL,
        beginners INTEGER NOT NULL, times TEXT NOT NULL, clubs TEXT NOT NULL, over INTEGER NOT NULL DEFAULT 0);
    CREATE TABLE IF NOT EXISTS seasons (
        league INTEGER REFERENCES leagues, club INTEGER REFERENCES clubs ON DELETE CASCADE,
        titles INTEGER NOT NULL DEFAULT 0, text TEXT NOT NULL DEFAULT '', PRIMARY KEY (league, club));
    CREATE INDEX IF NOT EXISTS seasons_of_club ON seasons (club);
    CREATE TABLE IF NOT EXISTS schedules (
        league INTEGER PRIMARY KEY REFERENCES leagues ON DELETE CASCADE, round INTEGER NOT NULL,
        saved INTEGER NOT NULL, results TEXT NOT NULL, text TEXT NOT NULL);
    CREATE INDEX IF NOT EXISTS oldest_schedules ON schedules (saved);
    CREATE TABLE IF NOT EXISTS battles (
        league INTEGER REFERENCES schedules ON DELETE CASCADE, round INTEGER, record BLOB NOT NULL,
        PRIMARY KEY (league, round));
    CREATE TRIGGER IF NOT EXISTS forget_league AFTER DELETE ON seasons
        WHEN NOT EXISTS (SELECT 1 FROM seasons WHERE league = old.league)
        BEGIN DELETE FROM leagues WHERE id = old.league; END;

    CREATE TABLE IF NOT EXISTS titles (
        board TEXT, club INTEGER REFERENCES clubs ON DELETE CASCADE, count INTEGER NOT NULL, first INTEGER NOT NULL,
        second INTEGER NOT NULL, third INTEGER NOT NULL, name TEXT NOT NULL, icon TEXT NOT NULL,
        PRIMARY KEY (board, club)) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS best_clubs ON titles (board, count DESC, first DESC, second DESC, third DESC);
    CREATE INDEX IF NOT EXISTS titles_of_club ON titles (club);

    -- Damaged pages may have taken rows along. A club leaves a lost league, and gets back what it needs to play and save.
    DELETE FROM leagues WHERE id IN (SELECT league FROM clubs) AND times || clubs GLOB '*[^0-9|]*';
    UPDATE clubs SET status = 0, league = 0 WHERE league > 0 AND league NOT IN (SELECT id FROM leagues);
    INSERT OR IGNORE INTO seasons (league, club) SELECT league, id FROM clubs WHERE league > 0;
    INSERT OR IGNORE INTO saves SELECT club, max(number) FROM numbers WHERE club IN (SELECT id FROM clubs) GROUP BY club;

    -- Earlier versions of the game keep files by these numbers: a player's clubs at two services must have different ones.
    INSERT INTO sqlite_sequence SELECT name, 1000 + abs(random() % 1000000000) FROM sqlite_master
        WHERE name IN ('clubs', 'leagues') AND name NOT IN (SELECT name FROM sqlite_sequence);
    CREATE TABLE IF NOT EXISTS starts (time INTEGER NOT NULL); -- of the service, the last one
)";

} // namespace backend
