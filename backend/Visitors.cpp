/*
 * Limits how many connections and how many bytes each client address may hold at once. A Visit
 * enters its connection under an address, reserves bytes with MayTake while a request is read and
 * answered, gives them back in EndRequest and leaves when it is destroyed. All visits share one
 * table of clients and one total, both guarded by the same lock. EndRequest must come before the
 * next BeginRequest, because it takes the bytes from the current address, which BeginRequest may
 * change.
 */
#include "backend/Visitors.h"

#include "backend/Connection.h"

#include <algorithm>

#include <arpa/inet.h>

namespace backend {

namespace {

constexpr size_t MostAtOnce = 100 << 20; // bytes of requests and answers
constexpr size_t PartOfClient = 4;       // of what others leave free
// What each client may take however much others do: the longest season of a game has 2.7 MB.
constexpr size_t AlwaysFree = 3 << 20;

// An address as it counts: a household gets all IPv6 addresses with the same first seven bytes. `other` when it is none.
std::string ToClient(std::string text, const std::string& other) {
    in6_addr address{};
    char client[INET6_ADDRSTRLEN] = "";
    // Without a "%", find gives npos, and the smaller value is the whole length.
    text.resize(std::min(text.size(), text.find('%'))); // "fe80::1%eth0"
    if (::inet_pton(AF_INET, text.c_str(), &address) == 1) return text;
    if (::inet_pton(AF_INET6, text.c_str(), &address) != 1) return other;
    // An IPv4 client that arrives over an IPv6 socket must count as the same client, so the last
    // four of the sixteen bytes are written as plain IPv4.
    if (IN6_IS_ADDR_V4MAPPED(&address)) return ::inet_ntop(AF_INET, address.s6_addr + 12, client, sizeof client);
    // The seventh byte is the upper half of the fourth group: 12ff becomes 1200, and all groups
    // after it become zero.
    std::fill(address.s6_addr + 7, std::end(address.s6_addr), uint8_t{0});
    return ::inet_ntop(AF_INET6, &address, client, sizeof client);
}

} // namespace

Visitors::Visit::Visit(Visitors& visitors, Connection& line) : _visitors(visitors), _line(line) {
    int port = 0;
    std::string ip;
    line.get_remote_ip_and_port(ip, port);
    _address = ToClient(ip, ip);
    // ToClient has already cleared the last byte of "::1", so the IPv6 case must be compared with
    // the original text.
    _isWebServer = _address == "127.0.0.1" || ip == "::1";
    // The web server's own connection is in no list, so the limit for one address does not hold it
    // back. Its requests are entered one by one in BeginRequest.
    if (_isWebServer) _isWelcome = true;
    else EnterAs(_address);
}

void Visitors::Visit::EnterAs(std::string address) {
    std::lock_guard guard(_visitors._lock);
    _address = std::move(address);
    std::vector<Connection*>& lines = _visitors._clients[_address].lines;
    if (lines.size() >= _visitors._linesForEach) {
        auto silent = std::ranges::find_if(lines, &Connection::IsSilent);
        // All lines are busy: the visit stays unwelcome, and MayTake refuses each byte of it.
        if (silent == lines.end()) return;
        (*silent)->HangUp();
        // The closed line goes from the list at once, to free its place. Its own Leave comes later
        // and then finds nothing to erase.
        lines.erase(silent);
    }
    lines.push_back(&_line);
    _isWelcome = true;
}

void Visitors::Visit::Leave() {
    std::lock_guard guard(_visitors._lock);
    _isWelcome = false;
    auto client = _visitors._clients.find(_address);
    if (client == _visitors._clients.end()) return;
    std::erase(client->second.lines, &_line);
    // The entry must stay while bytes are counted in it, or EndRequest would subtract them from a
    // new entry that starts at zero.
    if (client->second.lines.empty() && client->second.size == 0) _visitors._clients.erase(client);
}

void Visitors::Visit::BeginRequest(const httplib::Request& head) {
    if (!_isWebServer) return;
    Leave();
    // A missing or unreadable header counts as this machine, so such requests share one limit
    // instead of escaping it.
    EnterAs(ToClient(head.get_header_value("X-Real-IP"), "127.0.0.1"));
}

bool Visitors::Visit::MayTake(size_t size) {
    if (!_isWelcome) return false;
    std::lock_guard guard(_visitors._lock);
    size_t &ofClient = _visitors._clients[_address].size, ofOthers = _visitors._size - ofClient;
    // The free minimum of each client can push the total above MostAtOnce. Without min, the
    // unsigned difference would then wrap to a huge number.
    size_t left = MostAtOnce - std::min(MostAtOnce, ofOthers);
    // When others hold 60 MB, 40 are left and a client may have 10: with 8 in use, 2 more are
    // accepted and 3 are not. When others hold 90 MB, a quarter of the rest is only 2.5, so the
    // minimum of 3 MB counts.
    if (ofClient + size > std::max(AlwaysFree, left / PartOfClient)) return false;
    ofClient += size;
    _visitors._size += size;
    _size += size;
    return true;
}

Visitors::Turn Visitors::WaitForTurn(const std::string& address) {
    std::unique_lock guard(_lock);
    std::shared_ptr<std::mutex> turn = _clients[address].turn;
    // The table must be unlocked before the wait, or one busy address would stop all others. The
    // shared pointer keeps the mutex alive even if Leave erases the entry meanwhile.
    guard.unlock();
    return Turn(std::move(turn));
}

void Visitors::Visit::EndRequest() {
    std::lock_guard guard(_visitors._lock);
    // Without the check, a visit that has taken nothing could add an empty entry for its address.
    if (_size > 0) _visitors._clients[_address].size -= _size;
    // Setting the size to zero makes a second call harmless and lets the next request on this
    // connection count from the start.
    _visitors._size -= std::exchange(_size, 0);
}

} // namespace backend
