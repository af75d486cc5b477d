#include "backend/requests/Requests.h"

#include "data/constants/IAPConst.h"
#include "framework/TimeUtils.h"

namespace backend {

using Kickvale::IAPConst;
using Tavo::TimeUtils;

namespace {

constexpr int TryLater = 101, NotEnough = 103, AlreadyDone = 107, CodeIsUsed = 122;

// The service's own operations. Games cannot use their ids, which hold a blank, nor their reason.
constexpr int OwnReason = -1;
constexpr const char* FormerDiamonds = "former diamonds";
std::string OfCode(const std::string& code) { return "code " + code; }

// The goods of a purchase for a club. A device that fetches them puts them into the club's record; when that record is
// stored, they have arrived. From `Fetched` on, the diamonds are not paid back any more.
enum Delivery { None = -1, Paid, Fetched, Arrived };

// An account's diamonds and their changes. Each request is one transaction, so no change is ever half done. Days follow
// the clock of the service's machine.
class Wallet {
public:
    // Also opens the wallet of a new account, and adds the diamonds of a new day.
    explicit Wallet(const Request& request) : _world(request.world), _account(request.Account("account_id")) {
        auto rows =
            _world.store.Read<int64_t, int64_t>("SELECT diamonds, day FROM wallets WHERE account = ?", _account);
        auto [diamonds, day] = rows.empty() ? std::tuple(int64_t{_world.settings.new_wallet}, int64_t{0}) : rows[0];
        _diamonds = diamonds;
        if (day == _today) return;
        if (!rows.empty() && day < _today) _diamonds = std::max(_diamonds, WithNewDay());
        Save(); // also when the saved day is still to come, which a wrong clock has caused: it counts as today
    }

    bool Has(int64_t diamonds) const { return _diamonds >= diamonds; }

    // What an operation added or, below 0, cost.
    std::optional<int64_t> Find(const std::string& operation) const {
        return _world.store.Find<int64_t>("SELECT diamonds FROM operations WHERE account = ? AND id = ?", _account,
                                          operation);
    }

    // Whether games may still add this number of diamonds today.
    bool MayAdd(int64_t diamonds) const {
        auto added = _world.store.Find<int64_t>(
            "SELECT total(diamonds) FROM operations WHERE account = ? AND day = ? AND diamonds > 0 AND reason <> ?",
            _account, _today, OwnReason);
        return *added + diamonds <= _world.settings.added_a_day;
    }

    void Change(const std::string& operation, int64_t change, int64_t reason) {
        _diamonds += change;
        _world.store.Run("INSERT INTO operations VALUES (?1, ?2, ?3, ?4, ?5)"
                         "ON CONFLICT DO UPDATE SET diamonds = diamonds + ?3",
                         _account, operation, change, reason, _today);
        Save();
    }

    // Pays a failed purchase back, but never more than it cost. A request for the same purchase that arrives later
    // costs nothing any more.
    int PayBack(const std::string& operation, int64_t diamonds) {
        std::string purchase = operation.substr(0, operation.size() - IAPConst::PAID_BACK.size());
        if (FindDelivery(purchase) >= Fetched) return AlreadyDone;
        _world.store.Run("DELETE FROM deliveries WHERE account = ? AND id = ?", _account, purchase);
        int64_t paid = -Find(purchase).value_or(0);
        if (paid > 0) Change(purchase, std::min(paid, diamonds), OwnReason);
        Change(operation, 0, OwnReason);
        return paid > 0 ? State::Done : AlreadyDone;
    }

    // Purchases for a club.
    int64_t FindDelivery(const std::string& purchase) const {
        return _world.store
            .Find<int64_t>("SELECT state FROM deliveries WHERE account = ? AND id = ?", _account, purchase)
            .value_or(None);
    }
    void BeginDelivery(const std::string& purchase, int64_t club) {
        _world.store.Run("INSERT INTO deliveries VALUES (?, ?, ?, ?) ON CONFLICT DO NOTHING", _account, purchase, club,
                         Paid);
    }
    void EndDelivery(const std::string& purchase) {
        _world.store.Run("UPDATE deliveries SET state = ? WHERE account = ? AND id = ?", Arrived, _account, purchase);
    }
    Json FetchDeliveries(int64_t club) {
        _world.store.Run("UPDATE deliveries SET state = ? WHERE account = ? AND club = ? AND state = ?", Fetched,
                         _account, club, Paid);
        Json list = Json::array();
        for (const auto& [id, reason, diamonds] : _world.store.Read<std::string, int64_t, int64_t>(
                 "SELECT id, reason, diamonds FROM deliveries JOIN operations USING (account, id) "
                 "WHERE account = ? AND club = ? AND state = ?",
                 _account, club, Fetched))
            list.push_back({{"operate_id", id}, {"reason", reason}, {"cost", -diamonds}});
        return list;
    }

