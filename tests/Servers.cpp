/*
 * Gives tests two servers on the loopback address and a function that forwards a request. The web
 * server hands each request to the test's handler and turns the returned text into a body and a
 * status. The raw one hands over the bare socket of one client at a time. Each listens in a thread
 * that its destructor joins, and the raw server's thread and destructor share the current client
 * and an end flag under a lock.
 */
#include "tests/Servers.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

WebServer::WebServer(size_t requestsOfAConnection) {
    _server.set_keep_alive_max_count(requestsOfAConnection);
    _server.set_tcp_nodelay(true);
    auto handle = [this](const httplib::Request& request, httplib::Response& response) { Handle(request, response); };
    _server.Get(".*", handle).Post(".*", handle);
    _port = _server.bind_to_any_port("127.0.0.1");
    _thread = std::thread([this] { _server.listen_after_bind(); });
}

// Stopping a server that does not run yet has no effect, and join would then wait for ever. So
// this waits for the start first.
WebServer::~WebServer() {
    while (!_server.is_running()) std::this_thread::yield();
    _server.stop();
    _thread.join();
}

void WebServer::Handle(const httplib::Request& request, httplib::Response& response) {
    {
        // The lock covers only the list, so a handler may itself call Requests.
        std::lock_guard guard(_lock);
        _requests.push_back(request);
    }
    if (request.path == "/missing") response.status = 499;
    std::string answer = _answer(request);
    // "HTTP 500" gives 500, which also replaces the 499 from above. The text stays the body.
    if (answer.starts_with("HTTP ")) response.status = std::stoi(answer.substr(5));
    response.set_content(answer, "text/plain");
}

std::vector<httplib::Request> WebServer::Requests() {
    std::lock_guard guard(_lock);
    return _requests;
}

std::string PassOn(const httplib::Request& request, const std::string& server) {
    constexpr time_t SecondsToAnswer = 30; // a busy machine may need some
    httplib::Client client(server);
    client.set_connection_timeout(SecondsToAnswer);
    client.set_read_timeout(SecondsToAnswer);
    client.set_tcp_nodelay(true);
    client.set_url_encode(false); // it is encoded already
    httplib::Request copy;
    copy.method = request.method;
    copy.path = request.target;
    copy.body = request.body;
    httplib::Result answer = client.send(copy);
    if (!answer) return "HTTP 502";
    return answer->status == 200 ? answer->body : "HTTP " + std::to_string(answer->status);
}

namespace {

void Send(int client, const std::string& bytes, double pause, const std::string& endless) {
    char request[4096];
    if (::recv(client, request, sizeof request, 0) <= 0) return;
    size_t step = pause > 0 ? 1 : bytes.size();
    for (size_t at = 0; at < bytes.size(); at += step) {
        if (::send(client, bytes.data() + at, step, MSG_NOSIGNAL) <= 0) break;
        std::this_thread::sleep_for(std::chrono::duration<double>(pause));
    }
    while (!endless.empty() && ::send(client, endless.data(), endless.size(), MSG_NOSIGNAL) > 0) {
    }
    while (bytes.empty() && endless.empty() && ::recv(client, request, sizeof request, 0) > 0) {
    }
}

} // namespace

RawServer::RawServer(std::function<void(int client)> talk) : _talk(std::move(talk)) {
    // Port 0 lets the system choose a free one, which getsockname reads back below.
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    _listener = ::socket(AF_INET, SOCK_STREAM, 0);
    if (::bind(_listener, reinterpret_cast<sockaddr*>(&address), size) != 0) throw std::runtime_error("bind");
    ::listen(_listener, 8);
    ::getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size);
    port = ntohs(address.sin_port);
    _thread = std::thread([this] {
        for (int client; (client = ::accept(_listener, nullptr, nullptr)) >= 0;) {
            if (Hold(client)) _talk(client);
            // Forgets the client before its descriptor is closed, or the destructor could shut
            // down a new file with the same number.
            Hold(Nobody);
            ::close(client);
        }
    });
}

RawServer::RawServer(std::string bytes, double pause, std::string endless)
    : RawServer([=](int client) { Send(client, bytes, pause, endless); }) {}

// Ends an open connection itself. Its client may close it only after this destructor, which waits for the thread.
RawServer::~RawServer() {
    {
        // Under one lock, either the thread's client is known here and is cut off, or its later
        // Hold returns false.
        std::lock_guard guard(_lock);
        _isOver = true;
        if (_client != Nobody) ::shutdown(_client, SHUT_RDWR);
    }
    ::shutdown(_listener, SHUT_RDWR);
    _thread.join();
    ::close(_listener);
}

bool RawServer::Hold(int client) {
    std::lock_guard guard(_lock);
    _client = client;
    return !_isOver;
}

std::string RawServer::Receive(int client, std::string_view end) {
    std::string request;
    // Reads single bytes, so that whatever follows `end` stays in the socket for the next call.
    for (char letter; !request.ends_with(end); request += letter)
        if (::recv(client, &letter, 1, 0) <= 0) return "";
    return request;
}
