#pragma once

#include "backend/Connection.h"
#include "backend/FairLock.h"
#include "backend/Visitors.h"

#include <atomic>
#include <functional>
#include <string>
#include <thread>

#include <httplib.h>

namespace backend {

// Takes requests at one address, many at a time. Each request has a limit of time and of bytes, whatever its head says,
// so no client can block the server or fill its memory.
class HttpServer : private httplib::Server {
public:
    using LongestBody = std::function<size_t(const httplib::Request&)>;

    // Longer requests are answered one after another. The record of a whole season has 180 KB when each club has twenty
    // men; twelve missed rounds have 270 KB.
    static constexpr size_t LargeRequest = 256 << 10;

    // Listens when this returns. Port 0 takes any free port. Throws when the address cannot be used. `clients` are
    // served at a time, others wait; one address has `linesForEach` connections at most.
    HttpServer(const std::string& host, int port, int clients, int linesForEach, LongestBody longestBody,
               Handler answer);
    ~HttpServer() override;

    int Port() const { return _port; }

private:
    bool process_and_close_socket(socket_t socket) override;
    static bool Answer(auto& server, Connection& connection, const std::string& client, bool& isLast,
                       const std::function<void(httplib::Request&)>& prepare);

    LongestBody _longestBody;
    int _port = 0;
    socket_t _socket = INVALID_SOCKET; // where clients arrive
    std::atomic<bool> _ending = false;
    std::atomic<Connection::Time> _waitingSince = Connection::Time::max(); // see Connection
    Visitors _visitors;
    FairLock _largeRequests;
    std::thread _listener;
};

} // namespace backend
