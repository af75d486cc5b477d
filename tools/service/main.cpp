/*
 * Turns the command line into one of four jobs: add a code, ask for a log, serve the one game that
 * started the program, or serve everybody until a signal comes. main reads all arguments first and
 * ends with 2 if one is not understood. Then it sets the limits for memory and stacks, which has
 * to happen before the service starts threads, and lets Run choose the job. Exceptions from there
 * end in main with a message and 1.
 */
#include "backend/Service.h"
#include "engine/Application.h"
#include "framework/net/ServiceChoice.h"

#include <charconv>
#include <climits>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <string_view>
#include <vector>

#include <arpa/inet.h>
#include <malloc.h>
#include <unistd.h>

namespace {

using Tavo::ServiceChoice;

constexpr int MostDiamonds = 1'000'000;

// The port and the other figures in this text are written out by hand, so they have to be changed
// together with the values that the program uses.
constexpr const char* Help =
    R"(kickvale-service answers what the game asks over the web: time, settings, accounts, diamonds,
copies of the saves, rankings, and the clubs and leagues of the versus mode. A game that is told of no other service
starts one for itself and nobody else. Start it by hand to let several players share one:

    kickvale-service --host 0.0.0.0        for all who reach this machine, until Ctrl+C
        --port 9000                        at another port than 8127
        --data FOLDER                      keeps everything there and not in the game's own folder
        --test                             for makers: rounds may be played before their time, and versus clubs added
                                           that nobody plays
        --trust-logins                     hands an account to whoever names the outside account that it is bound to:
                                           only among people who trust each other

Others join it once with "./play --service this-machine", and meet in the versus mode; "./play --service own" leads them
back to their own clubs. Everything else stays with them: only the settings that begin with "versus_", "largest_" or
"most_" mean anything to them. Codes, diamonds, "environment", "recruit" and the rest are for those whose game
has this service for everything (the setting "backend"). Who wants to play in one league with friends types the same six
digits as they do.

    kickvale-service --code KICKOFF=250    a code for 250 diamonds, once for everybody
    kickvale-service --code KICKOFF=250x3  for the first three. Games take codes from their next start on
    kickvale-service --want-log ACCOUNT    asks the account's game for its log; it will lie in copies.db

The folder may hold a file settings.json, which the service reads when it starts. Its values, as they are without one
("versus_minutes" lie between two rounds; "versus_times": ["20:00", "21:30"] in their place suits people of one time zone):

    {"new_wallet": 100, "every_day": 50, "every_day_until": 1000, "added_a_day": 500,
     "largest_store": 20000, "largest_account": 100, "most_connections": 8,
     "most_clubs": 50, "largest_address": 200,
     "versus_beginner_minutes": 3, "versus_minutes": 15, "versus_times": [], "versus_oldest_game": "1.2.0",
     "environment": {}, "recruit": {}, "closed_to": [], "minors_from": 0, "minors_until": 24}

"environment" holds what games read at their start. Versions: "force_update_version" and "ask_update_version" name the
oldest that may play, and the oldest that is not asked to update. Addresses: "force_update_url" and "ask_update_url" lead
to the new version (without the first, its button leaves the game), "privacy_url" to your rules, "review_url" to where the
game is rated, and "support_email" is where players write to.
)";

// Reads a number. False unless all of the text is a number from `least` to `most`.
bool ReadNumber(std::string_view text, int least, int most, int& number) {
    // Stops at the first character that is not part of a number, so "250x" fails because the end
    // is not reached. `number` may have been changed even when the result is false.
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() && number >= least && number <= most;
}

struct Arguments {
    // The default host is the machine itself, so others can connect only after --host was given.
    backend::ServiceOptions options{engine::Application::DataDirectory() / "service", "127.0.0.1",
                                    ServiceChoice::UsualPort, 256};
    std::string code, log;
    int diamonds = 0, uses = 1'000'000; // no limit
    bool forGame = false;

