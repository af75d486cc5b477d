#include "backend/Service.h"
#include "engine/core/Files.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"

#include <csignal>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

using namespace Kickvale;

namespace {

constexpr const char *Names[] = {"ada", "bob", "cleo", "dan"}, *Enrolled = "enrolled.txt", *Result = "table.txt";
constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour
constexpr int Code = 123'456;

std::string Setting(const char* name) { return std::getenv(name); }

// Plays in a process of its own until the season is over, or somebody kills it. Its files say how it ended.
TEST(VersusClient, DISABLED_PlaysASeason) {
    engine::Clock::SetByHand(Start * 1000);
    std::filesystem::path folder = Setting("VERSUS_FOLDER");
    std::string name = Setting("VERSUS_NAME");
    VersusDevice device(folder, name, Setting("VERSUS_SERVICE"));
    VersusSession& session = VersusSession::Instance();
    VersusUser& user = VersusUser::Instance();
    if (device.Run(session.Login()) == VersusErrorCode::CLUB_NOT_EXISTS) {
        ASSERT_EQ(device.Run(session.Regist(name, 101101, 1)), VersusErrorCode::OK);
    }
    if (user.UserGameStatus() == VersusUserStatus::IDLE) device.Run(session.Enroll(Code));
    engine::WriteFile(folder / name / Enrolled, "");
    while (!user.IsInGameOverStatus()) device.Pass(1);
    std::string table = fmt::format("season {}\n", user.UserSaveData.VersusSeasonPlayed);
    for (const VersusClub* club : user.GetCurrentSeason()->GetLeagueClubList())
        table +=
            fmt::format("{} {} {} {}:{}\n", club->Rank, club->Name, club->Score, club->TotalGoal, club->ToalGoalLost);
    engine::WriteFile(folder / name / Result, table);
}

class VersusClientsTest : public testing::Test {
protected:
    VersusClientsTest() { engine::Clock::SetByHand(Start * 1000); }
    ~VersusClientsTest() override {
        for (pid_t client : clients) Kill(client);
        engine::Clock::UseDevice();
    }

    pid_t Begin(const char* name) const {
        setenv("VERSUS_FOLDER", run.directory.c_str(), 1);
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
    // A league does not wait for those who come late.
    bool WaitForAll() const {
        auto isIn = [this](const char* name) { return std::filesystem::exists(run.directory / name / Enrolled); };
        for (int moment = 0; moment < 6'000 && !std::ranges::all_of(Names, isIn); ++moment)
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        return std::ranges::all_of(Names, isIn);
    }
    std::string TableOf(const char* name) const {
        return engine::ReadFileIfAny(run.directory / name / Result).value_or("");
    }

    TestRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    std::vector<pid_t> clients;
};

// The service's time runs a minute in a moment. All offer their results at once, and two are killed several times.
TEST_F(VersusClientsTest, FourPlayASeasonTogetherAndEndWithTheSameTable) {
    for (const char* name : Names) clients.push_back(Begin(name));
    ASSERT_TRUE(WaitForAll());
    constexpr int Deaths = 10; // of both: on a busy machine, too, they shall come to the end
    int deaths = 0;
    auto isOver = [this] { return std::ranges::none_of(Names, [this](auto name) { return TableOf(name).empty(); }); };
    for (int moment = 1; !isOver() && moment < 6'000; ++moment) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + 60'000);
        size_t victim = static_cast<size_t>(moment / 20) % 2;
        if (moment % 20 != 0 || deaths == Deaths || !TableOf(Names[victim]).empty()) continue;
        ++deaths;
        Kill(clients[victim]);
        clients[victim] = Begin(Names[victim]);
    }
    std::string table = TableOf(Names[0]);
    EXPECT_TRUE(table.starts_with("season 1\n1 "));
    for (const char* name : Names) EXPECT_EQ(TableOf(name), table) << name;
}

} // namespace
