/*
 * Signs a request, posts it when no other is under way, and checks the signature of the answer.
 * Send builds the text and takes the lock, and Open turns the reply into an object. All failures
 * that Open meets end as an empty object, so callers have one case to test.
 */
#include "platform/wallet/DiamondRequest.h"

#include "data/common/PlatformPorts.h"
#include "engine/Log.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/TimeUtils.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Json = DiamondRequest::Json;
using Tavo::HttpService;
using Tavo::ServiceChoice;
using Tavo::TavoHttpService;

namespace {

constexpr int timeout = 10;

Json Open(const Tavo::HttpResponse& reply) {
    if (!reply.ok) return Json::object();
    try {
        Json envelope = Tavo::ReadForeignJson(reply.text);
        // The answer travels as a string inside the envelope, because the signature covers its
        // exact text. It is parsed only after the signature has matched.
        std::string text = envelope.at("json").get<std::string>();
        if (envelope.at("sign") != TavoHttpService::Sign(text)) throw std::runtime_error("Check Sign Failed!");
        Json answer = Tavo::ReadForeignJson(text);
        // Valid JSON of another kind, such as a list, also ends as the empty object below.
        if (answer.is_object()) return answer;
    } catch (const std::exception& error) {
        engine::LogError("Catch Exception: {}", error.what());
    }
    return Json::object();
}

// Sends one request at a time: every answer holds the balance, and an older one must not come last.
class RequestLock {
public:
    ~RequestLock() {
        // A request that ends while still waiting must not free the lock that another one holds.
        if (_isMine) _isTaken = false;
    }
    engine::Routine<> Wait() {
        while (_isTaken) co_await engine::NextFrame();
        // No wait lies between the test and this line, so two routines on the same thread cannot
        // both take the lock.
        _isTaken = _isMine = true;
    }

private:
    static inline bool _isTaken = false;
    bool _isMine = false;
};

} // namespace

engine::Routine<Json> DiamondRequest::Send(std::string path, Json members) {
    std::string account = RecordManager::Instance().GetAccountId();
    if (account.empty()) co_return Json::object();
    Json request = {{"package_name", Tavo::Platform::GetPackageName()}, {"account_id", account}};
    request.update(members);
    // Set after the update, so that members cannot replace it.
    request["time"] = Tavo::TimeUtils::Now();
    std::string text = Tavo::WriteJson(request);
    std::string body = Json{{"sign", TavoHttpService::Sign(text)}, {"json", text}}.dump();

    // Held until the routine ends, so it covers the second attempt too.
    RequestLock lock;
    co_await lock.Wait();
    Tavo::HttpResponse reply = co_await HttpService::AsyncPost(ServiceChoice::Backend(path), body, timeout);
    if (reply.status == 0 && ServicePort::Find()) {
        bool isBack = co_await ServicePort::Find()->WaitForReplacement();
        // Sends the same body, and so the same id and signature. There is no third attempt.
        if (isBack) reply = co_await HttpService::AsyncPost(ServiceChoice::Backend(path), body, timeout);
    }
    co_return Open(reply);
}

} // namespace Kickvale
