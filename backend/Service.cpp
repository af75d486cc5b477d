#include "backend/Service.h"

#include "backend/Routes.h"
#include "engine/core/Log.h"

namespace backend {

namespace {

constexpr const char* StoreFile = "service.db";

constexpr std::string_view Tables = R"(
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

constexpr std::string_view LargeTables = R"(
    CREATE TABLE IF NOT EXISTS copies (name TEXT PRIMARY KEY, bytes BLOB NOT NULL);
    CREATE TABLE IF NOT EXISTS logs (
        account TEXT PRIMARY KEY, time INTEGER NOT NULL, device TEXT NOT NULL, text BLOB NOT NULL);
)";

size_t LongestBody(const httplib::Request& request) {
    const Route* route = Route::Find(request.method, request.path);
    return route ? route->longestBody : Route::LongestRequest;
}

void Answer(World& world, const httplib::Request& request, httplib::Response& response) {
    response.status = 200;
    try {
        const Route* route = Route::Find(request.method, request.path);
        if (!route) throw Refusal(404, "nobody answers here");
        Request asked{world, Json::object(), request.body, std::string(route->TypeIn(request.path)),
                      request.remote_addr};
        for (const auto& [name, value] : request.params) asked.members[name] = value;
        response.set_content(route->Answer(asked), "application/octet-stream");
    } catch (const Refusal& refusal) {
        response.status = refusal.status;
        response.set_content(refusal.what(), "text/plain");
    } catch (const BadInput& fault) {
        response.status = 400;
        response.set_content(fault.what(), "text/plain");
    } catch (const std::exception& error) {
        engine::LogError("{} failed: {}", request.path, error.what());
        response.status = 500;
    }
}

} // namespace

Service::Service(const ServiceOptions& options)
    : _host(options.host), _store(options.folder / StoreFile, Tables),
      _copies(options.folder / "copies.db", LargeTables),
      _settings(Settings::Read(options.folder)), _world{_store, _copies, _settings, options.trustsLogins},
      _server(options.host, options.port, options.clients, LongestBody,
              [this](const auto& request, auto& response) { Answer(_world, request, response); }) {}

std::string Service::Address() const { return fmt::format("http://{}:{}", _host, _server.Port()); }

void Service::AddCode(const std::filesystem::path& folder, const std::string& code, int diamonds, int uses) {
    Store(folder / StoreFile, Tables).Run("REPLACE INTO codes VALUES (?, ?, ?)", code, diamonds, uses);
}

void Service::WantLog(const std::filesystem::path& folder, const std::string& account) {
    Store(folder / StoreFile, Tables).Run("REPLACE INTO wanted_logs VALUES (?)", account);
}

} // namespace backend
