#pragma once

#include <atomic>
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <string>
#include <thread>

namespace Tavo {

// A TCP connection that carries frames: a length of four bytes, the high one first, and then as many bytes
// as it says. One thread sends, one receives.
class SocketConnection {
public:
    // Called from threads of the connection; `onBreak` at most once, and not when the game itself ends it.
    using OnFrame = std::function<void(std::string body)>;
    using OnBreak = std::function<void()>;

    // Waits for the connection; throws std::system_error when there is none after `timeout` seconds.
    SocketConnection(const std::string& ip, int port, int timeout, OnFrame onFrame, OnBreak onBreak);
    ~SocketConnection();

    void Send(std::string body);
    bool IsBroken() const { return _over; }

private:
    void Connect(const std::string& ip, int port, int timeout);
    void WriteFrames();
    void ReadFrames();
    bool Write(std::string_view bytes) const;
    bool Read(char* to, size_t size) const;
    void End(bool wilful);

    int _socket = -1;
    OnFrame _onFrame;
    OnBreak _onBreak;
    std::mutex _lock;
    std::condition_variable _signal;
    std::deque<std::string> _sendingQueue;
    std::atomic<bool> _over = false;
    std::thread _writer, _reader;
};

} // namespace Tavo
