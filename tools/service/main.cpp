#include "backend/Service.h"
#include "engine/core/Application.h"

#include <csignal>
#include <cstdio>
#include <exception>
#include <string_view>

#include <unistd.h>

namespace {

constexpr std::string_view Help =
    R"(kickvale-service answers what the game asks over the web: time, settings, accounts, diamonds,
copies of the saves, rankings. A game that knows no other service starts one for itself; start it by hand to let
several players share one.

    kickvale-service                  for the games of this machine, at port 8127
        --host 0.0.0.0                for those of the whole network too
        --port 9000                   at another port
        --data FOLDER                 keeps everything there and not in the game's own folder
        --trust-logins                gives an account to whoever names the outside account that it is bound to;
                                      only among people who trust each other

    kickvale-service --for-game       as a game starts it: at any free port, until its input ends
)";

struct Arguments {
    backend::ServiceOptions options{engine::Application::DataDirectory() / "service", "127.0.0.1", 8127};
    bool forGame = false;

    // Whether the argument was understood; `value` follows it on the command line.
    bool Read(std::string_view name, const char* value, bool& usesValue) {
        usesValue = false;
        if (name == "--for-game") return forGame = options.trustsLogins = true;
        if (name == "--trust-logins") return options.trustsLogins = true;
        usesValue = true;
        if (!value) return false;
        if (name == "--host") options.host = value;
        else if (name == "--data") options.folder = value;
        else return name == "--port" && (options.port = std::atoi(value)) > 0;
        return true;
    }
};

// The game closes our input when it ends, and the keys that end a program in a terminal are meant for the game.
void WaitForGame() {
    std::signal(SIGINT, SIG_IGN);
    for (char unused; ::read(STDIN_FILENO, &unused, 1) > 0;) {
    }
}

void WaitForSignal(const sigset_t& signals) {
    int signal = 0;
    sigwait(&signals, &signal);
}

void Run(Arguments& arguments) {
    sigset_t signals;
    sigemptyset(&signals);
    for (int signal : {SIGINT, SIGTERM}) sigaddset(&signals, signal);
    if (!arguments.forGame) pthread_sigmask(SIG_BLOCK, &signals, nullptr); // before there are other threads
    else arguments.options.port = 0;

    backend::Service service(arguments.options);
    std::printf("%s\n", service.Address().c_str());
    std::fflush(stdout);
    if (arguments.forGame) WaitForGame();
    else WaitForSignal(signals);
}

} // namespace

int main(int count, char** values) {
    Arguments arguments;
    bool usesValue = false;
    if (count == 2 && std::string_view(values[1]) == "--help") return std::fputs(Help.data(), stdout) < 0;
    for (int i = 1; i < count; i += usesValue ? 2 : 1)
        if (!arguments.Read(values[i], i + 1 < count ? values[i + 1] : nullptr, usesValue)) {
            std::fputs(Help.data(), stderr);
            return 2;
        }
    try {
        Run(arguments);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "kickvale-service: %s\n", error.what());
        return 1;
    }
}
