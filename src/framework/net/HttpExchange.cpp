#include "framework/net/HttpExchange.h"

#include <csignal>
#include <stdexcept>
#include <thread>

#include <httplib.h>
#include <strings.h>

namespace Tavo {

namespace {

constexpr size_t LongestReply = 64 << 20;
constexpr auto PatienceAtTheEnd = std::chrono::seconds(1);

// Counts the threads that still talk to a server. Each of them keeps it, as one may outlive everything else.
struct Threads {
    std::mutex lock;
    std::condition_variable ended;
    int running = 0;
};

const std::shared_ptr<Threads>& TheThreads() {
    static const auto threads = std::make_shared<Threads>();
    return threads;
}

void Count(Threads& threads, int change) {
    std::lock_guard guard(threads.lock);
    threads.running += change;
    threads.ended.notify_all();
}

// Who writes to a connection that is gone gets a signal, and that would end the game.
void RefuseBrokenPipeSignals() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

void AddHeader(httplib::Request& message, const std::string& line) {
    size_t colon = line.find(':');
    if (colon == line.npos) throw std::invalid_argument("a header has no colon");
    std::string name = line.substr(0, colon);
    size_t value = std::min(line.find_first_not_of(' ', colon + 1), line.size());
    message.set_header(name, line.substr(value));
    if (!message.has_header(name)) throw std::invalid_argument("a header holds a line break");
}

HttpResponse Failure(std::string error) {
    HttpResponse response;
    response.error = std::move(error);
    return response;
}

// The library would name a content type of its own for a body, but not for one that it is fed.
void SetBody(httplib::Request& message, const std::string& data) {
    message.content_length_ = data.size();
    message.content_provider_ = [data](size_t offset, size_t length, httplib::DataSink& sink) {
        return sink.write(data.data() + offset, length);
    };
}

// The server's part of an address: everything before the path.
std::string HostOf(const std::string& url) {
    bool known = url.starts_with("http://") || url.starts_with("https://");
    size_t host = url.find("://") + 3;
    size_t end = std::min(url.find_first_of("/?", host), url.size());
    if (!known || end == host) throw std::invalid_argument("this is no web address");
    return url.substr(0, end);
}

} // namespace

struct HttpExchange::Conversation {
    explicit Conversation(const HttpRequest& request);
    HttpResponse Hold();

    httplib::Client client;
    httplib::Request message;
};

HttpExchange::Conversation::Conversation(const HttpRequest& request) : client(HostOf(request.url)) {
    if (!client.is_valid()) throw std::invalid_argument("this is no web address");
    client.set_connection_timeout(request.timeout);
    client.set_read_timeout(request.timeout);
    client.set_write_timeout(request.timeout);
    message.method = request.method;
    message.path = request.url.substr(HostOf(request.url).size());
    if (!message.path.starts_with('/')) message.path = "/" + message.path;
    for (const std::string& line : request.headers) AddHeader(message, line);
    if (!request.contentType.empty()) AddHeader(message, "Content-Type:" + request.contentType);
    if (request.method == "POST") SetBody(message, request.data);
}

std::shared_ptr<HttpExchange> HttpExchange::Start(const HttpRequest& request) {
    auto talk = std::make_shared<Conversation>(request);
    auto exchange = std::make_shared<HttpExchange>();
    exchange->_deadline = std::chrono::steady_clock::now() + std::chrono::seconds(request.timeout);
    Count(*TheThreads(), 1);
    try {
        std::thread([exchange, talk, threads = TheThreads()]() mutable {
            RefuseBrokenPipeSignals();
            exchange->Run(*talk);
            talk.reset();
            exchange.reset();
            Count(*threads, -1);
        }).detach();
    } catch (const std::system_error& error) {
        Count(*TheThreads(), -1);
        throw std::invalid_argument(error.what());
    }
    return exchange;
}

void HttpExchange::Run(Conversation& talk) {
    talk.client.set_socket_options([this](int socket) { KeepSocket(socket); });
    HttpResponse response;
    try {
        response = talk.Hold();
    } catch (const std::exception& error) {
        response = Failure(error.what());
    }
    std::lock_guard guard(_lock);
    if (!_response) _response = std::move(response);
    _answered.notify_all();
    if (_socket >= 0) ::close(std::exchange(_socket, -1));
}

HttpResponse HttpExchange::Conversation::Hold() {
    HttpResponse response;
    message.response_handler = [&](const httplib::Response& head) {
        std::string encoding = head.get_header_value("Content-Encoding");
        response.status = head.status;
        response.ok = head.status / 100 == 2 && (encoding.empty() || ::strcasecmp(encoding.c_str(), "utf-8") == 0);
        response.error = fmt::format("the server answered {} {}", head.status, encoding);
        return response.ok; // what follows an error is not read
    };
    message.content_receiver = [&](const char* data, size_t size, uint64_t, uint64_t) {
        response.text.append(data, size);
        return response.text.size() <= LongestReply;
    };
    httplib::Response head;
    auto error = httplib::Error::Success;
    bool complete = client.send(message, head, error);
    if (response.ok && complete) response.error.clear();
    else if (response.ok || response.status == 0) response.error = httplib::to_string(error);
    response.ok = response.ok && complete;
    if (!response.ok) response.text.clear();
    return response;
}

// The duplicate stays ours when the library closes its own, so no other connection is ever cut by mistake.
void HttpExchange::KeepSocket(int socket) {
    std::lock_guard guard(_lock);
    if (_socket >= 0) ::close(_socket);
    _socket = ::fcntl(socket, F_DUPFD_CLOEXEC, 0);
    if (_response) ::shutdown(_socket, SHUT_RDWR);
}

std::optional<HttpResponse> HttpExchange::Poll() {
    std::lock_guard guard(_lock);
    if (!_response && std::chrono::steady_clock::now() < _deadline) return {};
    return Finish("there was no answer in time");
}

HttpResponse HttpExchange::Wait() {
    std::unique_lock lock(_lock);
    _answered.wait_until(lock, _deadline, [this] { return _response.has_value(); });
    return Finish("there was no answer in time");
}

HttpResponse HttpExchange::Cancel() {
    std::lock_guard guard(_lock);
    return Finish("the game ended");
}

HttpResponse HttpExchange::Finish(const char* failure) {
    if (!_response) {
        _response = Failure(failure);
        if (_socket >= 0) ::shutdown(_socket, SHUT_RDWR); // wakes the thread, whatever it waits for
    }
    return std::move(*_response);
}

void HttpExchange::WaitForThreads() {
    Threads& threads = *TheThreads();
    std::unique_lock lock(threads.lock);
    threads.ended.wait_for(lock, PatienceAtTheEnd, [&] { return threads.running == 0; });
}

} // namespace Tavo
