#include "backend/Service.h"
#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "engine/core/Files.h"
#include "framework/EventManager.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusSponsors.h"

#include <csignal>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

using namespace Kickvale;

namespace {

constexpr const char *Names[] = {"ada", "bob", "cleo", "dan"}, *Enrolled = ".enrolled", *Result = ".table",
                     *Fault = ".fault";
constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour
constexpr int Code = 123'456;

std::string Setting(const char* name) { return std::getenv(name); }

// Compares the user's money, including what he has exchanged for coins, with what his matches have paid. Returns the
// difference as a text.
std::string FindFault() {
    VersusUser& user = VersusUser::Instance();
    VersusSeason* season = user.GetCurrentSeason();
    if (!season || season->IsEnd() || VersusSession::Instance().IsProcessing()) return "";
    int id = user.ClubId(), earned = VersusConst::INIT_MONEY, rounds = season->CurrentRoundPlayed;
    // The other device has played on; its season arrives with the next round
    if (user.UserSaveData.Progress.Round > rounds) return "";
    for (const VersusBattleMiniData* battle : VersusRounds::GetLastBattle(season->RoundSchedule, id, rounds))
        earned += battle->GetReward(id);
    int exchanged = user.VersusCoin() - VersusConst::INIT_COIN;
    int has = user.VersusMoney() + exchanged * VersusSponsors::ExchangeMoneyPricePerCoin;
    return has == earned ? "" : fmt::format("round {}: {} earned, {} left\n", rounds, earned, has);
}

// Plays in a process of its own until the season is over, it is killed, or the owner goes on at another device. Its
// files say how it ended.
TEST(VersusClient, DISABLED_PlaysASeason) {
    engine::Clock::SetByHand(Start * 1000);
    std::filesystem::path folder = Setting("VERSUS_FOLDER");
    std::string name = Setting("VERSUS_NAME");
    VersusDevice device(folder / Setting("VERSUS_DEVICE"), name, Setting("VERSUS_SERVICE"));
    VersusSession& session = VersusSession::Instance();
    VersusUser& user = VersusUser::Instance();
    bool isElsewhere = false;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::VersusPlayedElsewhere, [&] { isElsewhere = true; });
    if (device.Run(session.Login()) == VersusErrorCode::CLUB_NOT_EXISTS) {
        ASSERT_EQ(device.Run(session.Regist(name, 101101, 1)), VersusErrorCode::OK);
    }
    if (user.UserGameStatus() == VersusUserStatus::IDLE) device.Run(session.Enroll(Code));
    engine::WriteFile(folder / (name + Enrolled), "");
    while (!user.IsInGameOverStatus()) {
        device.Pass(1);
        if (isElsewhere) return;
        if (std::string fault = FindFault(); !fault.empty()) engine::WriteFile(folder / (name + Fault), fault);
        if (user.IsInGameStatus()) VersusSponsors::Exchange(1);
    }
    std::string table = fmt::format("season {}\n", user.UserSaveData.VersusSeasonPlayed);
    for (const VersusClub* club : user.GetCurrentSeason()->GetLeagueClubList())
        table +=
            fmt::format("{} {} {} {}:{}\n", club->Rank, club->Name, club->Score, club->TotalGoal, club->ToalGoalLost);
    engine::WriteFile(folder / (name + Result), table);
}

class VersusClientsTest : public testing::Test {
protected:
    VersusClientsTest() { engine::Clock::SetByHand(Start * 1000); }
    ~VersusClientsTest() override {
        for (pid_t client : clients) Kill(client);
        engine::Clock::UseDevice();
    }