    Reply Answer(int state = State::Done, const std::string& ext = "") const {
        return {state, {{"time", TimeUtils::Now()}, {"account_id", _account}, {"count", _diamonds}, {"ext", ext}}};
    }

private:
    int64_t WithNewDay() const {
        return std::min<int64_t>(_diamonds + _world.settings.every_day, _world.settings.every_day_until);
    }
    void Save() { _world.store.Run("REPLACE INTO wallets VALUES (?, ?, ?)", _account, _diamonds, _today); }

    World& _world;
    std::string _account;
    int64_t _today = TimeUtils::TimeOfToday(), _diamonds = 0;
};

} // namespace

Reply GetDiamonds(const Request& request) { return Wallet(request).Answer(); }

// A purchase that is sent again is not paid twice. If its price has risen meanwhile, the difference is paid.
Reply CostDiamonds(const Request& request) {
    Wallet wallet(request);
    int64_t cost = request.Number("cost", 1), reason = request.Number("reason", 0);
    std::string operation = request.Id("operate_id");
    if (wallet.Find(operation + std::string(IAPConst::PAID_BACK)) || wallet.FindDelivery(operation) >= Fetched)
        return wallet.Answer(AlreadyDone, operation);
    int64_t paid = -wallet.Find(operation).value_or(0);
    if (paid < 0) throw BadInput("this operation added diamonds");
    if (!wallet.Has(cost - paid)) return wallet.Answer(NotEnough, operation);
    if (cost > paid) wallet.Change(operation, paid - cost, reason);
    if (request.Has("club")) wallet.BeginDelivery(operation, request.Number("club", 1));
    return wallet.Answer(State::Done, operation);
}

// The purchases for a club whose goods have not arrived, also those that another device has paid.
Reply GetDeliveries(const Request& request) {
    Wallet wallet(request);
    Json purchases = wallet.FetchDeliveries(request.Number("club", 1));
    Reply reply = wallet.Answer();
    reply.members["purchases"] = std::move(purchases);
    return reply;
}

Reply EndDelivery(const Request& request) {
    Wallet wallet(request);
    wallet.EndDelivery(request.Id("operate_id"));
    return wallet.Answer();
}

Reply AddDiamonds(const Request& request) {
    Wallet wallet(request);
    int64_t count = request.Number("count", 1), scene = request.Number("scene", 0);
    std::string operation = request.Id("operate_id");
    if (wallet.Find(operation)) return wallet.Answer(AlreadyDone);
    if (operation.ends_with(IAPConst::PAID_BACK)) return wallet.Answer(wallet.PayBack(operation, count));
    if (!wallet.MayAdd(count)) return wallet.Answer(TryLater);
    wallet.Change(operation, count, scene);
    return wallet.Answer();
}

// Adds the diamonds that a device kept before it had a wallet: once, and no more than games may add in a day.
Reply SyncDiamonds(const Request& request) {
    Wallet wallet(request);
    int64_t count = std::min<int64_t>(request.Number("count", 0), request.world.settings.added_a_day);
    if (!wallet.Find(FormerDiamonds)) wallet.Change(FormerDiamonds, count, OwnReason);
    return wallet.Answer();
}

Reply RedeemCode(const Request& request) {
    Wallet wallet(request);
    std::string code = request.Text("redeem");
    request.world.shares.Count(request.address, Shares::TriedCode); // nobody can guess one
    Store& store = request.world.store;
    std::optional<int64_t> diamonds = store.Find<int64_t>("SELECT diamonds FROM codes WHERE code = ?", code);
    if (!diamonds) return wallet.Answer(State::BadInput);
    bool isUsed = wallet.Find(OfCode(code)) ||
                  store.Run("UPDATE codes SET uses = uses - 1 WHERE code = ? AND uses > 0", code) == 0;
    if (isUsed) return wallet.Answer(CodeIsUsed);
    wallet.Change(OfCode(code), *diamonds, OwnReason);
    return wallet.Answer();
}

} // namespace backend
