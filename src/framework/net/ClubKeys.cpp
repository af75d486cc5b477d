#include "framework/net/ClubKeys.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/Ports.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"

#include <map>

namespace Tavo {

using engine::Routine;
using Json = TavoHttpService::Json;

namespace {

constexpr int SecondsToAnswer = 3;
constexpr size_t SecretLetters = 64; // in a device's id; older ids are shorter, and were the key at every service
constexpr size_t Beginning = 8;      // letters of a key that a service needs to find it; too few to guess the rest

std::string Account() {
    RecordPort* records = RecordPort::Find();
    return records ? records->GetAccountId() : "";
}

std::string Device() {
    AccountPort* accounts = AccountPort::Find();
    return accounts ? accounts->GetLocalDeviceId() : "";
}

Routine<int> AskForState(std::string url, Json request = Json::object()) {
    Json reply = co_await TavoHttpService::SyncRequestVersus(url, std::move(request));
    co_return TavoHttpService::State(reply);
}

// Every version of the service tells the time.
engine::Later<HttpResponse> AskTime(const std::string& service) {
    return HttpService::AsyncGet(service + "/versus/GetSysTime/", SecondsToAnswer);
}

struct Claims {
    std::optional<ClubKeys::Claim> open;
    std::map<ClubKeys::Claim, bool> answers;
};
Claims& GetClaims() {
    static Claims claims;
    return claims;
}

enum class Truth { No, Unknown, Yes };

// Without the player's answer, only what happens on this machine is sure. The game's own service has no lasting address,
// and its owner may also have joined it by an address, as guests do. At any other former address even an error is an
// answer: a service is still there, so it has not moved.
Routine<Truth> Judge(ClubKeys::Claim claim) {
    const auto& [service, former] = claim;
    auto answer = GetClaims().answers.find(claim);
    if (answer != GetClaims().answers.end()) co_return answer->second ? Truth::Yes : Truth::No;
    auto isHere = [](const std::string& address) { return address.empty() || ServiceChoice::IsHere(address); };
    if (service.empty() || former.empty()) co_return isHere(service) && isHere(former) ? Truth::Yes : Truth::No;
    if (ServiceChoice::IsSameService(former, service)) co_return Truth::Yes;
    if (former == service || ServiceChoice::HasTlsNow(former, service)) co_return Truth::Unknown;
    HttpResponse reply = co_await AskTime(former);
    co_return reply.status == 0 ? Truth::Unknown : Truth::No;
}

// What the game has noted about a club, its service's first address, follows it to the new address. An earlier version
// has noted a number instead.
void CopyNote(const ClubKeys::Claim& claim) {
    using engine::Settings;
    std::string former = ClubKeys::NoteAt(claim.former), present = ClubKeys::NoteAt(claim.service);
    if (former == present || !Settings::Has(former)) return;
    Settings::SetText(present, Settings::GetText(former, claim.former));
    Settings::Save(); // the game may die before it hears that the club has moved
}

// Sends a former key only to a service that has proved that it knows this key, and that is surely the right one.
Routine<int> RenewOne(std::string service, ClubKeys::Claim claim, std::string key, bool isSure) {
    std::string question = CodecUtils::Hex(CodecUtils::RandomBytes(16));
    Json request = {{"beginning", key.substr(0, Beginning)}, {"question", question}};
    Json reply = co_await TavoHttpService::SyncRequestVersus(service + "/versus/User/find", std::move(request));
    int found = TavoHttpService::State(reply);
    if (found == TavoHttpService::Error::UNKNOWN) {
        HttpResponse time = co_await AskTime(service);
        if (time.ok) co_return ClubKeys::State::TooOld;
    }
    if (found != ClubKeys::State::Done) co_return found;
    Json answer;
    engine::Guarded("Reading a service's proof", [&] { answer = ReadForeignJson(TavoHttpService::Message(reply)); });
    std::string proof = CodecUtils::Hex(CodecUtils::HmacSha256(key, question));
    if (MemberOf(answer, "proof", std::string()) != proof) co_return ClubKeys::State::NoClub;
    if (!isSure) co_return ClubKeys::State::MustAsk;
    CopyNote(claim);
    Json move = {{"formerKey", key}, {"formerSeat", Platform::GetDeviceId()}};
    move["accountId"] = ClubKeys::AccountAt(claim.service);
    co_return co_await AskForState(service + "/versus/User/move", std::move(move));
}

// Deletes the club at a service. Asks for the club first, because a service lets only the device that
// has asked for the club last delete it.
Routine<int> Delete(std::string service) {
    int state = co_await AskForState(service + "/versus/User/get");
    if (state == ClubKeys::State::NoClub) {
        state = co_await ClubKeys::Renew(service);
        if (state == ClubKeys::State::Done) state = co_await AskForState(service + "/versus/User/get");
    }
    if (state == ClubKeys::State::Done) state = co_await AskForState(service + "/versus/User/delete");
    co_return state;
}

} // namespace

// The account is part of the key, because earlier versions sent the device's id to every service.
std::string ClubKeys::KeyAt(const std::string& service) {
    std::string account = Account(), device = Device();
    if (account.empty() || device.empty()) return "";
    return CodecUtils::Hex(CodecUtils::HmacSha256(account, device + " " + service));
}

std::string ClubKeys::NoteAt(const std::string& service) {
    return "VersusClub" + KeyAt(service).substr(0, Beginning); // too few letters to open the club
}

std::vector<std::string> ClubKeys::Services() {
    std::vector<std::string> services = ServiceChoice::KnownServices(); // these have the present one too
    services.push_back("");                                             // the game's own
    std::ranges::copy(ServiceChoice::KnownBackends(), std::back_inserter(services));
    return services;
}

Routine<int> ClubKeys::Renew(std::string service) {
    std::string present = ServiceChoice::ServiceOf(service + "/versus/");
    std::string ofOlderGame = Device().size() < SecretLetters ? Device() : "";
    for (const std::string& former : Services()) {
        std::string key = former == present ? ofOlderGame : KeyAt(former);
        if (key.size() <= Beginning) continue;
        Claim claim{present, former};
        Truth truth = co_await Judge(claim);
        if (truth == Truth::No) continue;
        int state = co_await RenewOne(service, claim, key, truth == Truth::Yes);
        if (state == State::MustAsk) GetClaims().open = claim;
        if (state != State::NoClub) co_return state;
    }
    co_return State::NoClub;
}

const std::optional<ClubKeys::Claim>& ClubKeys::OpenClaim() { return GetClaims().open; }

void ClubKeys::AnswerClaim(bool isTrue) {
    if (auto claim = std::exchange(GetClaims().open, {})) GetClaims().answers[*claim] = isTrue;
}

std::string ClubKeys::AccountAt(const std::string& service) {
    bool isJoined = std::ranges::count(ServiceChoice::KnownServices(), service) > 0;
    return isJoined ? KeyAt(service) : Account();
}

Routine<std::vector<std::string>> ClubKeys::DeleteClubs(bool mayAskOthers) {
    std::vector<std::string> left;
    for (const std::string& service : ServiceChoice::KnownServices()) {
        int state = TavoHttpService::Error::UNKNOWN;
        if (mayAskOthers || ServiceChoice::IsHere(service)) state = co_await Delete(service);
        if (state != State::Done && state != State::NoClub) left.push_back(service);
    }
    co_return left;
}

} // namespace Tavo
