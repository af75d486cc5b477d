/*
 * Opens a TCP connection to an IPv4 address and carries frames over it with two threads. Send
 * queues a body, and WriteFrames takes it from there and writes its length and bytes; ReadFrames
 * collects the incoming ones and hands them to `_onFrame`. Either thread, or the destructor, may
 * end the connection through End, which wakes both threads so that they can be joined.
 */
#include "framework/net/SocketConnection.h"

#include <cerrno>
#include <string_view>
#include <system_error>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

namespace Tavo {

namespace {

// 16777216 bytes. ReadFrames allocates a body by its announced length alone, so this bounds that
// memory too.
constexpr uint32_t LongestFrame = 16 << 20;

// Reads errno, so it has to follow the system call directly.
void Check(bool succeeded) {
    if (!succeeded) throw std::system_error(errno, std::generic_category(), "the connection");
}

} // namespace

SocketConnection::SocketConnection(const std::string& ip, int port, int timeout, OnFrame onFrame, OnBreak onBreak)
    : _socket(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)), _onFrame(std::move(onFrame)),
      _onBreak(std::move(onBreak)) {
    Check(_socket >= 0);
    // When a constructor throws, the destructor does not run, so the socket has to be closed here.
    try {
        Connect(ip, port, timeout);
    } catch (...) {
        ::close(_socket);
        throw;
    }
    _writer = std::thread([this] { WriteFrames(); });
    _reader = std::thread([this] { ReadFrames(); });
}

SocketConnection::~SocketConnection() {
    // The socket is closed after both joins, for its number could otherwise pass to a new file
    // while a thread still uses it. A thread of the connection must not destroy it, as it would
    // join itself.
    End(true);
    _writer.join();
    _reader.join();
    ::close(_socket);
}

void SocketConnection::Connect(const std::string& ip, int port, int timeout) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    if (::inet_pton(AF_INET, ip.c_str(), &address.sin_addr) != 1)
        throw std::system_error(EINVAL, std::generic_category(), "the address");
    // The limit for sending also limits connecting; 0 would mean no limit. Afterwards a slow server may take longer.
    timeval limit{std::max(timeout, 1), 0}, none{};
    Check(::setsockopt(_socket, SOL_SOCKET, SO_SNDTIMEO, &limit, sizeof limit) == 0);
    Check(::connect(_socket, reinterpret_cast<const sockaddr*>(&address), sizeof address) == 0);
    Check(::setsockopt(_socket, SOL_SOCKET, SO_SNDTIMEO, &none, sizeof none) == 0);
}

void SocketConnection::Send(std::string body) {
    std::lock_guard guard(_lock);
    _sendingQueue.push_back(std::move(body));
    _signal.notify_one();
}

void SocketConnection::WriteFrames() {
    while (true) {
        std::string body;
        {
            std::unique_lock lock(_lock);
            _signal.wait(lock, [this] { return _over || !_sendingQueue.empty(); });
            // Bodies still in the queue are dropped.
            if (_over) return;
            body = std::move(_sendingQueue.front());
            _sendingQueue.pop_front();
        }
        // A body of 300 bytes is preceded by 00 00 01 2C.
        uint32_t length = htonl(static_cast<uint32_t>(body.size()));
        bool sent = Write({reinterpret_cast<const char*>(&length), sizeof length}) && Write(body);
        if (!sent) return End(false);
    }
}

void SocketConnection::ReadFrames() {
    uint32_t length = 0;
    // A length of 0 is valid and gives an empty body; one above the limit ends the connection.
    while (Read(reinterpret_cast<char*>(&length), sizeof length) && ntohl(length) <= LongestFrame) {
        std::string body(ntohl(length), '\0');
        if (!Read(body.data(), body.size())) break;
        _onFrame(std::move(body));
    }
    End(false);
}

bool SocketConnection::Write(std::string_view bytes) const {
    while (!bytes.empty()) {
        // Without MSG_NOSIGNAL, writing to a connection that the other side has closed would raise
        // SIGPIPE, which by default ends the process.
        ssize_t count = ::send(_socket, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (count < 0 && errno == EINTR) continue;
        if (count <= 0) return false;
        bytes.remove_prefix(static_cast<size_t>(count));
    }
    return true;
}

bool SocketConnection::Read(char* to, size_t size) const {
    while (size > 0) {
        ssize_t count = ::recv(_socket, to, size, 0);
        if (count < 0 && errno == EINTR) continue;
        if (count <= 0) return false;
        to += count;
        size -= static_cast<size_t>(count);
    }
    return true;
}

void SocketConnection::End(bool wilful) {
    {
        // Under the lock, `_over` cannot change between the writer's test and its wait, so the
        // writer does not miss the signal. The first caller alone gets past the exchange, hence
        // one `_onBreak` at most.
        std::lock_guard guard(_lock);
        if (_over.exchange(true)) return;
    }
    ::shutdown(_socket, SHUT_RDWR); // wakes both threads
    _signal.notify_all();
    if (!wilful) _onBreak();
}

} // namespace Tavo
