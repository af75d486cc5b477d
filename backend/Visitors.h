#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include <httplib.h>

namespace backend {

class Connection;

// Counts the connections of each address and what goes through them, so that no single address takes all
// connections or fills the memory.
class Visitors {
public:
    explicit Visitors(int linesForEach) : _linesForEach(static_cast<size_t>(linesForEach)) {}

    // A connection that counts for its client's address while this object lives. Only a web server on this machine may
    // name another client, in the head of each request: it passes on the requests of many.
    class Visit {
    public:
        Visit(Visitors& visitors, Connection& line);
        ~Visit() { Leave(); }
        Visit(const Visit&) = delete;

        // False when the address has as many busy connections as it may. A silent one is closed to make room.
        bool IsWelcome() const { return _isWelcome; }
        const std::string& Address() const { return _address; }

        // Between these two a request is read and answered. MayTake counts the bytes that arrive, and those of a long
        // answer; false when its client takes too much at the moment.
        void BeginRequest(const httplib::Request& head);
        bool MayTake(size_t size);
        void EndRequest();

    private:
        void EnterAs(std::string address);
        void Leave();

        Visitors& _visitors;
        Connection& _line;
        std::string _address;
        bool _isWebServer, _isWelcome = false;
        size_t _size = 0; // of the request, as far as it has arrived, and of its answer
    };

    // The requests of one address are answered one after another, so that it cannot keep all processors and the databases
    // busy. Waits until it is this one's turn, which ends with the result.
    class Turn {
    public:
        explicit Turn(std::shared_ptr<std::mutex> turn) : _turn(std::move(turn)), _guard(*_turn) {}

    private:
        std::shared_ptr<std::mutex> _turn;
        std::lock_guard<std::mutex> _guard;
    };
    Turn WaitForTurn(const std::string& address);

private:
    struct Client {
        std::vector<Connection*> lines; // the oldest first
        size_t size = 0;                // of its requests and answers
        std::shared_ptr<std::mutex> turn = std::make_shared<std::mutex>();
    };

    const size_t _linesForEach;
    std::mutex _lock;
    std::map<std::string, Client> _clients; // by address
    size_t _size = 0;                       // of all requests and answers
};

} // namespace backend
