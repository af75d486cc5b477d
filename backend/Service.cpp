#include "backend/Service.h"

#include "backend/Routes.h"
#include "engine/core/Log.h"

namespace backend {

namespace {

// One row a wallet, an operation, a bound account: all that may never be lost.
constexpr std::string_view Tables = R"(
    CREATE TABLE IF NOT EXISTS wallets (
        account TEXT PRIMARY KEY, diamonds INTEGER NOT NULL, day INTEGER NOT NULL) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS operations (
        account TEXT, id TEXT, diamonds INTEGER NOT NULL, reason INTEGER NOT NULL, day INTEGER NOT NULL,
        PRIMARY KEY (account, id)) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS accounts (
        id TEXT PRIMARY KEY, device TEXT NOT NULL, session TEXT NOT NULL) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS logins (
        type TEXT, user TEXT, name TEXT NOT NULL, account TEXT NOT NULL REFERENCES accounts,
        PRIMARY KEY (type, user)) WITHOUT ROWID;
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
    : _host(options.host), _store(options.folder / "service.db", Tables),
      _settings(Settings::Read(options.folder)), _world{_store, _settings, options.folder, options.trustsLogins},
      _server(options.host, options.port, LongestBody,
              [this](const auto& request, auto& response) { Answer(_world, request, response); }) {}

std::string Service::Address() const { return fmt::format("http://{}:{}", _host, _server.Port()); }

} // namespace backend
