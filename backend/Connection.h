#pragma once

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <string_view>

#include <httplib.h>

namespace backend {

// The connection to one client. It breaks off when a request takes too long or is larger than allowed. While another
// client needs a thread, it also breaks off when data comes too slowly.
class Connection : public httplib::Stream {
public:
    using Time = std::chrono::steady_clock::time_point;

    // `waitingSince`: since when a client has been waiting for one of the threads that others keep; Time::max() when none
    // waits.
    Connection(int socket, const std::atomic<bool>& ending, const std::atomic<Time>& waitingSince)
        : _socket(socket), _ending(ending), _waitingSince(waitingSince) {}
    ~Connection() override;

    // Waits for the next request. False when none comes for a while, when none may follow the last one, or when another
    // client needs the place. Until AllowBody is called, only the request's head may come. `mayTake` is asked for each part
    // of the body that arrives, and for a long answer.
    bool WaitForRequest();
    void AllowBody(httplib::Request& request, size_t size, std::function<bool(size_t)> mayTake);

    // True once the connection has had its thread for a while and another client waits for one.
    bool MustGiveWay() const;

    // Ends the connection after the answer to the present request, which tells the client so.
    void EndAfterAnswer();

    // Answers with an HTTP status ("429 Too Many Requests") without reading a request.
    void Refuse(std::string_view status);

    // These two may be called from any thread. "Silent" is a connection that waits for its next request. HangUp ends it;
    // a request that has come meanwhile is still answered.
    bool IsSilent() const { return _isSilent; }
    void HangUp() { _isUnwanted = true; }

    // Sends what was written; false when the client does not take it.
    bool Flush();

    ssize_t read(char* to, size_t size) override;
    ssize_t write(const char* from, size_t size) override;
    bool is_readable() const override { return !_broken; }
    void get_remote_ip_and_port(std::string& ip, int& port) const override;
    void get_local_ip_and_port(std::string& ip, int& port) const override;
    socket_t socket() const override { return _socket; }

    // Older versions of the library declare the first of these, newer ones the others. So none of them says `override`.
    bool is_writable() const { return !_broken; }
    bool wait_readable() const { return !_broken; }
    bool wait_writable() const { return !_broken; }
    time_t duration() const { return 0; }

private:
    bool WaitFor(short event, Time deadline) const;
    bool IsPlaceNeeded() const;
    bool IsFastEnough() const;
    void Begin(std::chrono::milliseconds longest);
    void Move(size_t size);
    bool Fill();
    bool MayRead(std::string_view bytes);
    bool Send(std::string_view bytes);

    int _socket;
    const std::atomic<bool>& _ending;
    const std::atomic<Time>& _waitingSince;
    const Time _begin = std::chrono::steady_clock::now();
    std::chrono::milliseconds _firstWait{1'000}; // for the first request, also when other clients wait
    std::atomic<bool> _isSilent = true, _isUnwanted = false;
    bool _broken = false;                 // nothing more can be sent
    bool _isLast = false;                 // no other request may follow the present one
    httplib::Request* _request = nullptr; // whose body may come
    size_t _allowed = 0;                  // bytes that the request may still have
    size_t _line = 0;                     // bytes in the present line of the head
    std::function<bool(size_t)> _mayTake;
    Time _deadline, _patience; // for the whole request, and for its next bytes while others wait
    std::string _received, _written;
    size_t _read = 0; // bytes of `_received`
};

} // namespace backend
