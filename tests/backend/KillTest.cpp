/*
 * Starts real service processes on the fixture's folder and checks what survives when they end,
 * collide or are killed. Purchases go through AskWallet to the address that a Program has read
 * from its service. Processes on one folder share the same balance, so a purchase made through one
 * can be checked through another.
 */
#include "backend/Store.h"
#include "tests/backend/Program.h"
#include "tests/backend/ServiceTest.h"

#include <mutex>
#include <thread>

namespace {

TEST_F(ServiceTest, EndsWithItsGame) {
    Program first(options.folder), second(options.folder);
    EXPECT_NE(first.address, second.address);
    Json purchase = {{"account_id", Account}, {"cost", 10}, {"reason", 1}, {"operate_id", "x"}};
    // The balance starts at 300, so a cost of 10 leaves 290. The next two calls repeat the same
    // operate_id and must still see 290, not 280, even from another process.
    EXPECT_EQ(AskWallet("cost", purchase, first.address).value("count", 0), 290);
    EXPECT_EQ(AskWallet("cost", purchase, second.address).value("count", 0), 290);
    first.CloseInput();
    EXPECT_EQ(first.WaitForEnd(), 0);
    EXPECT_EQ(AskWallet("cost", purchase, second.address).value("count", 0), 290);
}

TEST_F(ServiceTest, AServiceStartsWhileAnotherOneWrites) {
    backend::Store other(options.folder / "versus.db", "");
    // Declared after the store, so it is stopped and joined before the store goes away.
    std::jthread writer([&](const std::stop_token& end) {
        while (!end.stop_requested()) {
            other.Run("UPDATE starts SET time = time + 1");
            std::this_thread::sleep_for(std::chrono::microseconds(200)); // leaves the service a turn
        }
    });
    // An empty address means that the service closed its output before it printed a line. Each
    // temporary Program is killed at the end of its statement.
    for (int start = 0; start < 20; ++start) EXPECT_NE(Program(options.folder).address, "") << start;
}

TEST_F(ServiceTest, ACommandWithAFaultDoesNothing) {
    auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "kickvale-service";
    auto status = [&](const std::filesystem::path& data, const char* arguments) {
        // The shell closes stderr for the service, and its exit code comes back through
        // WEXITSTATUS.
        std::string command = fmt::format(R"("{}" --data "{}" {} 2>&-)", program.native(), data.native(), arguments);
        return WEXITSTATUS(std::system(command.c_str()));
    };
    for (const char* arguments :
         {"--port 65536", "--port 80a", "--host ''", "--want-log ''", "--code KICKOFF", "--code =5", "--code KICKOFF=0",
          "--code KICKOFF=99999999999", "--code KICKOFF=5a", "--code KICKOFF=5x0", "--code KICKOFF=5x", "--cod X=5"})
        EXPECT_EQ(status(options.folder, arguments), 2) << arguments;
    const std::filesystem::path empty = options.folder / "empty";
    for (const char* arguments : {"--code KICKOFF=250", "--want-log ada"}) {
        EXPECT_EQ(status(empty, arguments), 1) << arguments;
        EXPECT_FALSE(std::filesystem::exists(empty)); // no service has run there
    }
}

// Each player buys one thing after another, and repeats every purchase until it is answered.
TEST_F(ServiceTest, AKillNeitherLosesNorDoublesADiamond) {
    constexpr int Players = 4, Purchases = 70, Kills = 15;
    engine::SetTerminalLog({});
    std::mutex lock;
    std::string address;
    std::atomic<int> playing = Players, repeated = 0;
    auto play = [&](int player) {
        for (int i = 0; i < Purchases; ++i) {
            // Built once per purchase, outside the retry loop, so that each retry carries the same
            // operate_id.
            Json purchase = {
                {"account_id", Account}, {"cost", 1}, {"reason", 1}, {"operate_id", fmt::format("{}_{}", player, i)}};
            // The empty object yields -1, which forces a first try. The counter also counts the
            // try that succeeds.
            for (Json answer = Json::object(); answer.value("state", -1) != 0; ++repeated) {
                std::string host;
                {
                    std::lock_guard guard(lock);
                    host = address;
                }
                answer = AskWallet("cost", purchase, host);
            }
        }
        --playing;
    };
    auto program = std::make_unique<Program>(options.folder);
    address = program->address;
    std::vector<std::thread> players;
    for (int i = 0; i < Players; ++i) players.emplace_back(play, i);
    for (int i = 0; i < Kills && playing > 0; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10 + i * 3));
        program->Kill();
        program = std::make_unique<Program>(options.folder);
        // Until this runs, players keep asking the dead address and retry.
        std::lock_guard guard(lock);
        address = program->address;
    }
    for (std::thread& player : players) player.join();
    engine::SetTerminalLog(engine::LogType::Warning);
    // 4 players with 70 purchases need at least 280 tries, so only a retry gives more.
    EXPECT_GT(repeated, Players * Purchases); // otherwise no kill has interrupted a purchase
    // 300 - 280 leaves 20.
    EXPECT_EQ(AskWallet("get", {{"account_id", Account}}, address).value("count", 0), 300 - Players * Purchases);
}

} // namespace
