#pragma once

#include <map>
#include <mutex>
#include <string>
#include <vector>

namespace backend {

class Connection;

// Who is talking to the service, so that no single address takes all its lines.
class Visitors {
public:
    explicit Visitors(int linesForEach) : _linesForEach(static_cast<size_t>(linesForEach)) {}

    // A line is an address' own for as long as this lives.
    class Visit {
    public:
        Visit(Visitors& visitors, Connection& line);
        ~Visit();
        Visit(const Visit&) = delete;

        // False when all others of this address are busy. One that only waits is hung up for it.
        bool IsWelcome() const { return _isWelcome; }
        const std::string& Address() const { return _address; }

    private:
        Visitors& _visitors;
        Connection& _line;
        std::string _address;
        bool _isWelcome;
    };

private:
    bool Enter(const std::string& address, Connection& line);
    void Leave(const std::string& address, Connection& line);

    const size_t _linesForEach;
    std::mutex _lock;
    std::map<std::string, std::vector<Connection*>> _lines; // of each address, the oldest first
};

} // namespace backend
