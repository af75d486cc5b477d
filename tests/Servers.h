#pragma once

#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include <httplib.h>

// A web server on this machine, for as long as it lives. It remembers what it was asked. While somebody holds a
// connection open it takes five seconds to end, so as a rule it closes each after one request.
class WebServer {
public:
    using Handler = std::function<std::string(const httplib::Request&)>; // answers "HTTP 500" with that error

    explicit WebServer(size_t requestsOfAConnection = 1);
    ~WebServer();

    void Answer(Handler answer) { _answer = std::move(answer); }
    std::vector<httplib::Request> Requests();
    std::string Url(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(_port) + path; }

private:
    void Handle(const httplib::Request& request, httplib::Response& response);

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
    explicit RawServer(std::function<void(int client)> talk);
    // Sends each the same bytes, with a pause after each byte if wanted, and then `endless` again and again; with
    // nothing to send it waits until the other side closes.
    explicit RawServer(std::string bytes, double pause = 0, std::string endless = "");
    ~RawServer();

    // What came, up to and with `end`. Empty when the other side has closed the connection.
    static std::string Receive(int client, std::string_view end);

    std::string Url() const { return "http://127.0.0.1:" + std::to_string(port) + "/"; }
    int port = 0;

private:
    static constexpr int Nobody = -1;
    bool Hold(int client); // false when it is too late to talk

    std::function<void(int)> _talk;
    int _listener = -1, _client = Nobody;
    bool _isOver = false;
    std::mutex _lock;
    std::thread _thread;
};