    // Whether the argument was understood; `value` follows it on the command line.
    bool Read(std::string_view name, const char* value, bool& usesValue) {
        // Tells main how far to go on: a plain switch takes one word, everything else two. A
        // missing or an empty value is refused.
        usesValue = false;
        if (name == "--for-game") return forGame = true;
        if (name == "--trust-logins") return options.trustsLogins = true;
        if (name == "--test") return options.isTest = true;
        usesValue = true;
        if (!value || !*value) return false;
        if (name == "--host") options.host = value;
        else if (name == "--data") options.folder = value;
        else if (name == "--want-log") log = value;
        else if (name == "--code") return ReadCode(value);
        else return name == "--port" && ReadNumber(value, 0, 65'535, options.port);
        return true;
    }

private:
    bool ReadCode(std::string_view value) {
        // "KICKOFF=250x3" splits at the first '=' and then at the 'x': 250 goes to `diamonds` and
        // 3 to `uses`. Without an 'x' the whole rest is the number of diamonds.
        size_t end = value.find('=');
        if (end == 0 || end == value.npos) return false;
        code = value.substr(0, end);
        std::string_view worth = value.substr(end + 1);
        size_t times = worth.find('x');
        // `uses` is both the limit and the target. The limit is passed as a copy, so the value
        // from before the call applies.
        return ReadNumber(worth.substr(0, times), 1, MostDiamonds, diamonds) &&
               (times == worth.npos || ReadNumber(worth.substr(times + 1), 1, uses, uses));
    }
};

// The game closes the standard input when it ends. Keys like Ctrl+C in a terminal are meant for the game, so they are
// ignored here. All answers are in the database already; it only has to be written to the disk.
void ServeGame(backend::ServiceOptions options) {
    std::signal(SIGINT, SIG_IGN);
    // The system picks a free port, so several games can have their services side by side. The
    // game learns the port from the line printed below.
    options.port = 0;
    options.clients = 16;
    options.trustsLogins = true;
    options.isTest = KICKVALE_DEVELOPER;
    backend::Service service(options);
    std::printf("%s\n", service.Address().c_str());
    // Output into a pipe is held back in a buffer. Without this the game would wait for the
    // address in vain.
    std::fflush(stdout);
    // What arrives is thrown away. The loop ends when read returns 0 at the end of the input, or a
    // negative number after an error.
    for (char unused; ::read(STDIN_FILENO, &unused, 1) > 0;) {
    }
    service.Sync();
    // Leaves at once, without the service's destructor, so Sync has to come before it.
    std::_Exit(0);
}

// What others can call this machine: its name, and its address, because not every network knows the names.
std::vector<std::string> NamesOfMachine() {
    // The string keeps its full length, with zeros after the name. Users must therefore take it
    // through c_str(), as TellAddress does.
    std::vector<std::string> names(1, std::string(HOST_NAME_MAX, '\0'));
    ::gethostname(names[0].data(), names[0].size());
    sockaddr_in place{.sin_family = AF_INET, .sin_port = htons(9), .sin_addr = {::inet_addr("192.0.2.1")}};
    socklen_t size = sizeof place;
    int line = ::socket(AF_INET, SOCK_DGRAM, 0); // sends nothing: the system only chooses the way out
    // `place` first holds the far end and is then overwritten with this machine's own address on
    // that way. Without a network the connect fails, and only the name is returned.
    if (::connect(line, reinterpret_cast<sockaddr*>(&place), size) == 0 &&
        ::getsockname(line, reinterpret_cast<sockaddr*>(&place), &size) == 0)
        names.emplace_back(::inet_ntoa(place.sin_addr));
    ::close(line);
    return names;
}

// Prints where the service listens or, when others can reach it, the commands with which they join.
void TellAddress(const std::string& host, const std::string& address) {
    if (host == "127.0.0.1") {
        std::printf("%s\n", address.c_str());
        return;
    }
    // Keeps the colon, so that it can follow the name directly: ":9000" stays, and the usual port
    // is left out.
    std::string port = address.substr(address.rfind(':'));
    if (port == ":" + std::to_string(ServiceChoice::UsualPort)) port = "";
    std::printf("Everybody who wants to play here starts the game once with one of these:\n");
    for (const std::string& name : host == "0.0.0.0" ? NamesOfMachine() : std::vector{host})
        std::printf("    ./play --service %s%s\n", name.c_str(), port.c_str());
}

void ServeAll(const backend::ServiceOptions& options) {
    sigset_t signals;
    sigemptyset(&signals);
    // New threads inherit the blocked signals. If one of them had them open, Ctrl+C would end the
    // process there and sigwait would never return.
    for (int signal : {SIGINT, SIGTERM}) sigaddset(&signals, signal);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr); // before there are other threads
    backend::Service service(options);
    TellAddress(options.host, service.Address());
    std::fflush(stdout);
    int signal = 0;
    // Returns with the first of the two signals. The service is then shut down by its destructor.
    sigwait(&signals, &signal);
}

