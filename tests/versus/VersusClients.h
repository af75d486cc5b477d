#pragma once

#include "engine/Files.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"

#include <csignal>
#include <iostream>
#include <map>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

namespace Kickvale {

// An owner of a versus club, who plays in a process of his own. His files tell the test how far he has come.
class VersusClient {
public:
    static constexpr int64_t Start = 1'760'000'000 / 900 * 900 + 10; // ten seconds after a quarter of an hour
    static constexpr const char *Enrolled = ".enrolled", *Table = ".table";

    static std::string Setting(const char* name) { return std::getenv(name); } // see VersusClients::Begin

    // Founds a club and enters a league, unless he did both before his process was killed.
    void Begin() {
        EnterClub();
        for (; VersusUser::Instance().UserGameStatus() == VersusUserStatus::IDLE; device.Pass(1)) EnterLeague();
        Write(Enrolled, "yes");
    }

    // Founds the club when he has none. Tries again while the service is dead, or too busy for all that the owners ask.
    void EnterClub() {
        VersusSession& session = VersusSession::Instance();
        for (int state = VersusErrorCode::UNKNOWN; state != VersusErrorCode::OK; device.Pass(1)) {
            try {
                state = device.Run(session.Login());
                if (state == VersusErrorCode::CLUB_NOT_EXISTS) state = device.Run(session.Regist(_name, 101101, 1));
            } catch (const std::bad_optional_access&) {
                std::cerr << "no answer for a long time" << std::endl;
            }
            if (state != VersusErrorCode::OK) std::cerr << "the club was not entered: " << state << std::endl;
        }
    }

    void Write(const char* file, const std::string& text) const { engine::WriteFile(_folder / (_name + file), text); }

    // Enters the next league, which begins a quarter of an hour later at the latest.
    void EnterLeague() { device.Run(VersusSession::Instance().Enroll(123'456)); }

    void WriteTable() const {
        VersusUser& user = VersusUser::Instance();
        std::string table = fmt::format("season {}\n", user.UserSaveData.VersusSeasonPlayed);
        for (const VersusClub* club : user.GetCurrentSeason()->GetLeagueClubList())
            table += fmt::format("{} {} {} {}:{}\n", club->Rank, club->Name, club->Score, club->TotalGoal,
                                 club->ToalGoalLost);
        Write(Table, table);
    }
    bool HasWrittenTable() const { return std::filesystem::exists(_folder / (_name + Table)); }

private:
    static std::filesystem::path SetClock(std::filesystem::path folder) {
        engine::Clock::SetByHand(Start * 1000); // until the service tells the time
        return folder;
    }

    const std::filesystem::path _folder = SetClock(Setting("VERSUS_FOLDER"));
    const std::string _name = Setting("VERSUS_NAME");

public:
    VersusDevice device{_folder / Setting("VERSUS_DEVICE"), _name, Setting("VERSUS_SERVICE")};
};

// Four owners play in a common league. The test can kill their processes and begin them again.
class VersusClients : public testing::Test {
protected:
    static constexpr const char* Names[] = {"ada", "bob", "cleo", "dan"};

    ~VersusClients() override {
        for (pid_t client : clients) Kill(client);
    }

    // Runs a disabled test of this program in a process of its own, which reads the settings from its environment. `log`
    // gets what it prints.
    pid_t Begin(const std::string& test, const std::map<const char*, std::string>& settings = {},
                const std::string& log = "/dev/null") const {
        setenv("VERSUS_FOLDER", run.directory.c_str(), 1);
        for (const auto& [name, value] : settings) setenv(name, value.c_str(), 1);
        posix_spawn_file_actions_t files;
        posix_spawn_file_actions_init(&files);
        for (int output : {STDOUT_FILENO, STDERR_FILENO})
            posix_spawn_file_actions_addopen(&files, output, log.c_str(), O_WRONLY | O_CREAT | O_APPEND, 0600);
        std::string program = "/proc/self/exe", filter = "--gtest_filter=" + test,
                    disabled = "--gtest_also_run_disabled_tests";
        char* arguments[] = {program.data(), filter.data(), disabled.data(), nullptr};
        pid_t process = 0;
        EXPECT_EQ(posix_spawn(&process, program.c_str(), &files, nullptr, arguments, environ), 0);
        posix_spawn_file_actions_destroy(&files);
        return process;
    }
    pid_t BeginClient(const std::string& test, const char* name, const std::string& service,
                      const char* device = "laptop") const {
        return Begin(test, {{"VERSUS_NAME", name}, {"VERSUS_SERVICE", service}, {"VERSUS_DEVICE", device}});
    }
    static void Kill(pid_t process) {
        ::kill(process, SIGKILL);
        ::waitpid(process, nullptr, 0);
    }

    // The tests wait in moments, and let a minute of the league pass in each.
    static constexpr int Moments = 6'000;
    static void Wait() { std::this_thread::sleep_for(std::chrono::milliseconds(20)); }

    std::string Read(const char* name, const char* file) const {
        return engine::ReadFileIfAny(run.directory / (std::string(name) + file)).value_or("");
    }
    bool HaveAll(const char* file) const {
        return std::ranges::all_of(Names, [&](const char* name) {
            return std::filesystem::exists(run.directory / (std::string(name) + file));
        });
    }
    // Late clients would miss the league.
    bool WaitUntilEnrolled() const {
        for (int moment = 0; moment < Moments && !HaveAll(VersusClient::Enrolled); ++moment) Wait();
        return HaveAll(VersusClient::Enrolled);
    }
    bool IsPlaying(size_t client) const { return Read(Names[client], VersusClient::Table).empty(); }

    // Every 20 moments kills one of the first two clients, unless he has finished, and begins him again. Does so ten
    // times at most, so that they reach the end on a busy machine, too.
    void KillInTurn(int moment, const std::function<pid_t(const char* name)>& begin) {
        constexpr int Pause = 20, Most = 10;
        size_t victim = static_cast<size_t>(moment / Pause) % 2;
        if (moment % Pause != 0 || _kills == Most || !IsPlaying(victim)) return;
        ++_kills;
        Kill(clients[victim]);
        clients[victim] = begin(Names[victim]);
    }

    void CheckTables() const {
        std::string table = Read(Names[0], VersusClient::Table);
        EXPECT_TRUE(table.starts_with("season 1\n1 "));
        for (const char* name : Names) EXPECT_EQ(Read(name, VersusClient::Table), table) << name;
    }

    ShippedRun run;
    std::vector<pid_t> clients; // in the order of their names

private:
    int _kills = 0;
};

} // namespace Kickvale
