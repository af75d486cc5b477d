#pragma once

#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include <arpa/inet.h>
#include <httplib.h>
#include <sys/socket.h>
#include <unistd.h>

// A web server on this machine, for as long as it lives. It remembers what it was asked. While somebody holds a
// connection open it takes five seconds to end, so as a rule it closes each after one request.
class WebServer {
public:
    using Handler = std::function<std::string(const httplib::Request&)>;

    explicit WebServer(size_t requestsOfAConnection = 1) {
        _server.set_keep_alive_max_count(requestsOfAConnection);
        _server.set_tcp_nodelay(true);
        auto handle = [this](const httplib::Request& request, httplib::Response& response) {
            {
                std::lock_guard guard(_lock);
                _requests.push_back(request);
            }
            if (request.path == "/missing") response.status = 499;
            std::string answer = _answer(request);
            if (answer.starts_with("HTTP ")) response.status = std::stoi(answer.substr(5)); // "HTTP 500" is an error
            response.set_content(answer, "text/plain");
        };
        _server.Get(".*", handle).Post(".*", handle);
        _port = _server.bind_to_any_port("127.0.0.1");
        _thread = std::thread([this] { _server.listen_after_bind(); });
    }
    ~WebServer() {
        while (!_server.is_running()) std::this_thread::yield();
        _server.stop();
        _thread.join();
    }

    void Answer(Handler answer) { _answer = std::move(answer); }
    std::vector<httplib::Request> Requests() {
        std::lock_guard guard(_lock);
        return _requests;
    }
    std::string Url(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(_port) + path; }

private:
    httplib::Server _server;
    Handler _answer = [](const httplib::Request&) { return ""; };
    std::mutex _lock;
    std::vector<httplib::Request> _requests;
    int _port = 0;
    std::thread _thread;
};

// Takes connections one after another and talks to each as the test wants; then it closes the connection.
class RawServer {
public:
    explicit RawServer(std::function<void(int client)> talk) : _talk(std::move(talk)) {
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
            for (int client; (client = ::accept(_listener, nullptr, nullptr)) >= 0; ::close(client)) _talk(client);
        });
    }
    // Sends each the same bytes, with a pause after each byte if wanted, and then `endless` again and again; with
    // nothing to send it waits until the other side closes.
    explicit RawServer(std::string bytes, double pause = 0, std::string endless = "")
        : RawServer([=](int client) { Send(client, bytes, pause, endless); }) {}
    ~RawServer() {
        ::shutdown(_listener, SHUT_RDWR);
        _thread.join();
        ::close(_listener);
    }

    // What came, up to and with `end`. Empty when the other side has closed the connection.
    static std::string Receive(int client, std::string_view end) {
        std::string request;
        for (char letter; !request.ends_with(end); request += letter)
            if (::recv(client, &letter, 1, 0) <= 0) return "";
        return request;
    }

    std::string Url() const { return "http://127.0.0.1:" + std::to_string(port) + "/"; }
    int port = 0;

private:
    static void Send(int client, const std::string& bytes, double pause, const std::string& endless) {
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

    std::function<void(int)> _talk;
    int _listener = -1;
    std::thread _thread;
};