// Each thread would keep the memory that it has freed: 150 MB after some large requests, instead of 10.
void GiveMemoryBack() {
    mallopt(M_ARENA_MAX, 2);
    // Blocks of 256 KB and more get a mapping of their own, which goes back to the system as soon
    // as they are freed. A fixed value also keeps the library from raising the limit by itself.
    mallopt(M_MMAP_THRESHOLD, 256 << 10);
}

// Gives each thread the same stack on every machine. Otherwise the system's settings decide, and some long request could
// end the service on one machine and fill the memory of another.
void SetStackSize() {
    // 2 MB. It applies to threads that are started later without a size of their own, and not to
    // the main thread.
    constexpr size_t StackSize = 2 << 20;
    pthread_attr_t usual;
    pthread_attr_init(&usual);
    pthread_attr_setstacksize(&usual, StackSize);
    pthread_setattr_default_np(&usual);
    pthread_attr_destroy(&usual);
}

void AddCode(const Arguments& arguments) {
    backend::Service::AddCode(arguments.options.folder, arguments.code, arguments.diamonds, arguments.uses);
    // The default number stands for no limit, so it is compared with that of fresh arguments. With
    // 3 uses the text says "the first 3 players".
    bool isForAll = arguments.uses == Arguments().uses;
    std::string players = isForAll ? "everybody" : "the first " + std::to_string(arguments.uses) + " players";
    std::printf("%s gives %d diamonds to %s, once. Games take it from their next start on.\n", arguments.code.c_str(),
                arguments.diamonds, players.c_str());
}

void Run(const Arguments& arguments) {
    const backend::ServiceOptions& options = arguments.options;
    // The order decides when several jobs are named: a code comes before a log, and both come
    // before serving.
    if (!arguments.code.empty()) AddCode(arguments);
    else if (!arguments.log.empty()) backend::Service::WantLog(options.folder, arguments.log);
    else if (arguments.forGame) ServeGame(options);
    else ServeAll(options);
}

void SayWhatIsWrong(std::string_view name, const char* value) {
    // `name` is printed as a C string, so it must view a whole argument and not a part of one.
    std::fprintf(stderr, "kickvale-service: %s%s%s is not understood.\n", name.data(), value ? " " : "",
                 value ? value : "");
    if (name == "--code")
        std::fprintf(stderr, "A code needs a name and 1 to %d diamonds: --code KICKOFF=250, or KICKOFF=250x3.\n",
                     MostDiamonds);
    std::fputs("kickvale-service --help tells what can be asked for.\n", stderr);
}

} // namespace

int main(int count, char** values) {
    // Help is given only when it is the sole argument. The comparison turns a failed output into 1
    // and a good one into 0.
    if (count == 2 && std::string_view(values[1]) == "--help") return std::fputs(Help, stdout) < 0;
    Arguments arguments;
    bool usesValue = false;
    // The step uses what Read has just reported. The last argument has no successor, so its value
    // is null.
    for (int i = 1; i < count; i += usesValue ? 2 : 1)
        if (const char* value = i + 1 < count ? values[i + 1] : nullptr; !arguments.Read(values[i], value, usesValue)) {
            SayWhatIsWrong(values[i], usesValue ? value : nullptr);
            return 2;
        }
    GiveMemoryBack();
    SetStackSize();
    try {
        Run(arguments);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "kickvale-service: %s\n", error.what());
        return 1;
    }
}
