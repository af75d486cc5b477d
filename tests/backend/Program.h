/*
 * Starts the service as a child process and talks to it through two pipes: one holds its input
 * open, the other delivers its address. The constructor blocks until that line arrives or the
 * output closes. Afterwards the child ends through CloseInput and WaitForEnd, or through Kill,
 * which the destructor also calls.
 */
#pragma once

#include <csignal>
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <string>
#include <vector>

#include <fcntl.h>
#include <fmt/format.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

// The service as a program of its own, started for a game or for several players.
class Program {
public:
    explicit Program(const std::filesystem::path& folder, bool forGame = true, bool isTest = false) {
        int input[2], output[2];
        // Close-on-exec keeps the original pipe ends out of the child, which gets just the copies
        // made by dup2 below. A stray write end there would keep its input from ever reaching the
        // end.
        if (::pipe2(input, O_CLOEXEC) != 0 || ::pipe2(output, O_CLOEXEC) != 0) throw std::runtime_error("pipe");
        std::string path = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "kickvale-service";
        std::vector<std::string> words = {path, "--data", folder};
        if (forGame) words.push_back("--for-game");
        else words.insert(words.end(), {"--port", "0"});
        if (isTest) words.push_back("--test");
        std::vector<char*> arguments;
        // These pointers lead into the strings, so words must not change from here until the
        // spawn.
        for (std::string& word : words) arguments.push_back(word.data());
        arguments.push_back(nullptr);
        posix_spawn_file_actions_t files;
        posix_spawn_file_actions_init(&files);
        posix_spawn_file_actions_adddup2(&files, input[0], STDIN_FILENO);
        posix_spawn_file_actions_adddup2(&files, output[1], STDOUT_FILENO);
        // It may outlive a test that hangs and is ended. ctest waits for whoever can still write to its log.
        posix_spawn_file_actions_addopen(&files, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
        int error = ::posix_spawn(&_process, path.c_str(), &files, nullptr, arguments.data(), environ);
        posix_spawn_file_actions_destroy(&files);
        if (error != 0) throw std::runtime_error(path + " cannot be started");
        ::close(input[0]);
        ::close(output[1]);
        for (char letter; ::read(output[0], &letter, 1) == 1 && letter != '\n';) address += letter;
        ::close(output[0]);
        _input = input[1];
    }
    ~Program() { Kill(); }

    void Kill() {
        // WaitForEnd resets the id to 0, so a second call does nothing. A kill with id 0 would
        // signal the test's own process group.
        if (_process == 0) return;
        ::kill(_process, SIGKILL);
        WaitForEnd();
    }
    void CloseInput() { ::close(std::exchange(_input, -1)); }
    // Returns the raw status of waitpid: 0 is a normal exit with code 0, while exit code 2 would
    // give 512. It waits before it closes the input, so call CloseInput first if the child ends on
    // that.
    int WaitForEnd() {
        int status = 0;
        ::waitpid(std::exchange(_process, 0), &status, 0);
        if (_input >= 0) CloseInput();
        return status;
    }

    // Megabytes of memory that the program uses.
    double Memory() const {
        std::ifstream status(fmt::format("/proc/{}/statm", _process));
        // Both are counted in pages: 2560 held pages of 4096 bytes give 10.
        double all = 0, held = 0;
        status >> all >> held;
        return held * static_cast<double>(::getpagesize()) / (1 << 20);
    }

    // Seconds of processor time that the program has used.
    double Computed() const {
        std::ifstream status(fmt::format("/proc/{}/stat", _process));
        std::string word;
        // Skips to fields 14 and 15, user and system time in clock ticks. This relies on a program
        // name without spaces.
        for (int i = 0; i < 13; ++i) status >> word;
        double own = 0, system = 0;
        status >> own >> system;
        return (own + system) / static_cast<double>(::sysconf(_SC_CLK_TCK));
    }

    std::string address;

private:
    pid_t _process = 0;
    int _input = -1;
};
