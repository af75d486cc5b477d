#pragma once

#include "backend/HttpServer.h"
#include "backend/Request.h"

#include <filesystem>
#include <string>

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
//    "http://127.0.0.1:41873". That is what Url::SetBackend wants.
// 2. It ends when its standard input ends. The game keeps the other end open (closed for its other children:
//    O_CLOEXEC) and never writes; however the game ends, the system closes it.
// 3. When its standard output ends, it has died: start it again and take the new address. What it answered is stored,
//    and what stayed without an answer may be sent again, purchases with the same operation id.
//
// Several may run on one folder at a time, so nobody has to find out who else plays.
struct ServiceOptions {
    std::filesystem::path folder;
    std::string host = "127.0.0.1";
    int port = 0;     // 0: any that is free
    int clients = 16; // heard at a time, of whom one address has no more than a few

    // A login tells nothing but the id that a player has at an outside platform. Among strangers that proves nothing.
    bool trustsLogins = false;

    // Makers may play rounds before their time, and add clubs that nobody plays.
    bool isTest = false;
};

class Service {
public:
    // Answers from now on; throws when the port is taken or the folder cannot be used.
    explicit Service(const ServiceOptions& options);

    std::string Address() const;

    // For whoever ends the program without ending this.
    void Sync() { _world.Sync(); }

    // For whoever runs it, also while it runs: a code that so many accounts may redeem, once each; the log of an
    // account, which its game sends with the next turn.
    static void AddCode(const std::filesystem::path& folder, const std::string& code, int diamonds, int uses);
    static void WantLog(const std::filesystem::path& folder, const std::string& account);

private:
    std::string _host;
    World _world;
    HttpServer _server;
};

} // namespace backend
