/*
 * Measures how the service copes with games over HTTP: one client that buys again and again, fifty
 * clients at once, and a whole start. Each benchmark runs a Program on a temporary Folder and
 * sends it signed purchases, one at a time through Buy or from many threads with a client each. A
 * lost request marks the benchmark as failed, except with fifty clients, where a counter reports
 * it.
 */
#include "framework/net/HttpService.h"
#include "framework/net/TavoHttpService.h"
#include "tests/backend/Program.h"

#include <algorithm>
#include <chrono>
#include <thread>
#include <vector>

#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <httplib.h>

using Tavo::HttpService;
using Tavo::TavoHttpService;

namespace {

// Has to be declared before the Program that uses it: locals are destroyed in reverse order, so
// the service goes first and its folder after it. The process id keeps two runs apart, while the
// benchmarks of one run share the path one after another.
struct Folder {
    ~Folder() { std::filesystem::remove_all(path); }
    const std::filesystem::path path =
        std::filesystem::temp_directory_path() / fmt::format("kickvale-bench-{}", getpid());
};

// A request that buys something for one diamond.
std::string Purchase(int account, int number) {
    // Padding to twelve digits keeps the account_id in the form of a UUID: account 7 ends in
    // 000000000007.
    TavoHttpService::Json purchase = {{"package_name", "game.kickvale.desktop"},
                                      {"account_id", fmt::format("0f8fad5b-d9cb-469f-a165-{:012}", account)},
                                      {"cost", 1},
                                      {"reason", 12},
                                      {"operate_id", fmt::format("COACH_POWER_{}", number)}};
    // Dumped once, so that the signature and the body hold the very same characters.
    std::string text = purchase.dump();
    return TavoHttpService::Json{{"sign", TavoHttpService::Sign(text)}, {"json", text}}.dump();
}

bool Buy(const std::string& host, int number) {
    std::string answer;
    return HttpService::Post(host + "/diamond/cost", Purchase(0, number), answer, 10);
}

void WalletRequest(benchmark::State& state) {
    Folder folder;
    Program service(folder.path);
    std::vector<double> times;
    int number = 0;
    for (auto _ : state) {
        // The time includes building and signing the purchase, which Buy does before it sends.
        auto start = std::chrono::steady_clock::now();
        if (!Buy(service.address, ++number)) state.SkipWithError("a request was lost");
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    std::ranges::sort(times);
    // Of 2,000 sorted times these are the ones at index 1,000 and 1,980, so 19 come after the
    // second.
    state.counters["median_ms"] = times[times.size() / 2];
    state.counters["99%_ms"] = times[times.size() * 99 / 100];
}
BENCHMARK(WalletRequest)->Iterations(2'000)->UseRealTime()->Unit(benchmark::kMillisecond);

// Each request opens a new connection, as games do.
void FiftyClients(benchmark::State& state) {
    constexpr int Clients = 50, Requests = 400;
    Folder folder;
    Program service(folder.path, false);
    std::atomic<int> lost = 0;
    int round = 0;
    for (auto _ : state) {
        std::vector<std::thread> clients;
        for (int client = 0; client < Clients; ++client)
            clients.emplace_back([&, client] {
                httplib::Client game(service.address);
                game.set_interface(fmt::format("127.0.0.{}", client + 1)); // each client has its own address
                for (int i = 0; i < Requests; ++i) {
                    // The numbers go on from round to round, so no account repeats an operate_id:
                    // round 0 sends 0 to 399, round 1 sends 400 to 799.
                    auto answer = game.Post("/diamond/cost", Purchase(client, round * Requests + i), "text/plain");
                    // Without an answer there is no status to read, so that is checked first.
                    lost += !answer || answer->status != 200;
                }
            });
        // The threads read `round` by reference, so it may change only after all have ended.
        for (std::thread& client : clients) client.join();
        ++round;
    }
    // Three rounds make 60,000 requests, which the library divides by the elapsed time.
    state.counters["requests"] = benchmark::Counter(round * Clients * Requests, benchmark::Counter::kIsRate);
    state.counters["lost"] = lost.load();
}
BENCHMARK(FiftyClients)->Iterations(3)->UseRealTime()->Unit(benchmark::kMillisecond);

// From the start of the service to the last answer that the start of the game waits for.
void Start(benchmark::State& state) {
    Folder folder;
    for (auto _ : state) {
        // Starting and ending the service both count, as it lives for one iteration. The folder
        // stays for all twenty.
        Program service(folder.path);
        std::string answer;
        for (const char* path : {"/time.php", "/online/football/environment.php", "/is_chinese_ip.php"})
            if (!HttpService::Get(service.address + path, answer, 5)) state.SkipWithError("a request was lost");
        if (!Buy(service.address, 1)) state.SkipWithError("a request was lost");
    }
}
BENCHMARK(Start)->Iterations(20)->UseRealTime()->Unit(benchmark::kMillisecond);

} // namespace
