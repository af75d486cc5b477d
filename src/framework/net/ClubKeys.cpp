#include "framework/net/ClubKeys.h"

#include "engine/core/Log.h"
#include "framework/Codecs.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/Ports.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"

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
Routine<bool> IsAnswering(std::string service) {
    HttpResponse reply = co_await HttpService::AsyncGet(service + "/versus/GetSysTime/", SecondsToAnswer);
    co_return reply.ok;
}

// Whether `service` may be the one that had the address `former`. A service that still answers at `former` is
// usually another one. The game's own service has no lasting address, and its owner may also have joined it
// by an address, as guests do.
Routine<bool> HasMoved(std::string former, std::string service) {
    if (former.empty() || ServiceChoice::ServiceOf(service).empty())
        co_return (former.empty() || ServiceChoice::IsHere(former)) && ServiceChoice::IsHere(service);
    if (ServiceChoice::MayBeSameService(former, service)) co_return true;
    bool isAnswering = co_await IsAnswering(former);
    co_return !isAnswering;
}

// Sends a former key only to a service that has proved that it knows this key.
Routine<int> RenewOne(std::string service, std::string key) {
    std::string question = CodecUtils::Hex(CodecUtils::RandomBytes(16));
    Json request = {{"beginning", key.substr(0, Beginning)}, {"question", question}};
    Json reply = co_await TavoHttpService::SyncRequestVersus(service + "/versus/User/find", std::move(request));
    int found = TavoHttpService::State(reply);
    if (found == TavoHttpService::Error::UNKNOWN) {
        bool isAnswering = co_await IsAnswering(service);
        if (isAnswering) co_return ClubKeys::State::TooOld;
    }
    if (found != ClubKeys::State::Done) co_return found;
    Json answer;
    engine::Guarded("Reading a service's proof", [&] { answer = ReadForeignJson(TavoHttpService::Message(reply)); });
    std::string proof = CodecUtils::Hex(CodecUtils::HmacSha256(key, question));
    if (MemberOf(answer, "proof", std::string()) != proof) co_return ClubKeys::State::NoClub;
    Json move = {{"formerKey", key}, {"formerSeat", Platform::GetDeviceId()}};
    move["accountId"] = ClubKeys::AccountAt(ServiceChoice::ServiceOf(service));
    int state = co_await AskForState(service + "/versus/User/move", std::move(move));
    co_return state;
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

Routine<int> ClubKeys::Renew(std::string service) {
    std::vector<std::string> keys, services = ServiceChoice::KnownServices();
    bool isOldDevice = Device().size() < SecretLetters;
    if (isOldDevice) keys.push_back(Device());
    services.push_back(""); // the game's own
    std::ranges::copy(ServiceChoice::KnownBackends(), std::back_inserter(services));
    std::string present = ServiceChoice::ServiceOf(service);
    for (const std::string& former : services) {
        if (former == present) continue;
        bool hasMoved = co_await HasMoved(former, service);
        if (hasMoved) keys.push_back(KeyAt(former));
        if (hasMoved || !isOldDevice || present.empty()) continue;
        // A false service could pass the question on to one that has a club under the device's id, and use its proof to
        // get that id from the game. So the other services change their keys first. The game's own service is never
        // false, and while it is used, nothing leaves this machine.
        std::string address = former.empty() ? ServiceChoice::Backend("") : former;
        co_await RenewOne(address, Device());
    }
    int state = State::NoClub;
    for (const std::string& key : keys) {
        if (key.size() <= Beginning || state != State::NoClub) continue;
        state = co_await RenewOne(service, key);
    }
    co_return state;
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
