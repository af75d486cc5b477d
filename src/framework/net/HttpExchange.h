#pragma once

#include <chrono>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

namespace Tavo {

// Lines of the form "name:value".
using HttpHeaders = std::vector<std::string>;

struct HttpRequest {
    std::string method, url;
    std::string data, contentType; // without a content type none is sent
    HttpHeaders headers;
    int timeout = 10; // seconds, for all of it
};

struct HttpResponse {
    bool ok = false;
    std::string text;  // empty unless ok
    int status = 0;    // 0 when no answer came
    std::string error; // what went wrong, for the log
};

// One request on its way. A thread of its own talks to the server; whoever asked gets the answer or, when the
// time is over, a failure, and never waits for that thread.
class HttpExchange {
public:
    // Throws std::invalid_argument when no request can be made of this.
    static std::shared_ptr<HttpExchange> Start(const HttpRequest& request);

    // The answer, once. None while it may still come.
    std::optional<HttpResponse> Poll();
    HttpResponse Wait();
    HttpResponse Cancel();

    // Gives the threads of cancelled exchanges a moment to end.
    static void WaitForThreads();

private:
    struct Conversation;
    void Run(Conversation& conversation);
    void KeepSocket(int socket);
    HttpResponse Finish(const char* failure);

    std::mutex _lock;
    std::condition_variable _answered;
    std::optional<HttpResponse> _response;
    std::chrono::steady_clock::time_point _deadline;
    int _socket = -1;
};

} // namespace Tavo
