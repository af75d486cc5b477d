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
    int timeout = 10;              // seconds, for all of it
    size_t longestReply = 8 << 20; // more is a failure

    // Whether a POST may arrive twice. Then it is sent again when the server closes the connection just before it comes,
    // because nobody knows whether it was read.
    bool mayRepeat = false;
};

struct HttpResponse {
    static constexpr int NothingThere = 499; // the service has found nothing; this is no error

    bool ok = false;
    std::string text;  // empty unless ok
    int status = 0;    // 0 when no answer came
    std::string error; // what went wrong, for the log

    static HttpResponse Failure(std::string error) { return {false, {}, 0, std::move(error)}; }
};

class HttpTransfer;

// One request. HttpThread talks to the server; the caller gets the answer, or a failure when the time is over, and
// never waits for that thread.
class HttpExchange {
public:
    explicit HttpExchange(HttpRequest request);
    ~HttpExchange();

    // Throws when the request is invalid or the game is ending.
    static std::shared_ptr<HttpExchange> Start(HttpRequest request);

    // Each of these takes the answer away. Poll returns nothing while it may still come; Cancel then returns a failure.
    std::optional<HttpResponse> Poll();
    HttpResponse Wait();
    HttpResponse Cancel();

private:
    friend class HttpThread;
    void Answer(HttpResponse response); // only the first one counts
    bool IsOver();
    HttpResponse Finish(const char* failure);

    const std::chrono::steady_clock::time_point _deadline;
    const std::unique_ptr<HttpTransfer> _transfer; // the thread's own once it has begun
    std::mutex _lock;
    std::condition_variable _answered;
    std::optional<HttpResponse> _response;
};

} // namespace Tavo
