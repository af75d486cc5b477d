/*
 * Sends web requests and hands back the answers in two ways. Blocking calls start an exchange and
 * wait for it on the calling thread. Asynchronous ones put the started exchange into _pending,
 * which the frame hook goes through on the main thread, so that the list needs no lock. At the end
 * the network thread is closed before the list is cancelled, and _ended turns away later
 * asynchronous requests.
 */
#include "framework/net/HttpService.h"

#include "engine/Log.h"
#include "framework/net/HttpThread.h"
#include "framework/net/Url.h"
#include "framework/tasks/TaskQueue.h"

namespace Tavo {

using engine::Later;
using engine::LogError;

namespace {

// "Get" or "Post", as the log has it.
std::string_view NameOf(const HttpRequest& request) { return request.method == "GET" ? "Get" : "Post"; }

HttpRequest GetRequest(const std::string& url, int timeout, const HttpHeaders& headers) {
    // The values stand in the order of HttpRequest's fields. longestReply and mayRepeat keep their
    // defaults, so a caller who needs others must change the request before it is sent.
    return {"GET", url, {}, {}, headers, timeout};
}

HttpRequest PostRequest(const std::string& url, const std::string& data, int timeout, const std::string& contentType,
                        const HttpHeaders& headers) {
    return {"POST", url, data, contentType, headers, timeout};
}

auto ToCallback(HttpResponseCallback callback) {
    return [callback = std::move(callback)](HttpResponse reply) { callback(reply.ok, std::move(reply.text)); };
}

} // namespace

bool HttpService::Send(const HttpRequest& request, std::string& response) {
    HttpResponse reply;
    try {
        reply = HttpExchange::Start(request)->Wait();
    } catch (const std::exception& error) {
        reply.error = error.what();
    }
    if (!reply.ok) LogError("Http Service {} {} Error: {}", NameOf(request), Url::ForLog(request.url), reply.error);
    response = std::move(reply.text);
    return reply.ok;
}

void HttpService::SendAsync(const HttpRequest& request, Done done) {
    HttpService* service = Instance();
    try {
        // The throw lands in the catch block below, so that a refusal goes the same way as a
        // failed start: it is logged, and done runs before SendAsync returns.
        if (!service || service->_ended) throw std::runtime_error("the service is not running");
        service->_pending.push_back({HttpExchange::Start(request), request.url, done});
    } catch (const std::exception& error) {
        LogError("Http Service Async {} {} Error: {}", NameOf(request), Url::ForLog(request.url), error.what());
        done({});
    }
}

// Requests that a callback makes are looked at in the next frame.
void HttpService::Deliver() {
    size_t i = 0;
    // count limits the round to the requests present at its start. With A, B and C waiting and
    // only B answered, i steps over A, B is erased, C moves to index 1 and is looked at last; a
    // request D that B's callback adds stays for later. The size is tested again because a
    // callback may empty the list through EndRequests.
    for (size_t count = _pending.size(); count > 0 && i < _pending.size(); --count) {
        std::optional<HttpResponse> response = _pending[i].exchange->Poll();
        if (!response) {
            ++i;
            continue;
        }
        // The entry leaves the list before its callback runs, because the callback may add
        // requests, which can move the list's memory, or cancel the list, which would finish this
        // request a second time.
        Pending request = std::move(_pending[i]);
        _pending.erase(_pending.begin() + static_cast<ptrdiff_t>(i));
        Finish(request, std::move(*response));
    }
}

// Logs a failure, unless the end of the game has caused it. The log says "Get" for both kinds of requests.
void HttpService::Finish(const Pending& request, HttpResponse response) {
    if (!response.ok && response.status != HttpResponse::NothingThere && !_ended)
        LogError("Http Service Async Get {} Response Error: {}", Url::ForLog(request.url), response.error);
    RunTask([&] { request.done(std::move(response)); });
}

void HttpService::EndRequests() {
    // Closing comes first, so that no thread can start another request while the open ones are
    // being cancelled.
    HttpThread::Instance().Close();
    if (HttpService* service = Instance()) service->CancelAll();
}

void HttpService::CancelAll() {
    // This must be set before the callbacks run: SendAsync then refuses the requests they make,
    // and Finish logs no failures. The list is emptied before the loop, so a second call finds
    // nothing to cancel.
    _ended = true;
    for (const Pending& request : std::exchange(_pending, {})) Finish(request, request.exchange->Cancel());
}

bool HttpService::Get(const std::string& url, std::string& response, int timeout, const HttpHeaders& headers) {
    return Send(GetRequest(url, timeout, headers), response);
}

bool HttpService::Post(const std::string& url, const std::string& data, std::string& response, int timeout,
                       const std::string& contentType, const HttpHeaders& headers) {
    return Send(PostRequest(url, data, timeout, contentType, headers), response);
}

void HttpService::AsyncGet(const std::string& url, HttpResponseCallback callback, int timeout,
                           const HttpHeaders& headers) {
    SendAsync(GetRequest(url, timeout, headers), ToCallback(std::move(callback)));
}

void HttpService::AsyncPost(const std::string& url, const std::string& data, HttpResponseCallback callback, int timeout,
                            const std::string& contentType, const HttpHeaders& headers) {
    SendAsync(PostRequest(url, data, timeout, contentType, headers), ToCallback(std::move(callback)));
}

void HttpService::AsyncSend(const HttpRequest& request, HttpResponseCallback callback) {
    SendAsync(request, ToCallback(std::move(callback)));
}

Later<HttpResponse> HttpService::AsyncGet(const std::string& url, int timeout, const HttpHeaders& headers,
                                          size_t longestReply) {
    Later<HttpResponse> reply;
    HttpRequest request = GetRequest(url, timeout, headers);
    request.longestReply = longestReply;
    SendAsync(request, [reply](HttpResponse response) { reply.Resolve(std::move(response)); });
    return reply;
}

Later<HttpResponse> HttpService::AsyncPost(const std::string& url, const std::string& data, int timeout,
                                           const std::string& contentType, const HttpHeaders& headers) {
    Later<HttpResponse> reply;
    SendAsync(PostRequest(url, data, timeout, contentType, headers),
              [reply](HttpResponse response) { reply.Resolve(std::move(response)); });
    return reply;
}

} // namespace Tavo
