#include "platform/LocalService.h"

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "framework/net/ServiceChoice.h"

#include <csignal>
#include <limits>
#include <system_error>
#include <thread>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace Kickvale {

using engine::Clock;
using Tavo::ServiceChoice;

namespace {

constexpr double Patience = 5;             // seconds until it answers
constexpr double SecondsAfterFailure = 30; // before it is tried again
constexpr int LongestEnd = 3000;           // milliseconds

std::filesystem::path Program() {
    std::error_code ignored;
    return std::filesystem::read_symlink("/proc/self/exe", ignored).parent_path() / "kickvale-service";
}

struct Pipe {
    Pipe() {
        if (::pipe2(ends, O_CLOEXEC) != 0) throw std::system_error(errno, std::generic_category(), "pipe");
    }
    ~Pipe() {
        for (int end : ends)
            if (end >= 0) ::close(end);
    }
    int Take(int end) { return std::exchange(ends[end], -1); }

    int ends[2] = {-1, -1}; // to read, to write
};

int Spawn(const Pipe& input, const Pipe& output) {
    std::string program = Program(), data = engine::Application::DataDirectory() / "service";
    const char* arguments[] = {program.c_str(), "--for-game", "--data", data.c_str(), nullptr};
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, input.ends[0], STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&files, output.ends[1], STDOUT_FILENO);
    pid_t process = 0;
    int error = ::posix_spawn(&process, program.c_str(), &files, nullptr, const_cast<char**>(arguments), environ);
    posix_spawn_file_actions_destroy(&files);
    if (error != 0) throw std::system_error(error, std::generic_category(), program);
    return process;
}

// Waits, as the caller may remove the service's folder right afterwards.
void WaitForEnd(int process) {
    for (int waited = 0; ::waitpid(process, nullptr, WNOHANG) == 0; ++waited) {
        if (waited == LongestEnd) ::kill(process, SIGKILL);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
}

} // namespace

void LocalService::OnCreate() {
    _instance = this;
    Begin();
}

LocalService::~LocalService() {
    End();
    if (_instance == this) _instance = nullptr;
}

void LocalService::Begin() {
    _nextBegin = Clock::RealTime() + SecondsAfterFailure;
    if (ServiceChoice::HasOtherHost()) return;
    try {
        Pipe input, output;
        _process = Spawn(input, output);
        _input = input.Take(1);
        _output = output.Take(0);
        ::fcntl(_output, F_SETFL, O_NONBLOCK);
    } catch (const std::exception& error) {
        engine::LogError("The service cannot be started: {}", error.what());
        _nextBegin = std::numeric_limits<double>::infinity();
    }
}

void LocalService::OnUpdate() {
    if (_process != 0) ReadOutput();
    if (_process == 0 && Clock::RealTime() >= _nextBegin) Begin();
}

void LocalService::ReadOutput() {
    char text[100];
    ssize_t count = ::read(_output, text, sizeof text);
    if (count < 0) return;
    _address.append(text, static_cast<size_t>(count));
    if (_address.ends_with('\n')) {
        _address.pop_back();
        _nextBegin = 0; // a service that has answered is replaced at once when it dies
        ServiceChoice::SetOwnService(_address);
    }
    if (count > 0) return;
    engine::LogWarning("The service has died");
    ::kill(_process, SIGKILL); // it may only have closed its output
    End();
}

void LocalService::End() {
    if (_process == 0) return;
    ServiceChoice::SetOwnService("");
    ::close(_input);
    ::close(_output);
    WaitForEnd(std::exchange(_process, 0));
    _address.clear();
}

engine::Routine<bool> LocalService::WaitUntilReady() {
    double end = Clock::RealTime() + Patience;
    while (!ServiceChoice::HasOtherHost() && ServiceChoice::Backend("").empty()) {
        if (Clock::RealTime() > end || (_process == 0 && _nextBegin > end)) co_return false;
        co_await engine::NextFrame();
    }
    co_return true;
}

engine::Routine<bool> LocalService::WaitForReplacement() {
    constexpr double UntilItsDeathIsKnown = 0.3; // seconds: a dying service loses its connections before its pipe
    if (ServiceChoice::HasOtherHost()) co_return false;
    std::string address = ServiceChoice::Backend("");
    for (double end = Clock::RealTime() + UntilItsDeathIsKnown;
         !address.empty() && ServiceChoice::Backend("") == address && Clock::RealTime() < end;)
        co_await engine::NextFrame();
    co_return co_await WaitUntilReady();
}

engine::Routine<> LocalService::Work() { co_await WaitUntilReady(); }

} // namespace Kickvale
