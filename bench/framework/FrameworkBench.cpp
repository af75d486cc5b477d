/*
 * Measures two parts of the framework under load: events from Dispatch to a listener, and an
 * enciphered CSV table on its way to a vector of rows.
 */
#include "engine/Frame.h"
#include "framework/CSVService.h"
#include "framework/Codecs.h"
#include "framework/EventManager.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

using namespace Tavo;

static void MillionEvents(benchmark::State& state) {
    engine::SceneObject::Create("services").Add<EventManager>();
    // Needs 64 bits: the numbers from 0 to 999,999 add up to 499,999,500,000.
    int64_t sum = 0;
    EventListeners listeners;
    listeners.On("Money", [&](const EventArgs& args) { sum += args.Get<int>(0); });
    for (auto _ : state) {
        for (int i = 0; i < 1'000'000; ++i) EventManager::Dispatch("Money", i);
        engine::Step(0.016);
    }
    benchmark::DoNotOptimize(sum);
    listeners.Clear();
    engine::SceneObject::DestroyAll();
}
BENCHMARK(MillionEvents)->Unit(benchmark::kMillisecond);

namespace {

// Describe uses the column names of the header line in TenMegabyteTable, so both must change
// together.
struct Row {
    int id = 0, a = 0, b = 0;
    std::string name, text;
    void Describe(auto& row) { row("id", id)("name", name)("text", text)("a", a)("b", b); }
};

} // namespace

static void TenMegabyteTable(benchmark::State& state) {
    std::string csv = "id,name,text,a,b\n";
    // The quoted text has commas of its own, which must not split it. Row 12 ends in 12,5.
    for (int i = 0; csv.size() < 10'000'000; ++i)
        csv +=
            fmt::format("{},Footballer {},\"A sentence, in quotes, about number {}.\",{},{}\n", i, i, i, i % 90, i % 7);
    // Enciphered outside the loop, so only deciphering and parsing are timed.
    std::string enciphered = DesEncryptor::Encrypt(csv, DesEncryptor::DEFAULT_KEY);
    for (auto _ : state) {
        auto rows = CSVService::LoadObjects<Row>(DesEncryptor::Decrypt(enciphered, DesEncryptor::DEFAULT_KEY));
        benchmark::DoNotOptimize(rows);
    }
}
BENCHMARK(TenMegabyteTable)->Unit(benchmark::kMillisecond);
