#include "backend/HttpServer.h"

#include "backend/Connection.h"
#include "engine/core/Log.h"

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <stdexcept>

#include <sys/socket.h>

namespace backend {

namespace {

constexpr int WaitingClients = 1024;

// Knows how many clients wait for a thread.
class Threads : public httplib::ThreadPool {
public:
    Threads(size_t count, std::atomic<int>& waiting) : ThreadPool(count), _waiting(waiting) {}

    void enqueue(std::function<void()> talk) override {
        ++_waiting;
        ThreadPool::enqueue([this, talk = std::move(talk)] {
            --_waiting;
            talk();
        });
    }

private:
    std::atomic<int>& _waiting;
};

} // namespace

HttpServer::HttpServer(const std::string& host, int port, int clients, int linesForEach, LongestBody longestBody,
                       Handler answer)
    : _longestBody(std::move(longestBody)), _visitors(linesForEach) {
    new_task_queue = [this, clients] { return new Threads(static_cast<size_t>(clients), _waiting); };
    set_tcp_nodelay(true);
    // The library's own choice would let two services share a port.
    set_socket_options([](socket_t socket) {
        int yes = 1;
        ::setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    Get(".*", answer).Post(".*", answer);

    if (port == 0) _port = bind_to_any_port(host);
    else if (bind_to_port(host, port)) _port = port;
    if (_port <= 0) throw std::runtime_error(fmt::format("{}:{} is taken or no address of this machine", host, port));
    ::listen(svr_sock_, WaitingClients);
    _listener = std::thread([this] {
        listen_after_bind();
        if (_ending) return;
        // The system has refused a connection in a way that the library gives up at. Whoever needs us starts us again.
        engine::LogError("The service cannot listen any more: {}", std::strerror(errno));
        std::_Exit(1);
    });
}

HttpServer::~HttpServer() {
    _ending = true;
    while (!is_running()) std::this_thread::yield();
    stop();
    _listener.join();
}

bool HttpServer::process_and_close_socket(socket_t socket) {
    Connection connection(socket, _ending, _waiting);
    Visitors::Visit visit(_visitors, connection);
    bool isLast = !visit.IsWelcome();
    while (!isLast && connection.WaitForRequest()) {
        bool sent = process_request(connection, false, isLast, [&](httplib::Request& request) {
            // Bodies are taken and sent as they are: no forms, nothing packed that grows, no pieces.
            for (const char* header : {"Content-Type", "Content-Encoding", "Accept-Encoding"})
                request.headers.erase(header);
            request.ranges.clear();
            connection.AllowBody(_longestBody(request));
        });
        if (!connection.Flush() || !sent) break;
    }
    return true;
}

} // namespace backend
