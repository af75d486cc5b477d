#include "backend/requests/Requests.h"

#include "framework/ForeignJson.h"
#include "framework/TimeUtils.h"

namespace backend {

namespace {

constexpr int MostEvents = 10'000, MostLogs = 100;

} // namespace

// Keeps the newest events, for the people who run the service.
Reply TakeEvent(const Request& request) {
    Store& store = request.world.store;
    store.Run("INSERT INTO events (time, text) VALUES (?, ?)", Tavo::TimeUtils::Now(), request.members.dump());
    store.Run("DELETE FROM events WHERE id <= last_insert_rowid() - ?", MostEvents);
    return {};
}

// Keeps the last log of each account. Logs of a failed start name no account and share one row.
Reply TakeLog(const Request& request) {
    Store& copies = request.world.copies;
    return request.Change(copies, [&] {
        copies.Run("REPLACE INTO logs VALUES (?, ?, ?, ?)", request.Text("account_id"), Tavo::TimeUtils::Now(),
                   Tavo::WriteJson(request.members), Bytes{request.body});
        copies.Run("DELETE FROM logs WHERE time < (SELECT time FROM logs ORDER BY time DESC LIMIT 1 OFFSET ?)",
                   MostLogs - 1);
        return Reply();
    });
}

Reply IsLogWanted(const Request& request) {
    bool wanted =
        request.world.store.Find<int64_t>("SELECT 1 FROM wanted_logs WHERE account = ?", request.Account("account_id"))
            .has_value();
    return {.members = {{"index", wanted ? 1 : 0}}};
}

Reply LogIsSent(const Request& request) {
    request.world.store.Run("DELETE FROM wanted_logs WHERE account = ?", request.Account("account_id"));
    return {};
}

} // namespace backend
