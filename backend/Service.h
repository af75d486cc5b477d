#pragma once

#include "backend/HttpServer.h"
#include "backend/Request.h"

#include <filesystem>
#include <string>
#include <thread>

namespace backend {

// What the game asks over the web: time, settings, accounts, diamonds, copies of the saves, rankings.
//
// How a game gets a service of its own:
//
//     kickvale-service --for-game --data <data folder>/service
//
// The program lies beside the game's and is started as its child, with a pipe at its standard input and another at
// its standard output.
//
// 1. It takes any free port of this machine and, once it answers, writes its address as one line:
//    "http://127.0.0.1:41873". That is what ServiceChoice::SetOwnService wants. What it writes to its standard error is
//    for the game's log.
// 2. It ends when its standard input ends. The game keeps the other end open (closed for its other children:
//    O_CLOEXEC) and never writes; however the game ends, the system closes it.
// 3. When its standard output ends, it has died: start it again and take the new address. What it answered is stored,
//    and what stayed without an answer may be sent again, purchases with the same operation id.
//
// Several services may use one folder at a time, so a game need not find out whether another one runs.
struct ServiceOptions {
    std::filesystem::path folder;
    std::string host = "127.0.0.1";
    int port = 0;     // 0: any that is free
    int clients = 16; // served at a time; `most_connections` in Settings is the limit of one address

    // A login only names the player's id at an outside platform, which proves nothing. So a service for strangers must
    // not trust it.
    bool trustsLogins = false;

    // Developers may play rounds before their time, and add clubs that have no owner.
    bool isTest = false;
};

class Service {
public:
    // Answers from now on; throws when the port is taken or the folder cannot be used.
    explicit Service(const ServiceOptions& options);

    std::string Address() const;

    // For a program that ends without destroying this object.
    void Sync() { _world.Sync(); }

    // These two also work while the service runs, and throw when none has run in the folder yet. AddCode lets `uses`
    // accounts redeem a code, once each. WantLog makes an account's game send its log with the next turn.
    static void AddCode(const std::filesystem::path& folder, const std::string& code, int diamonds, int uses);
    static void WantLog(const std::filesystem::path& folder, const std::string& account);

private:
    void LookAfterWorld(const std::stop_token& end);

    std::string _host;
    World _world;
    HttpServer _server;
    std::jthread _upkeep{[this](const std::stop_token& end) { LookAfterWorld(end); }};
};

} // namespace backend
