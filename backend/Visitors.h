#pragma once

#include <map>
#include <mutex>
#include <string>
#include <vector>

namespace backend {

class Connection;

// Counts the connections of each address, so that no single address takes all of them.
class Visitors {
public:
    explicit Visitors(int linesForEach) : _linesForEach(static_cast<size_t>(linesForEach)) {}

    // A connection that counts for its address while this object lives.
    class Visit {
    public:
        Visit(Visitors& visitors, Connection& line);
        ~Visit();
        Visit(const Visit&) = delete;

        // False when the address has as many busy connections as it may. A silent one is closed to make room.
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
