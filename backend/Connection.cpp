#include "backend/Connection.h"

#include <fmt/format.h>

#include <netdb.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace backend {

namespace {

using namespace std::chrono_literals;

// Games send another request through a connection that was silent for almost four seconds. Its way here takes a while.
constexpr std::chrono::milliseconds LongestSilence = 7s;
constexpr std::chrono::milliseconds LongestRequest = 30s, LongestWayOfHead = 5s, Nap = 20ms;
constexpr size_t SlowestLine = 64 << 10; // bytes a second, while others wait
constexpr std::chrono::milliseconds FirstPatience = 1s, LongestPatience = 2s;
constexpr std::chrono::milliseconds ShortWait = 250ms; // a client who has waited longer needs the place of another
constexpr std::chrono::milliseconds LongestStay = 1s;  // of a client who asks without a pause, while others wait
constexpr size_t LongestHead = 32 << 10, FullBuffer = 16 << 10;
// The library matches the path and some headers with regular expressions, which take up to 600 bytes of stack for each
// letter. The longest lines of a game have 300 letters.
constexpr size_t LongestLineOfHead = 512;

void NameAddress(int (*ask)(int, sockaddr*, socklen_t*), int socket, std::string& ip, int& port) {
    sockaddr_storage address{};
    socklen_t size = sizeof address;
    char host[NI_MAXHOST] = "", service[NI_MAXSERV] = "";
    if (ask(socket, reinterpret_cast<sockaddr*>(&address), &size) != 0) return;
    getnameinfo(reinterpret_cast<sockaddr*>(&address), size, host, sizeof host, service, sizeof service,
                NI_NUMERICHOST | NI_NUMERICSERV);
    ip = host;
    port = std::atoi(service);
}

} // namespace

Connection::~Connection() {
    ::shutdown(_socket, SHUT_RDWR);
    ::close(_socket);
}

// Waits in short steps, so that the connection breaks off soon after the service begins to end.
bool Connection::WaitFor(short event, Time deadline) const {
    pollfd line{_socket, event, 0};
    while (!_ending && IsFastEnough() && std::chrono::steady_clock::now() < deadline)
        if (int ready = ::poll(&line, 1, static_cast<int>(Nap / 1ms)); ready != 0) return ready > 0;
    return false;
}

bool Connection::IsPlaceNeeded() const { return std::chrono::steady_clock::now() - _waitingSince.load() > ShortWait; }

bool Connection::MustGiveWay() const {
    return std::chrono::steady_clock::now() - _begin > LongestStay && IsPlaceNeeded();
}

// False when the client is too slow while others wait. WaitForRequest ends the silent ones.
bool Connection::IsFastEnough() const {
    return _isSilent || std::chrono::steady_clock::now() < _patience || !IsPlaceNeeded();
}

void Connection::Begin(std::chrono::milliseconds longest) {
    Time now = std::chrono::steady_clock::now();
    _deadline = now + longest;
    _patience = now + FirstPatience;
}

// Bytes that came or went buy time for the next ones, but never much: nobody may send fast first and then stop.
void Connection::Move(size_t size) {
    _patience = std::min<Time>(_patience + std::chrono::milliseconds(size * 1'000 / SlowestLine),
                               std::chrono::steady_clock::now() + LongestPatience);
}

void Connection::AllowBody(httplib::Request& request, size_t size, std::function<bool(size_t)> mayTake) {
    _request = &request;
    _allowed = size;
    _mayTake = std::move(mayTake);
    Begin(LongestRequest);
}

bool Connection::WaitForRequest() {
    auto now = std::chrono::steady_clock::now();
    _request = nullptr;
    _allowed = LongestHead;
    _line = 0;
    _mayTake = {};
    Begin(LongestWayOfHead);
    if (_broken || _isLast || _read < _received.size()) return !_broken && !_isLast;
    auto enough = now + std::exchange(_firstWait, 0ms), end = now + LongestSilence;
    _isSilent = true;
    bool comes = false;
    for (; !comes && !_ending && !_isUnwanted && now < end && (now <= enough || !IsPlaceNeeded());
         now = std::chrono::steady_clock::now())
        comes = WaitFor(POLLIN, now + Nap);
    Begin(LongestWayOfHead);
    _isSilent = false;
    return comes;
}

void Connection::EndAfterAnswer() {
    _isLast = true;
    if (!_request) return;
    _request->headers.erase("Connection");
    _request->set_header("Connection", "close"); // the library copies it into the answer
}

void Connection::Refuse(std::string_view status) {
    Send(fmt::format("HTTP/1.1 {}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n", status));
    // Takes away what has come, because the answer could get lost when the system finds unread bytes at the end.
    ::recv(_socket, nullptr, std::numeric_limits<int>::max(), MSG_DONTWAIT | MSG_TRUNC);
}

// Sends what was written first: some clients send a long body only once they are told to go on.
bool Connection::Fill() {
    if (!_written.empty() && !Flush()) return false;
    _received.resize(FullBuffer);
    _read = 0;
    auto receive = [&] { return ::recv(_socket, _received.data(), _received.size(), MSG_DONTWAIT); };
    ssize_t count = receive();
    while (count < 0 && errno == EAGAIN && WaitFor(POLLIN, _deadline)) count = receive();
    _received.resize(static_cast<size_t>(std::max<ssize_t>(count, 0)));
    Move(_received.size());
    return count > 0;
}

bool Connection::MayRead(std::string_view bytes) {
    if (_mayTake) return _mayTake(bytes.size());
    _line = bytes.ends_with('\n') ? 0 : _line + bytes.size(); // the library reads a head byte by byte
    return _line <= LongestLineOfHead;
}

ssize_t Connection::read(char* to, size_t size) {
    bool isThere = _allowed > 0 && (_read < _received.size() || Fill());
    size = std::min({size, _allowed, _received.size() - _read});
    if (!isThere || !MayRead({_received.data() + _read, size})) {
        EndAfterAnswer();
        return -1;
    }
    std::copy_n(_received.data() + _read, size, to);
    _read += size;
    _allowed -= size;
    return static_cast<ssize_t>(size);
}

// Head and body of a short answer go out together. A long one is sent from where it lies, without a copy.
ssize_t Connection::write(const char* from, size_t size) {
    if (size <= FullBuffer) _written.append(from, size);
    else if ((_mayTake && !_mayTake(size)) || !Flush() || !Send({from, size})) return -1;
    return static_cast<ssize_t>(size);
}

bool Connection::Flush() { return Send(std::exchange(_written, {})); }

bool Connection::Send(std::string_view rest) {
    Begin(LongestRequest);
    while (!rest.empty()) {
        ssize_t count = ::send(_socket, rest.data(), rest.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
        if (count > 0) {
            rest.remove_prefix(static_cast<size_t>(count));
            Move(static_cast<size_t>(count));
        } else if (errno != EAGAIN || !WaitFor(POLLOUT, _deadline)) break;
    }
    _broken = _broken || !rest.empty();
    return !_broken;
}

void Connection::get_remote_ip_and_port(std::string& ip, int& port) const {
    NameAddress(::getpeername, _socket, ip, port);
}

void Connection::get_local_ip_and_port(std::string& ip, int& port) const {
    NameAddress(::getsockname, _socket, ip, port);
}

} // namespace backend
