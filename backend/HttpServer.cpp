#include "backend/HttpServer.h"

#include "engine/Log.h"

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <deque>
#include <mutex>
#include <optional>
#include <stdexcept>

#include <sys/socket.h>

namespace backend {

namespace {

constexpr int WaitingClients = 1024;

// The library's threads. Tells since when a client has been waiting for one because others keep theirs. Many clients who
// come at once wait too; but as long as the threads soon take one after another, nobody has to give up his.
class Threads : public httplib::TaskQueue {
public:
    using Time = Connection::Time;
    Threads(size_t count, std::atomic<Time>& waitingSince)
        : _threads(count), _waitingSince(waitingSince), _free(count), _taken(count) {}

    // Returns what the library's version wants: nothing, or whether the client was taken.
    auto enqueue(std::function<void()> talk) -> decltype(std::declval<TaskQueue&>().enqueue(talk)) override {
        ChangeQueue([this](Time now) { _arrivals.push_back(now); });
        return _threads.enqueue([this, talk = std::move(talk)] {
            ChangeQueue([this](Time now) {
                _arrivals.pop_front();
                _taken.pop_front();
                _taken.push_back(now);
                --_free;
            });
            talk();
            ChangeQueue([this](Time) { ++_free; });
        });
    }

    void shutdown() override { _threads.shutdown(); }

private:
    void ChangeQueue(const std::function<void(Time now)>& change) {
        std::lock_guard guard(_lock);
        change(std::chrono::steady_clock::now());
        bool isHeldUp = !_arrivals.empty() && _free == 0;
        _waitingSince = isHeldUp ? std::max(_arrivals.front(), _taken.front()) : Time::max();
    }

    httplib::ThreadPool _threads;
    std::atomic<Time>& _waitingSince;
    std::mutex _lock;
    size_t _free;
    std::deque<Time> _arrivals; // of the clients who wait
    std::deque<Time> _taken;    // when a thread took each of the last clients, as many as there are threads
};

} // namespace

HttpServer::HttpServer(const std::string& host, int port, int clients, int linesForEach, LongestBody longestBody,
                       Handler answer)
    : _longestBody(std::move(longestBody)), _visitors(linesForEach) {
    new_task_queue = [this, clients] { return new Threads(static_cast<size_t>(clients), _waitingSince); };
    set_tcp_nodelay(true);
    // The library's own choice would let two services share a port.
    set_socket_options([this](socket_t socket) {
        int yes = 1;
        _socket = socket;
        ::setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    // Small requests never wait behind many large ones, because these are answered one after another.
    auto inTurn = [this, answer = std::move(answer)](const httplib::Request& request, httplib::Response& response) {
        if (request.remote_addr.empty()) { // has too many connections: none of them may wait for its turn
            response.status = 429;
            return;
        }
        auto turn = _visitors.WaitForTurn(request.remote_addr);
        std::optional<FairLock::Turn> large;
        if (request.body.size() > LargeRequest) large.emplace(_largeRequests, request.remote_addr);
        answer(request, response);
    };
    Get(".*", inTurn).Post(".*", inTurn);

    if (port == 0) _port = bind_to_any_port(host);
    else if (bind_to_port(host, port)) _port = port;
    if (_port <= 0) throw std::runtime_error(fmt::format("{}:{} is taken or no address of this machine", host, port));
    ::listen(_socket, WaitingClients); // the library lets 5 wait
    _listener = std::thread([this] {
        listen_after_bind();
        if (_ending) return;
        // The library gives up after such an error of the system. The game starts the service again when it has ended.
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

// Newer versions of the library take the client's address as an argument; older ones ask the connection.
bool HttpServer::Answer(auto& server, Connection& connection, const std::string& client, bool& isLast,
                        const std::function<void(httplib::Request&)>& prepare) {
    if constexpr (requires { server.process_request(connection, false, isLast, prepare); })
        return server.process_request(connection, false, isLast, prepare);
    else return server.process_request(connection, client, 0, "", 0, false, isLast, prepare);
}

bool HttpServer::process_and_close_socket(socket_t socket) {
    Connection connection(socket, _ending, _waitingSince);
    Visitors::Visit visit(_visitors, connection);
    bool isLast = !visit.IsWelcome();
    if (isLast) connection.Refuse("429 Too Many Requests");
    while (!isLast && !_ending && connection.WaitForRequest()) {
        // The library reads no body but that of a POST, and none after a fault in the head. What is left would count as
        // the next request, perhaps of another player whose requests come through the same web server.
        bool isHeadRead = false;
        bool sent = Answer(*this, connection, visit.Address(), isLast, [&](httplib::Request& request) {
            isHeadRead = true;
            // Keeps the library from reading forms, unpacking bodies (they could grow without limit) and sending parts.
            for (const char* header : {"Content-Type", "Content-Encoding", "Accept-Encoding"})
                request.headers.erase(header);
            request.ranges.clear();
            visit.BeginRequest(request);
            connection.AllowBody(request, _longestBody(request), [&](size_t size) { return visit.MayTake(size); });
            request.remote_addr = visit.IsWelcome() ? visit.Address() : "";
            bool hasBody = request.has_header("Content-Length") || request.has_header("Transfer-Encoding");
            bool isUnread = hasBody && request.method != "POST";
            if (isUnread || connection.MustGiveWay()) connection.EndAfterAnswer();
        });
        visit.EndRequest();
        if (!sent || !connection.Flush() || !isHeadRead) break;
    }
    return true;
}

} // namespace backend
