#pragma once

#include "engine/Frame.h"
#include "engine/Routine.h"
#include "framework/Singleton.h"
#include "framework/net/HttpExchange.h"

#include <functional>
#include <string>
#include <vector>

namespace Tavo {

// On failure `ok` is false and the response empty: no server, no answer in time, an error status.
using HttpResponseCallback = std::function<void(bool ok, std::string response)>;

// GET and POST over the web. Bodies are bytes or UTF-8; time limits are seconds for the whole exchange;
// no request is sent again unless it `mayRepeat`.
class HttpService : public TavoSingleton<HttpService> {
public:
    ~HttpService() override { CancelAll(); }

    // The calling thread waits. From any thread.
    static bool Get(const std::string& url, std::string& response, int timeout, const HttpHeaders& headers = {});
    static bool Post(const std::string& url, const std::string& data, std::string& response, int timeout,
                     const std::string& contentType = "", const HttpHeaders& headers = {});

    // Return at once; the callback runs exactly once on the main thread, in a later frame, or right here when
    // the request cannot even be made. Main thread only, like everything below.
    static void AsyncGet(const std::string& url, HttpResponseCallback callback, int timeout,
                         const HttpHeaders& headers = {});
    static void AsyncPost(const std::string& url, const std::string& data, HttpResponseCallback callback, int timeout,
                          const std::string& contentType = "", const HttpHeaders& headers = {});
    static void AsyncSend(const HttpRequest& request, HttpResponseCallback callback);

    // For routines: auto reply = co_await HttpService::AsyncGet(url, 5);
    static engine::Later<HttpResponse> AsyncGet(const std::string& url, int timeout, const HttpHeaders& headers = {},
                                                size_t longestReply = HttpRequest().longestReply);
    static engine::Later<HttpResponse> AsyncPost(const std::string& url, const std::string& data, int timeout,
                                                 const std::string& contentType = "", const HttpHeaders& headers = {});

    static bool IsBusy() { return Instance() && !Instance()->_pending.empty(); } // a request still waits for its answer

    // Called at the end of the program: all open requests fail, also those that other threads wait for.
    static void EndRequests();

private:
    using Done = std::function<void(HttpResponse)>;
    struct Pending {
        std::shared_ptr<HttpExchange> exchange;
        std::string url;
        Done done;
    };

    static bool Send(const HttpRequest& request, std::string& response);
    static void SendAsync(const HttpRequest& request, Done done);
    void Deliver();
    void CancelAll();
    void Finish(const Pending& request, HttpResponse response);

    std::vector<Pending> _pending;
    bool _ended = false;
    engine::FrameHook _delivery{engine::Phase::Posted, [this] { Deliver(); }};
};

} // namespace Tavo
