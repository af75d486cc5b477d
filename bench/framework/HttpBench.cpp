#include "engine/Frame.h"
#include "framework/Services.h"
#include "framework/net/HttpService.h"
#include "tests/Servers.h"

#include <benchmark/benchmark.h>

using Tavo::HttpService;

// Like a purchase: a signed request to the service on this machine, until the answer arrives on the main thread.
static void LoopbackRequest(benchmark::State& state) {
    Tavo::StartServices();
    {
        WebServer server(1'000'000);
        server.Answer([](const httplib::Request&) { return R"({"state":0,"diamond":1000})"; });
        for (auto _ : state) {
            bool isAnswered = false;
            HttpService::AsyncPost(
                server.Url("/wallet"), std::string(300, 'x'), [&](bool ok, const std::string&) { isAnswered = ok; }, 5);
            while (!isAnswered) engine::Step(0);
        }
        Tavo::EndServices();
    }
}
BENCHMARK(LoopbackRequest)->Unit(benchmark::kMicrosecond);
