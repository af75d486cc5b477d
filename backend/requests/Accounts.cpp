#include "backend/requests/Requests.h"

#include "framework/Codecs.h"

namespace backend {

namespace {

constexpr int NoAccount = 10002, NotYours = 10003;

std::string NewSession(Store& store, const std::string& account) {
    std::string session = Tavo::CodecUtils::Hex(Tavo::CodecUtils::RandomBytes(16));
    store.Run("INSERT INTO accounts VALUES (?1, '', ?2) ON CONFLICT DO UPDATE SET session = ?2", account, session);
    return session;
}

} // namespace

// Finds the account that an outside account is bound to. A game that has an account already may only meet its own.
Reply LoginAccount(const Request& request) {
    Store& store = request.world.store;
    auto rows = store.Read<std::string, std::string>(
        "SELECT accounts.id, device FROM logins JOIN accounts ON accounts.id = account WHERE type = ? AND user = ?",
        request.type, request.Text("UserId"));
    if (rows.empty()) return {NoAccount};
    auto& [account, device] = rows[0];
    std::string own = request.Text("AccountId");
    if (own.empty() ? !request.world.trustsLogins : own != account) return {NotYours};
    return {.members = {{"DeviceId", device}, {"AccountId", account}, {"Session", NewSession(store, account)}}};
}

} // namespace backend
