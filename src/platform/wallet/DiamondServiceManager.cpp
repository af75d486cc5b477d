#include "platform/wallet/DiamondServiceManager.h"

#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "framework/StringUtils.h"
#include "framework/net/TavoHttpService.h"
#include "platform/wallet/DiamondRequest.h"

namespace Kickvale {

using engine::Routine;
using engine::Settings;
using Tavo::TavoHttpService;

namespace {

constexpr const char* DiamondReplaceKey = "___DiamondReplace__"; // additions that the service may lack: "1:id:20|"

int CountOf(const DiamondRequest::Json& reply, int before) {
    int count = Tavo::MemberOf(reply, "count", before);
    return count < 0 ? before : count;
}

} // namespace

void DiamondServiceManager::SetDiamond(int diamond) {
    _isKnown = true;
    if (std::exchange(_diamond, diamond) != diamond) Tavo::EventManager::Dispatch(DiamondChanged, diamond);
}

void DiamondServiceManager::ResetLocalDiamond() {
    _diamond = 0;
    _isKnown = false;
}

void DiamondServiceManager::Start(Routine<int> request, Callback callback) {
    _requests.Start([](Routine<int> request, Callback callback) -> Routine<> {
        int error = co_await request;
        if (callback) callback(error);
    }(std::move(request), std::move(callback)));
}

void DiamondServiceManager::Get(Callback callback) { Start(DoGet(), std::move(callback)); }

Routine<int> DiamondServiceManager::DoGet() {
    auto reply = co_await DiamondRequest::Send("/diamond/get", DiamondRequest::Json::object());
    int error = TavoHttpService::State(reply);
    if (error == Error::Succ) SetDiamond(CountOf(reply, _diamond));
    co_return error;
}

Routine<int> DiamondServiceManager::Cost(std::string operateId, int cost, int reason, int clubId) {
    DiamondRequest::Json request = {{"cost", cost}, {"reason", reason}, {"operate_id", operateId}, {"ext", operateId}};
    if (clubId != 0) request["club"] = clubId;
    auto reply = co_await DiamondRequest::Send("/diamond/cost", request);
    int error = TavoHttpService::State(reply);
    if (error == Error::Succ && Tavo::MemberOf(reply, "ext", std::string()) != operateId) {
        engine::LogError("Check Operate Id Failed!");
        error = Error::Unknown;
    }
    if (error == Error::Succ) SetDiamond(CountOf(reply, _diamond));
    co_return error;
}

Routine<std::vector<WalletPort::Purchase>> DiamondServiceManager::FindUndelivered(int clubId) {
    DiamondRequest::Json request = {{"club", clubId}};
    auto reply = co_await DiamondRequest::Send("/diamond/deliveries", request);
    std::vector<WalletPort::Purchase> purchases;
    for (const auto& row : reply.value("purchases", DiamondRequest::Json::array()))
        purchases.push_back({Tavo::MemberOf(row, "operate_id", std::string()),
                             static_cast<IAPOperation>(Tavo::MemberOf(row, "reason", 0)),
                             Tavo::MemberOf(row, "cost", 0)});
    co_return purchases;
}

void DiamondServiceManager::SetDelivered(const std::string& operateId) {
    auto send = [](DiamondRequest::Json request) -> Routine<int> {
        auto reply = co_await DiamondRequest::Send("/diamond/delivered", request);
        co_return TavoHttpService::State(reply);
    };
    Start(send({{"operate_id", operateId}}), {});
}

void DiamondServiceManager::Add(int scene, std::string operationId, int count, Callback callback) {
    Start(DoAdd(scene, std::move(operationId), count), std::move(callback));
}

Routine<int> DiamondServiceManager::SendAddition(int scene, std::string operationId, int count) {
    DiamondRequest::Json request = {{"count", count}, {"operate_id", operationId}, {"scene", scene}};
    auto reply = co_await DiamondRequest::Send("/diamond/add", request);
    int error = TavoHttpService::State(reply);
    if (error == Error::Succ) SetDiamond(CountOf(reply, _diamond));
    co_return error;
}

Routine<int> DiamondServiceManager::GiveBack(std::string operateId, int cost, int reason) {
    return SendAddition(reason, operateId + "_BACK", cost);
}

Routine<int> DiamondServiceManager::DoAdd(int scene, std::string operationId, int count) {
    std::string entry = fmt::format("{}:{}:{}|", scene, operationId, count);
    std::string missing = Settings::GetText(DiamondReplaceKey);
    if (missing.find(entry) == missing.npos) Settings::SetText(DiamondReplaceKey, missing + entry);

    int error = co_await SendAddition(scene, operationId, count);
    if (error == Error::Succ || error == Error::AlreadyDone) {
        missing = Settings::GetText(DiamondReplaceKey);
        Tavo::StringUtils::ReplaceAll(missing, entry, "");
        Settings::SetText(DiamondReplaceKey, missing);
    }
    co_return error;
}

void DiamondServiceManager::ForgetMissingAdditions() { Settings::Delete(DiamondReplaceKey); }

void DiamondServiceManager::SendMissingAdditions() {
    std::string additions = Settings::GetText(DiamondReplaceKey);
    for (size_t begin = 0, end; (end = additions.find('|', begin)) != additions.npos; begin = end + 1) {
        std::string entry = additions.substr(begin, end - begin);
        size_t first = entry.find(':'), last = entry.rfind(':');
        if (first == last) continue;
        Add(std::atoi(entry.c_str()), entry.substr(first + 1, last - first - 1), std::atoi(entry.c_str() + last + 1));
    }
}

} // namespace Kickvale
