/*
 * Puts each wallet operation into a JSON request, waits for DiamondRequest::Send and reads the
 * reply. Get, Cost and Add take the new balance from a successful reply through SetDiamond, so a
 * failed one leaves the known balance alone. Sync and the two delivery routines do not touch it.
 * Apart from FindUndelivered, which returns a list, the routines end with the error that
 * TavoHttpService::State finds in the reply.
 */
#include "platform/wallet/DiamondServiceServer.h"

#include "engine/Log.h"
#include "framework/ForeignJson.h"
#include "framework/net/TavoHttpService.h"
#include "platform/wallet/DiamondRequest.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

using engine::Routine;
using Error = DiamondServiceManager::Error;
using Json = DiamondRequest::Json;
using Tavo::TavoHttpService;

namespace {

// A reply with no count, or a negative one, keeps the balance from before: with 50 diamonds, -1
// gives 50, but 0 gives 0.
int CountOf(const Json& reply, int before) {
    int count = Tavo::MemberOf(reply, "count", before);
    return count < 0 ? before : count;
}

} // namespace

Routine<int> DiamondServiceServer::Get() {
    Json reply = co_await DiamondRequest::Send("/diamond/get", Json::object());
    int error = TavoHttpService::State(reply);
    if (error == Error::Succ) SetDiamond(CountOf(reply, Diamond()));
    co_return error;
}

Routine<int> DiamondServiceServer::Cost(std::string operateId, int cost, int reason, int clubId) {
    constexpr int WhenSent = 0; // DiamondRequest enters the time in its place
    Json request = {
        {"cost", cost}, {"reason", reason}, {"operate_id", operateId}, {"time", WhenSent}, {"ext", operateId}};
    if (clubId != 0) request["club"] = clubId;
    Json reply = co_await DiamondRequest::Send("/diamond/cost", request);
    int error = TavoHttpService::State(reply);
    // The id goes out twice, and the reply must bring it back in ext. If it does not, the cost
    // counts as failed and the balance in that reply is not taken over.
    if (error == Error::Succ && Tavo::MemberOf(reply, "ext", std::string()) != operateId) {
        engine::LogError("Check Operate Id Failed!");
        error = Error::Unknown;
    }
    if (error == Error::Succ) SetDiamond(CountOf(reply, Diamond()));
    co_return error;
}

Routine<int> DiamondServiceServer::Add(int scene, std::string operationId, int count) {
    Json request = {{"count", count}, {"operate_id", operationId}, {"scene", scene}};
    Json reply = co_await DiamondRequest::Send("/diamond/add", request);
    int error = TavoHttpService::State(reply);
    if (error == Error::Succ) SetDiamond(CountOf(reply, Diamond()));
    co_return error;
}

Routine<int> DiamondServiceServer::Sync(int count) {
    Json request = {{"count", count}};
    Json reply = co_await DiamondRequest::Send("/diamond/sync", request);
    co_return TavoHttpService::State(reply);
}

Routine<std::vector<WalletPort::Purchase>> DiamondServiceServer::FindUndelivered(int clubId) {
    Json request = {{"club", clubId}};
    Json reply = co_await DiamondRequest::Send("/diamond/deliveries", request);
    std::vector<WalletPort::Purchase> purchases;
    // The reason is the operation's number as IAPManager sent it when paying, so it is cast
    // straight back.
    for (const auto& row : reply.value("purchases", Json::array()))
        purchases.push_back({Tavo::MemberOf(row, "operate_id", std::string()),
                             static_cast<IAPOperation>(Tavo::MemberOf(row, "reason", 0)),
                             Tavo::MemberOf(row, "cost", 0)});
    co_return purchases;
}

Routine<int> DiamondServiceServer::SetDelivered(std::string operateId) {
    Json request = {{"operate_id", operateId}};
    Json reply = co_await DiamondRequest::Send("/diamond/delivered", request);
    co_return TavoHttpService::State(reply);
}

} // namespace Kickvale
