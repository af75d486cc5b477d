#pragma once

#include "framework/Singleton.h"
#include "framework/net/HttpExchange.h"

#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include <curl/curl.h>

namespace Tavo {

// The thread that talks to all servers at once. Connections stay open for a while, for the next request to the same
// server.
class HttpThread : public Singleton<HttpThread> {
public:
    HttpThread();
    ~HttpThread();

    // Called from any thread. After Close, Add throws and all open requests fail.
    void Add(std::shared_ptr<HttpExchange> exchange);
    void Close();

private:
    using Exchanges = std::vector<std::shared_ptr<HttpExchange>>;

    void Work();
    void TakeUp();
    void Answer(CURL* handle, CURLcode result);
    void DropFinished();

    CURLM* _transfers = nullptr;
    Exchanges _running; // the thread's own

    std::mutex _lock; // for all that follows
    Exchanges _added;
    bool _closed = false, _stop = false;
    std::thread _thread;
};

} // namespace Tavo
