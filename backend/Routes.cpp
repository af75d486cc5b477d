/*
 * Decides which function answers a request and carries the request there and the reply back.
 * Route::Find walks a constant table from the top and hands out the first row whose method and
 * path pattern fit. The caller takes the wildcard's part with TypeIn, puts it into the request and
 * calls Answer on the same row. Answer opens the row's envelope, runs the function, inside a
 * change of the row's store if it has one, and closes the envelope around the reply. Faults in the
 * input become replies too, while other exceptions go on to the caller.
 */
#include "backend/Routes.h"

#include "backend/requests/Requests.h"
#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

namespace backend {

namespace {

// In bytes: 2 << 10 is 2048 for an event, far below the usual 1 << 20, and 2 << 20 is 2,097,152
// for a log, twice the usual.
constexpr size_t LongestEvent = 2 << 10, LongestLog = 2 << 20;

// A season of twenty clubs with the largest squads and the longest names has 2.7 MB, as each of its tables may list all
// men. The web server of docs/service.md allows no more than this either.
constexpr size_t LongestSeason = 3 << 20;

constexpr Route Table[] = {
    {"GET", "/time.php", Envelopes::None, GetTime},
    {"GET", "/online/football/environment.php", Envelopes::None, GetEnvironment},
    {"GET", "/is_chinese_ip.php", Envelopes::None, CheckRegion},
    {"GET", "/realname_verify.php", Envelopes::None, VerifyRealName},
    {"GET", "/anti_addiction.php", Envelopes::None, CheckPlayTime},
    {"POST", "/api/config/recruit", Envelopes::Game, GetRecruitText},

    {"POST", "/Account/Session/Check", Envelopes::Account, CheckSession},
    {"POST", "/Account/Session/Reset", Envelopes::Account, ResetSession},
    {"POST", "/Account/Delete", Envelopes::Account, DeleteAccount},
    {"POST", "/Account/*/Login", Envelopes::Account, LoginAccount},
    {"POST", "/Account/*/Bind", Envelopes::Account, BindAccount},
    {"POST", "/Account/*/Unbind", Envelopes::Account, UnbindAccount},
    {"POST", "/Account/*/CheckBind", Envelopes::Account, CheckBinding},
    {"GET", "/account/tick", Envelopes::None, TickAccount},

    {"POST", "/diamond/get", Envelopes::Wallet, GetDiamonds},
    {"POST", "/diamond/cost", Envelopes::Wallet, CostDiamonds},
    {"POST", "/diamond/deliveries", Envelopes::Wallet, GetDeliveries},
    {"POST", "/diamond/delivered", Envelopes::Wallet, EndDelivery},
    {"POST", "/diamond/add", Envelopes::Wallet, AddDiamonds},
    {"POST", "/diamond/sync", Envelopes::Wallet, SyncDiamonds},
    {"POST", "/diamond/redeem", Envelopes::Redeem, RedeemCode},

    {"POST", "/storage/save", Envelopes::None, SaveCopy, nullptr, Route::LongestCopy},
    {"POST", "/storage/saveZip", Envelopes::None, SaveCopies, nullptr, Route::LongestCopy},
    {"GET", "/storage/load", Envelopes::None, LoadCopy},

    {"GET", "/versus/GetSysTime/", Envelopes::None, GetServiceTime},
    {"POST", "/versus/User/get", Envelopes::Versus, GetVersusUser, &World::versus},
    {"POST", "/versus/User/save", Envelopes::Versus, SaveVersusUser, &World::versus},
    {"POST", "/versus/User/find", Envelopes::Versus, FindFormerClub, &World::versus},
    {"POST", "/versus/User/move", Envelopes::Versus, MoveClub, &World::versus},
    {"POST", "/versus/User/delete", Envelopes::Versus, DeleteVersusUser, &World::versus},
    {"POST", "/versus/Club/create", Envelopes::Versus, CreateClub, &World::versus},
    {"POST", "/versus/Club/save", Envelopes::Versus, SaveClub, &World::versus},
    {"POST", "/versus/Club/getClubs", Envelopes::Versus, GetClubs, nullptr},
    {"POST", "/versus/UserData/get", Envelopes::Versus, GetUserData, &World::versus},
    {"POST", "/versus/UserData/save", Envelopes::Versus, SaveUserData, &World::versus},
    {"POST", "/versus/Legend/get", Envelopes::Versus, GetLegend, &World::versus},
    {"POST", "/versus/Legend/save", Envelopes::Versus, SaveLegend, &World::versus},
    {"POST", "/versus/Enroll/enroll", Envelopes::Versus, EnrollClub, &World::versus},
    {"POST", "/versus/Enroll/withdraw", Envelopes::Versus, WithdrawClub, &World::versus},
    {"POST", "/versus/Season/get", Envelopes::Versus, GetSeason, nullptr},
    {"POST", "/versus/Season/save", Envelopes::Versus, SaveSeason, &World::versus, LongestSeason},
    {"POST", "/versus/Season/getSchedule", Envelopes::Versus, GetSchedule, nullptr},
    {"POST", "/versus/Season/saveSchedule", Envelopes::Versus, SaveSchedule, nullptr, LongestSeason},
    {"POST", "/versus/Robot/addClubs", Envelopes::Versus, AddRobots, &World::versus},
    {"POST", "/versus/Robot/group", Envelopes::Versus, GroupRobots, &World::versus},
    {"POST", "/versus/Robot/clear", Envelopes::Versus, ClearRobots, &World::versus},

    {"POST", "/football/rank/versus_*/Sync", Envelopes::Ranking, AddTitle, &World::versus},
    {"POST", "/football/rank/versus_*/Get", Envelopes::Ranking, GetTitles, &World::versus},
    {"POST", "/football/rank/*/Sync", Envelopes::Ranking, AddToRanking},
    {"POST", "/football/rank/*/Get", Envelopes::Ranking, GetRanking},

    {"POST", "/api/appevent", Envelopes::Game, TakeEvent, &World::store, LongestEvent},
    {"POST", "/wechat/userinfo/Upload", Envelopes::Game, TakeEvent, &World::store, LongestEvent},
    {"POST", "/api/upload.php", Envelopes::None, TakeLog, nullptr, LongestLog},
    {"POST", "/api/config/upload_log", Envelopes::Game, IsLogWanted},
    {"POST", "/api/config/upload_log/complete", Envelopes::Game, LogIsSent},
};

// The part of the path that stands for the "*", empty when the pattern has no "*"; nothing when the path does not
// match.
std::optional<std::string_view> Match(std::string_view pattern, std::string_view path) {
    size_t star = pattern.find('*');
    if (star == pattern.npos) return pattern == path ? std::optional(std::string_view()) : std::nullopt;
    std::string_view start = pattern.substr(0, star), end = pattern.substr(star + 1);
    // The "*" counts in the pattern's size, so it must stand for at least one character. This also
    // keeps start and end from overlapping: "/Account/Bind" starts with "/Account/" and ends with
    // "/Bind", but both use the same slash, and its 13 characters less 14 would wrap around in the
    // subtraction below.
    if (path.size() < pattern.size() || !path.starts_with(start) || !path.ends_with(end)) return {};
    std::string_view type = path.substr(star, path.size() - start.size() - end.size());
    // The "*" covers a single part: "/Account/a/b/Bind" would leave "a/b" and does not match.
    return type.find('/') == type.npos ? std::optional(type) : std::nullopt;
}

} // namespace

// Null when no row fits. The table lives as long as the program, so the pointer may be kept.
const Route* Route::Find(std::string_view method, std::string_view path) {
    // A pattern without "*" matches with an empty text; the optional still holds a value, so this
    // counts as found.
    for (const Route& route : Table)
        if (route.method == method && Match(route.path, path)) return &route;
    return nullptr;
}

// The result points into `address` and must not outlive it. It is empty both for a pattern without
// "*" and for an address that does not fit.
std::string_view Route::TypeIn(std::string_view address) const { return Match(path, address).value_or(""); }

std::string Route::Answer(Request& request) const {
    // Here no fault is caught: a BadInput reaches the caller, who has to answer it. The request
    // keeps the members that the caller has set.
    if (!envelope.data) return envelope.Close(answer(request));
    // Replaces the members that the caller has set. It stands before the try, so an exception from
    // opening the body goes to the caller and is not put into an envelope.
    request.members = envelope.Open(request.body);
    try {
        // In a transaction of its own: what a new league takes counts for nobody.
        if (store == &World::versus) League::FormDue(request);
        auto work = [&] { return answer(request); };
        return envelope.Close(store ? request.Change(request.world.*store, work) : work());
    } catch (const BadInput& fault) {
        return envelope.Close({fault.state, Json::object(), fault.what()});
    } catch (const std::invalid_argument& fault) {
        // Such an exception brings no state of its own, unlike BadInput, so it gets the general
        // one.
        return envelope.Close({State::BadInput, Json::object(), fault.what()});
    }
}

} // namespace backend
