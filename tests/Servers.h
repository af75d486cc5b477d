#pragma once

#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include <httplib.h>

// A web server on this machine, which remembers its requests. It closes each connection after one request: with an open
// one, its destructor would take five seconds.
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

// Sends a request on to another server and returns its answer, or "HTTP 502" when none comes. Uses a client of its own:
// the game's ends with each run of the game, and whoever is just asking it would wait for ever.
std::string PassOn(const httplib::Request& request, const std::string& server);

// Accepts one connection after another, lets the test talk to each, and closes it.
class RawServer {
public:
    explicit RawServer(std::function<void(int client)> talk);
    // Sends the same bytes to every client, with a pause after each byte if wanted, and then `endless` again and again.
    // With nothing to send it waits until the client closes the connection.
    explicit RawServer(std::string bytes, double pause = 0, std::string endless = "");
    ~RawServer();

    // Reads up to and including `end`. Empty when the client has closed the connection.
    static std::string Receive(int client, std::string_view end);

    std::string Url() const { return "http://127.0.0.1:" + std::to_string(port) + "/"; }
    int port = 0;

private:
    static constexpr int Nobody = -1;
    bool Hold(int client); // false when the server is about to end

    std::function<void(int)> _talk;
    int _listener = -1, _client = Nobody;
    bool _isOver = false;
    std::mutex _lock;
    std::thread _thread;
};
