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

constexpr const char *Names[] = {"ada", "bob", "cleo", "dan"}, *Enrolled = "enrolled.txt", *Result = "table.txt",
                     *EnrolledAgain = "again.txt", *Time = "time.txt", *Address = "address.txt";
constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour
constexpr int Code = 123'456;

std::string Setting(const char* name) { return std::getenv(name); }

// Runs a service in a process of its own until it is killed. A file tells it the time.
TEST(KilledServiceItself, DISABLED_Answers) {
    std::filesystem::path folder = Setting("VERSUS_FOLDER");
    auto setClock = [&] {
        if (auto time = engine::ReadFileIfAny(folder / Time); time && !time->empty())
            engine::Clock::SetByHand(std::stoll(*time) * 1000);
    };
    setClock();
    backend::ServiceOptions options{folder / "service"};
    if (auto before = engine::ReadFileIfAny(folder / Address))
        options.port = std::stoi(before->substr(before->rfind(':') + 1));
    backend::Service service(options);
    engine::WriteFile(folder / Address, service.Address());
    for (;; std::this_thread::sleep_for(std::chrono::milliseconds(2))) setClock();
}

// Plays in a process of its own until the season is over and the next one begins, or until it is killed. Its files say
// how far it came.
TEST(KilledServiceClient, DISABLED_PlaysASeason) {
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
    if (!std::filesystem::exists(folder / name / Result)) {
        while (!user.IsInGameOverStatus()) device.Pass(1);
        std::string table = fmt::format("season {}\n", user.UserSaveData.VersusSeasonPlayed);
        for (const VersusClub* club : user.GetCurrentSeason()->GetLeagueClubList())
            table += fmt::format("{} {} {} {}:{}\n", club->Rank, club->Name, club->Score, club->TotalGoal,
                                 club->ToalGoalLost);
        engine::WriteFile(folder / name / Result, table);
    }
    for (int former = user.UserSaveData.CurLeagueId; user.UserSaveData.CurLeagueId == former; device.Pass(1))
        if (user.IsInGameOverStatus()) device.Run(session.Enroll(Code));
    engine::WriteFile(folder / name / EnrolledAgain, "");
}

class KilledServiceTest : public testing::Test {
protected:
    KilledServiceTest() {
        SetTime(Start);
        service = Begin("KilledServiceItself.*");
        for (int moment = 0; moment < 6'000 && !std::filesystem::exists(run.directory / Address); ++moment) Wait();
    }
    ~KilledServiceTest() override {
        for (pid_t client : clients) Kill(client);
        Kill(service);
    }

    void SetTime(int64_t seconds) {
        now = seconds;
        engine::WriteFile(run.directory / Time, std::to_string(now));
    }
    static void Wait() { std::this_thread::sleep_for(std::chrono::milliseconds(20)); }

    pid_t Begin(const std::string& test, const char* name = "") const {
        setenv("VERSUS_FOLDER", run.directory.c_str(), 1);
        setenv("VERSUS_SERVICE", engine::ReadFileIfAny(run.directory / Address).value_or("").c_str(), 1);
        setenv("VERSUS_NAME", name, 1);
        posix_spawn_file_actions_t quiet;
        posix_spawn_file_actions_init(&quiet);
        for (int output : {STDOUT_FILENO, STDERR_FILENO})
            posix_spawn_file_actions_addopen(&quiet, output, "/dev/null", O_WRONLY, 0);
        std::string program = "/proc/self/exe", filter = "--gtest_filter=" + test,
                    disabled = "--gtest_also_run_disabled_tests";
        char* arguments[] = {program.data(), filter.data(), disabled.data(), nullptr};
        pid_t process = 0;
        EXPECT_EQ(posix_spawn(&process, program.c_str(), &quiet, nullptr, arguments, environ), 0);
        posix_spawn_file_actions_destroy(&quiet);
        return process;
    }
    static void Kill(pid_t process) {
        ::kill(process, SIGKILL);
        ::waitpid(process, nullptr, 0);
    }

    // Kills the service before it can finish writing. Then `from` may replace the folder `to`.
    void KillService(const char* from = nullptr, const char* to = nullptr) {
        Kill(service);
        if (from) {
            std::filesystem::remove_all(run.directory / to);
            std::filesystem::copy(run.directory / from, run.directory / to, std::filesystem::copy_options::recursive);
        }
        service = Begin("KilledServiceItself.*");
    }

    // Whether all clients have written this file. Late clients would miss the league.
    bool HaveAll(const char* file) const {
        return std::ranges::all_of(
            Names, [&](const char* name) { return std::filesystem::exists(run.directory / name / file); });
    }
    std::string TableOf(const char* name) const {
        return engine::ReadFileIfAny(run.directory / name / Result).value_or("");
    }

    TestRun run;
    int64_t now = 0;
    pid_t service = 0;
    std::vector<pid_t> clients;
};

// Every 20 milliseconds a minute passes. All clients offer their results at the same time, two of them and the service
// are killed several times. In the middle of the season the service also loses ten minutes or more. All clients must
// end with the same table and enter the next season.
TEST_F(KilledServiceTest, FourPlayASeasonTogetherAndEndWithTheSameTable) {
    for (const char* name : Names) clients.push_back(Begin("KilledServiceClient.*", name));
    for (int moment = 0; moment < 6'000 && !HaveAll(Enrolled); ++moment) Wait();
    ASSERT_TRUE(HaveAll(Enrolled));
    constexpr int Deaths = 10; // of both clients together, so that they reach the end on a busy machine, too
    int deaths = 0;
    for (int moment = 1; !HaveAll(EnrolledAgain) && moment < 6'000; ++moment) {
        Wait();
        SetTime(now + 60);
        if (moment == 35 || moment == 70) KillService();
        if (moment == 50) KillService("service", "copy");
        if (moment == 62) KillService("copy", "service");
        size_t victim = static_cast<size_t>(moment / 20) % 2;
        if (moment % 20 != 0 || deaths == Deaths || !TableOf(Names[victim]).empty()) continue;
        ++deaths;
        Kill(clients[victim]);
        clients[victim] = Begin("KilledServiceClient.*", Names[victim]);
    }
    EXPECT_TRUE(HaveAll(EnrolledAgain));
    std::string table = TableOf(Names[0]);
    EXPECT_TRUE(table.starts_with("season 1\n1 "));
    for (const char* name : Names) EXPECT_EQ(TableOf(name), table) << name;
}

} // namespace