    pid_t Begin(const char* name, const char* device = "laptop") const {
        setenv("VERSUS_FOLDER", run.directory.c_str(), 1);
        setenv("VERSUS_DEVICE", device, 1);
        setenv("VERSUS_SERVICE", service.Address().c_str(), 1);
        setenv("VERSUS_NAME", name, 1);
        posix_spawn_file_actions_t quiet;
        posix_spawn_file_actions_init(&quiet);
        for (int output : {STDOUT_FILENO, STDERR_FILENO})
            posix_spawn_file_actions_addopen(&quiet, output, "/dev/null", O_WRONLY, 0);
        std::string program = "/proc/self/exe", filter = "--gtest_filter=VersusClient.*",
                    disabled = "--gtest_also_run_disabled_tests";
        char* arguments[] = {program.data(), filter.data(), disabled.data(), nullptr};
        pid_t client = 0;
        EXPECT_EQ(posix_spawn(&client, program.c_str(), &quiet, nullptr, arguments, environ), 0);
        posix_spawn_file_actions_destroy(&quiet);
        return client;
    }
    static void Kill(pid_t client) {
        ::kill(client, SIGKILL);
        ::waitpid(client, nullptr, 0);
    }
    // Waits until all clients have enrolled. Late clients would miss the league.
    bool WaitForAll() const {
        auto isIn = [this](const char* name) {
            return std::filesystem::exists(run.directory / (std::string(name) + Enrolled));
        };
        for (int moment = 0; moment < 6'000 && !std::ranges::all_of(Names, isIn); ++moment)
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        return std::ranges::all_of(Names, isIn);
    }
    std::string TableOf(const char* name) const {
        return engine::ReadFileIfAny(run.directory / (std::string(name) + Result)).value_or("");
    }
    bool IsOver() const {
        return std::ranges::none_of(Names, [this](auto name) { return TableOf(name).empty(); });
    }
    void CheckTables() const {
        std::string table = TableOf(Names[0]);
        EXPECT_TRUE(table.starts_with("season 1\n1 "));
        for (std::string name : Names) {
            EXPECT_EQ(TableOf(name.c_str()), table) << name;
            EXPECT_EQ(engine::ReadFileIfAny(run.directory / (name + Fault)).value_or(""), "") << name;
        }
    }

    TestRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    std::vector<pid_t> clients;
};

// Every 20 milliseconds a minute passes. All clients offer their results at the same time, and two of them are killed
// several times.
TEST_F(VersusClientsTest, FourPlayASeasonTogetherAndEndWithTheSameTable) {
    for (const char* name : Names) clients.push_back(Begin(name));
    ASSERT_TRUE(WaitForAll());
    constexpr int Deaths = 10; // of both clients together, so that they reach the end on a busy machine, too
    int deaths = 0;
    for (int moment = 1; !IsOver() && moment < 6'000; ++moment) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + 60'000);
        size_t victim = static_cast<size_t>(moment / 20) % 2;
        if (moment % 20 != 0 || deaths == Deaths || !TableOf(Names[victim]).empty()) continue;
        ++deaths;
        Kill(clients[victim]);
        clients[victim] = Begin(Names[victim]);
    }
    CheckTables();
}

// Two owners change between two devices. The device that they leave is killed, at once or later.
TEST_F(VersusClientsTest, WhoeverPlaysOnTwoDevicesHasWhatHeHasEarned) {
    for (const char* name : Names) clients.push_back(Begin(name));
    ASSERT_TRUE(WaitForAll());
    constexpr int Changes = 12;
    int changes = 0;
    pid_t leftOn[2] = {};
    for (int moment = 1; !IsOver() && moment < 6'000; ++moment) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + 60'000);
        size_t owner = static_cast<size_t>(moment / 30) % 2;
        if (moment % 30 != 0 || changes == Changes || !TableOf(Names[owner]).empty()) continue;
        const char* device = ++changes % 4 < 2 ? "phone" : "laptop";
        if (leftOn[owner] != 0) Kill(std::exchange(leftOn[owner], 0));
        if (changes % 3 == 0) leftOn[owner] = clients[owner];
        else Kill(clients[owner]);
        clients[owner] = Begin(Names[owner], device);
    }
    for (pid_t client : leftOn)
        if (client != 0) Kill(client);
    CheckTables();
}

} // namespace
