#include "backend/requests/Requests.h"
#include "backend/versus/Club.h"

#include "framework/Codecs.h"
#include "framework/TimeUtils.h"

namespace backend {

namespace {

constexpr int SessionIsOver = 1002, BoundElsewhere = 10001, NotBound = 10002, Refused = 10003;

// The account to which the outside account of this request is bound.
std::optional<std::string> FindBound(const Request& request) {
    return request.world.store.Find<std::string>("SELECT account FROM logins WHERE type = ? AND user = ?", request.type,
                                                 request.Text("UserId"));
}

std::string NewSession(Store& store, const std::string& account) {
    std::string session = Tavo::CodecUtils::Hex(Tavo::CodecUtils::RandomBytes(16));
    store.Run("INSERT INTO accounts (id, session) VALUES (?1, ?2) ON CONFLICT DO UPDATE SET session = ?2", account,
              session);
    return session;
}

} // namespace

// A game without an account gets the bound one, if the service trusts logins. A game that has an account is refused
// when another one is bound.
Reply LoginAccount(const Request& request) {
    Store& store = request.world.store;
    std::optional<std::string> account = FindBound(request);
    if (!account) return {NotBound};
    std::string own = request.Text("AccountId");
    if (own.empty() ? !request.world.trustsLogins : own != *account) return {Refused};
    std::string device = store.Find<std::string>("SELECT device FROM accounts WHERE id = ?", *account).value_or("");
    return {.members = {{"DeviceId", device}, {"AccountId", *account}, {"Session", NewSession(store, *account)}}};
}

Reply BindAccount(const Request& request) {
    Store& store = request.world.store;
    std::string account = request.Account("AccountId"), device = request.Text("DeviceId"),
                user = request.Text("UserId");
    if (user.empty()) throw BadInput("nobody is to be bound");
    if (FindBound(request).value_or(account) != account) return {BoundElsewhere};
    store.Run("INSERT INTO accounts (id, device) VALUES (?1, ?2) ON CONFLICT DO UPDATE SET device = ?2", account,
              device);
    store.Run("REPLACE INTO logins VALUES (?, ?, ?, ?)", request.type, user, request.Text("Name"), account);
    return {};
}

Reply UnbindAccount(const Request& request) {
    std::string account = request.Account("AccountId");
    int count = request.world.store.Run("DELETE FROM logins WHERE type = ? AND user = ? AND account = ?", request.type,
                                        request.Text("UserId"), account);
    return {count > 0 ? State::Done : NotBound};
}

Reply CheckBinding(const Request& request) {
    std::optional<std::string> account = FindBound(request);
    if (!account) return {NotBound};
    std::string own = request.Text("AccountId");
    return {own.empty() || own == *account ? State::Done : BoundElsewhere};
}

Reply CheckSession(const Request& request) {
    auto session = request.world.store.Find<std::string>("SELECT session FROM accounts WHERE id = ?",
                                                         request.Account("AccountId"));
    return {session == request.Id("Session") ? State::Done : SessionIsOver};
}

Reply ResetSession(const Request& request) {
    return {.members = {{"Session", NewSession(request.world.store, request.Account("AccountId"))}}};
}

// Games report every few minutes that an account is played. Only accounts with a login have a row. The time is for
// the service's owner; no request reads it.
Reply TickAccount(const Request& request) {
    request.world.store.Run("UPDATE accounts SET played = ? WHERE id = ?", Tavo::TimeUtils::Now(),
                            request.Account("accountId"));
    return {};
}

// Deletes everything that the service knows of an account.
Reply DeleteAccount(const Request& request) {
    std::string account = request.Account("AccountId"), owner = request.Id("Copies", 32);
    for (const char* statement :
         {"DELETE FROM logins WHERE account = ?", "DELETE FROM accounts WHERE id = ?",
          "DELETE FROM wallets WHERE account = ?", "DELETE FROM operations WHERE account = ?",
          "DELETE FROM deliveries WHERE account = ?", "DELETE FROM careers WHERE account = ?",
          "DELETE FROM wanted_logs WHERE account = ?", "DELETE FROM events WHERE instr(text, ?) > 0"})
        request.world.store.Run(statement, account);
    // Reports about play name only the device, not the account.
    if (request.Has("DeviceId"))
        request.world.store.Run("DELETE FROM events WHERE instr(text, ?) > 0", request.Id("DeviceId", 32));
    World& world = request.world;
    world.versus.InTransaction([&] { Club::DeleteOf(world, account); });
    Store& copies = world.copies;
    return copies.InTransaction([&] {
        DeleteCopies(copies, owner);
        copies.Run("DELETE FROM logs WHERE account = ?", account);
        return Reply();
    });
}

} // namespace backend
