/*
 * Sends signed JSON requests by POST and turns each outcome into a JSON reply. A public method
 * picks an Envelope and completes the request with WithPackage or WithPlayer, except SyncRequest,
 * which sends its text as it is. Send then wraps the text with its signature, and Read makes the
 * reply from the response or, after a failure, from the envelope's own member names. State and
 * Message read such a reply in either spelling.
 */
#include "framework/net/TavoHttpService.h"

#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/Codecs.h"
#include "framework/ForeignJson.h"
#include "framework/Keys.h"
#include "framework/Platform.h"
#include "framework/net/ClubKeys.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/Url.h"

namespace Tavo {

using engine::Later;
using Json = TavoHttpService::Json;

namespace {

// How a group of services spells its requests and answers, and the message for a request that failed.
struct Envelope {
    // `data` and `sign` name members of the request, `state` and `message` those of the reply that
    // Read makes up after a failure. `failed` is its text when no exception tells more.
    const char *data, *sign, *state, *message, *failed;
    // Whether a reply that is valid JSON but no object, such as [1], counts as a failure. If not,
    // Read returns an empty value without logging, for which State gives UNKNOWN.
    bool mustBeObject;
    int timeLimit = 10;     // seconds
    bool mayRepeat = false; // see HttpRequest
};
// RequestVersus uses this one too, so it keeps to 10 seconds and is not marked as repeatable.
constexpr Envelope Standard = {"json", "sign", "state", "message", "Request Failed!", true};
// The reply with a season is long. The service does nothing twice when such a request arrives again.
constexpr Envelope Versus = {"json", "sign", "state", "message", "Result Is False", true, 30, true};
constexpr Envelope Account = {"Data", "Sign", "State", "Message", "Result Is False", false};

Json Read(const Envelope& envelope, const std::string& url, bool ok, const std::string& response) {
    std::string problem = envelope.failed;
    try {
        if (ok) {
            Json reply = ReadForeignJson(response);
            if (reply.is_object()) return reply;
            if (!envelope.mustBeObject) return {};
            problem = "the reply is not an object";
        }
    } catch (const std::exception& error) {
        problem = error.what();
    }
    engine::LogError("Catch Exception: {}", Url::ForLog(url));
    engine::LogError("Catch Exception: {}", problem);
    return {{envelope.state, TavoHttpService::Error::UNKNOWN}, {envelope.message, problem}};
}

void Send(const Envelope& envelope, const std::string& url, const std::string& text,
          TavoHttpService::Callback callback) {
    // The request travels as a string inside the body, not as nested JSON, so that the signature
    // covers exactly the characters that are sent.
    Json body = {{envelope.data, text}, {envelope.sign, TavoHttpService::Sign(text)}};
    HttpRequest request{"POST", url, WriteJson(body)};
    request.timeout = envelope.timeLimit;
    request.mayRepeat = envelope.mayRepeat;
    // The lambda holds copies of the envelope, the address and the callback, as the answer may
    // come after Send has returned.
    HttpService::AsyncSend(request,
                           [=](bool ok, const std::string& response) { callback(Read(envelope, url, ok, response)); });
}

Later<Json> Send(const Envelope& envelope, const std::string& url, const std::string& text) {
    Later<Json> reply;
    Send(envelope, url, text, [reply](Json json) { reply.Resolve(std::move(json)); });
    return reply;
}

std::string WithPackage(Json request) {
    // A name that the caller has set stays, whereas WithPlayer overwrites its three members.
    if (!request.contains("package_name")) request["package_name"] = Platform::GetPackageName();
    return WriteJson(request);
}

std::string WithPlayer(const std::string& url, Json request) {
    // The key depends on the service in the address, so a request must be completed for the same
    // `url` that it is sent to.
    request["device_id"] = ClubKeys::KeyAt(ServiceChoice::ServiceOf(url));
    request["seat"] = Platform::GetSeat();
    request["country"] = Platform::GetCountryCode();
    return WithPackage(std::move(request));
}

const Json* Member(const Json& reply, const char* name, const char* accountName) {
    // The small spelling wins if both are there. The pointer leads into `reply` and is valid only
    // as long as that lives.
    for (const char* key : {name, accountName})
        if (auto found = reply.find(key); found != reply.end()) return &*found;
    return nullptr;
}

} // namespace

void TavoHttpService::Request(const std::string& url, Json requestData, Callback callback) {
    Send(Standard, url, WithPackage(std::move(requestData)), std::move(callback));
}

Later<Json> TavoHttpService::AsyncRequest(const std::string& url, Json requestData) {
    return Send(Standard, url, WithPackage(std::move(requestData)));
}

void TavoHttpService::RequestVersus(const std::string& url, Json param, Callback callback) {
    Send(Standard, url, WithPlayer(url, std::move(param)), std::move(callback));
}

Later<Json> TavoHttpService::SyncRequestVersus(const std::string& url, Json param) {
    return Send(Versus, url, WithPlayer(url, std::move(param)));
}

Later<Json> TavoHttpService::SyncRequest(const std::string& url, const std::string& param) {
    return Send(Account, url, param);
}

int TavoHttpService::State(const Json& reply) {
    const Json* state = Member(reply, "state", "State");
    // Any kind of JSON number will do, also 2.0, but the text "0" gives UNKNOWN.
    return state && state->is_number() ? engine::ToInt(state->get<double>()) : Error::UNKNOWN;
}

std::string TavoHttpService::Message(const Json& reply) {
    const Json* message = Member(reply, "message", "Message");
    return message && message->is_string() ? message->get<std::string>() : std::string();
}

std::string TavoHttpService::Sign(std::string_view text) {
    return CodecUtils::Hex(CodecUtils::Md5(std::string(text).append(Keys::Sign)));
}

} // namespace Tavo
