/*
 * Runs the web service: it binds the HTTP server to the routes and keeps the stored world in order
 * beside it. For each request the server calls Answer, which finds the route, fills a Request, and
 * turns the result or an exception into a status and a body. A second thread syncs the world,
 * watches its clock and clears unused clubs until the service is destroyed. The static functions
 * work on the store in a folder without a running Service.
 */
#include "backend/Service.h"

#include "backend/Routes.h"
#include "backend/Tables.h"
#include "backend/versus/Club.h"
#include "engine/Clock.h"
#include "engine/Log.h"

#include <condition_variable>
#include <mutex>

namespace backend {

namespace {

// Uses the same search as Answer, so limit and function come from one row. An unknown address gets
// the usual limit; Answer refuses it with 404.
size_t LongestBody(const httplib::Request& request) {
    const Route* route = Route::Find(request.method, request.path);
    return route ? route->longestBody : Route::LongestRequest;
}

void Answer(World& world, const httplib::Request& request, httplib::Response& response) {
    response.status = 200;
    try {
        // Browsers add this header. A page that the player opens must not use the service on his machine.
        if (request.has_header("Origin")) throw Refusal(403, "only games may ask");
        const Route* route = Route::Find(request.method, request.path);
        if (!route) throw Refusal(404, "nobody answers here");
        Request asked{world, Json::object(), request.body, std::string(route->TypeIn(request.path)),
                      request.remote_addr};
        // Only routes whose envelope has no data see these, as Route::Answer otherwise replaces
        // the members. Of a repeated name the last value stays.
        for (const auto& [name, value] : request.params) asked.members[name] = value;
        response.body = route->Answer(asked); // set_content would copy it
        response.set_header("Content-Type", "application/octet-stream");
    } catch (const Refusal& refusal) {
        response.status = refusal.status;
        response.set_content(refusal.what(), "text/plain");
    } catch (const BadInput& fault) {
        response.status = 400;
        response.set_content(fault.what(), "text/plain");
    } catch (const std::exception& error) {
        // The reason goes to the log alone; the client gets a bare 500.
        engine::LogError("{} failed: {}", request.path, error.what());
        response.status = 500;
    }
}

// In a wrong folder a code would do nothing, and nobody would learn of it.
std::filesystem::path FormerStore(const std::filesystem::path& folder) {
    std::filesystem::path file = folder / StoreFile;
    if (!std::filesystem::exists(file))
        throw std::runtime_error(fmt::format("No service has run in {}. Name its folder with --data", folder.string()));
    return file;
}

} // namespace

// The order of the members matters: _server reads the settings of _world, and _upkeep, declared
// last, is destroyed first, so its thread has ended before the server and the world go.
Service::Service(const ServiceOptions& options)
    : _host(options.host), _world(options.folder, options.trustsLogins, options.isTest),
      _server(options.host, options.port, options.clients, _world.settings.most_connections, LongestBody,
              [this](const auto& request, auto& response) { Answer(_world, request, response); }) {}

// Does twice a second what no request should wait for.
void Service::LookAfterWorld(const std::stop_token& end) {
    constexpr std::chrono::milliseconds Pause{500};
    constexpr int64_t Hour = 3'600'000;
    std::mutex lock;
    std::unique_lock guard(lock);
    // Nobody notifies it and nobody else takes the lock: it serves as a sleep that a stop request
    // interrupts. After a plain timeout the predicate is false and the loop goes on.
    std::condition_variable_any never;
    int64_t lastClub = 0, nextSearch = engine::Clock::MachineMilliseconds();
    while (!never.wait_for(guard, end, Pause, [&] { return end.stop_requested(); })) {
        _world.Sync();
        _world.clock.Watch();
        int64_t now = engine::Clock::MachineMilliseconds();
        if (now < nextSearch) continue;
        // While the search runs, lastClub is 0, and only a returned number changes that. Any other
        // number than 0 lets the search go on from there after the next pause; 0 means that it
        // begins anew in an hour.
        engine::Guarded("Looking for unused clubs",
                        [&] { lastClub = Club::ClearUnused(_world, std::exchange(lastClub, 0)); });
        if (lastClub == 0) nextSearch = now + Hour;
    }
}

// Asks the server for the port, since the options may hold 0 for any free one.
std::string Service::Address() const { return fmt::format("http://{}:{}", _host, _server.Port()); }

// The values follow the order of the table's columns. REPLACE overwrites a row with the same key
// where a plain INSERT would fail.
void Service::AddCode(const std::filesystem::path& folder, const std::string& code, int diamonds, int uses) {
    Store(FormerStore(folder), Tables).Run("REPLACE INTO codes VALUES (?, ?, ?)", code, diamonds, uses);
}

void Service::WantLog(const std::filesystem::path& folder, const std::string& account) {
    Store(FormerStore(folder), Tables).Run("REPLACE INTO wanted_logs VALUES (?)", account);
}

} // namespace backend
