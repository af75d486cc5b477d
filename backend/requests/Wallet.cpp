#include "backend/requests/Requests.h"

#include "engine/core/Clock.h"

namespace backend {

namespace {

constexpr int TryLater = 101, NotEnough = 103, AlreadyAdded = 107;

int64_t Now() { return engine::Clock::UnixMilliseconds() / 1000; }

// By the service's own clock, whatever the device says.
int64_t Today() { return (Now() + engine::Clock::ZoneOffset(Now())) / 86'400; }

// An account's diamonds and what became of them. Each request is one transaction, so nothing here is done by half.
class Wallet {
public:
    explicit Wallet(const Request& request) : _world(request.world), _account(request.Account("account_id")) {
        auto rows =
            _world.store.Read<int64_t, int64_t>("SELECT diamonds, day FROM wallets WHERE account = ?", _account);
        if (rows.empty()) {
            diamonds = _world.settings.new_wallet;
            return;
        }
        auto [kept, day] = rows[0];
        diamonds = day < Today() ? std::max<int64_t>(kept, _world.settings.every_day) : kept;
    }

    // What an operation brought or, below 0, cost. Every operation counts once.
    std::optional<int64_t> Find(const std::string& operation) const {
        return _world.store.Find<int64_t>("SELECT diamonds FROM operations WHERE account = ? AND id = ?", _account,
                                          operation);
    }
    int64_t AddedToday() const {
        return *_world.store.Find<int64_t>(
            "SELECT total(max(diamonds, 0)) FROM operations WHERE account = ? AND day = ?", _account, Today());
    }

    void Change(const std::string& operation, int64_t change, int64_t reason) {
        diamonds += change;
        _world.store.Run("INSERT INTO operations VALUES (?1, ?2, ?3, ?4, ?5)"
                         "ON CONFLICT DO UPDATE SET diamonds = diamonds + ?3",
                         _account, operation, change, reason, Today());
        _world.store.Run("REPLACE INTO wallets VALUES (?, ?, ?)", _account, diamonds, Today());
    }

    Reply Answer(int state = State::Done, const std::string& ext = "") const {
        return {state, {{"time", Now()}, {"account_id", _account}, {"count", diamonds}, {"ext", ext}}};
    }

    int64_t diamonds = 0;

private:
    World& _world;
    std::string _account;
};

} // namespace

Reply GetDiamonds(const Request& request) { return Wallet(request).Answer(); }

// A purchase that is sent again was paid, unless it costs more by now: then the rest is.
Reply CostDiamonds(const Request& request) {
    Wallet wallet(request);
    int64_t cost = request.Number("cost", 1);
    std::string operation = request.Id("operate_id");
    int64_t paid = -wallet.Find(operation).value_or(0);
    if (paid < 0) throw BadInput("this operation added diamonds");
    if (cost - paid > wallet.diamonds) return wallet.Answer(NotEnough, operation);
    if (cost > paid) wallet.Change(operation, paid - cost, request.Number("reason"));
    return wallet.Answer(State::Done, operation);
}

Reply AddDiamonds(const Request& request) {
    Wallet wallet(request);
    int64_t count = request.Number("count", 1);
    std::string operation = request.Id("operate_id");
    if (wallet.Find(operation)) return wallet.Answer(AlreadyAdded);
    if (wallet.AddedToday() + count > request.world.settings.added_a_day) return wallet.Answer(TryLater);
    wallet.Change(operation, count, request.Number("scene"));
    return wallet.Answer();
}

} // namespace backend
