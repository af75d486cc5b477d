/*
 * Runs the game's own service as a child process and makes its address known once the service has
 * printed it. Each update reads the child's output through a pipe, notices its end there, and
 * starts a new one when the time for that has come. _process is 0 while there is no child, and
 * _nextBegin holds the earliest time for the next start. The routines at the end let callers wait,
 * frame by frame, for an address to appear or to be replaced.
 */
#include "platform/LocalService.h"

#include "data/constants/EventConfig.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/net/ServiceChoice.h"

#include <csignal>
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
    // If the link cannot be read, the path is just the file name, which posix_spawn takes relative
    // to the working directory and does not look up in PATH.
    std::error_code ignored;
    return std::filesystem::read_symlink("/proc/self/exe", ignored).parent_path() / "kickvale-service";
}

struct Pipe {
    Pipe() {
        // With O_CLOEXEC the child keeps only the copies that Spawn makes for its standard
        // streams. If it also held the writing end of its own input, it would never see that input
        // end.
        if (::pipe2(ends, O_CLOEXEC) != 0) throw std::system_error(errno, std::generic_category(), "pipe");
    }
    ~Pipe() {
        // Closes the ends that nobody took. The game must not keep the writing end of the output,
        // or reading would never report that the child is gone.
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
    for (int written : {STDOUT_FILENO, STDERR_FILENO})
        posix_spawn_file_actions_adddup2(&files, output.ends[1], written);
    pid_t process = 0;
    int error = ::posix_spawn(&process, program.c_str(), &files, nullptr, const_cast<char**>(arguments), environ);
    posix_spawn_file_actions_destroy(&files);
    if (error != 0) throw std::system_error(error, std::generic_category(), program);
    return process;
}

// Waits, as the caller may remove the service's folder right afterwards.
void WaitForEnd(int process) {
    // Blocks the caller. After 3000 rounds of at least a millisecond the process is killed, once,
    // and the loop goes on until it has been reaped.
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
    // Another instance may have taken the place in the meantime.
    if (_instance == this) _instance = nullptr;
}

void LocalService::Begin() {
    // Set before the attempt, so a start that fails, or is skipped for another host, comes up
    // again after 30 seconds and not in the next frame.
    _nextBegin = Clock::RealTime() + SecondsAfterFailure;
    if (ServiceChoice::HasOtherHost()) return;
    try {
        Pipe input, output;
        _process = Spawn(input, output);
        _input = input.Take(1);
        _output = output.Take(0);
        ::fcntl(_output, F_SETFL, O_NONBLOCK);
    } catch (const std::exception& error) {
        if (!_hasFailed) engine::LogError("The service cannot be started: {}", error.what());
        SetFailed(true);
    }
}

void LocalService::OnUpdate() {
    if (_process != 0) ReadOutput();
    // A service that had given its address left _nextBegin at 0 and is replaced in the same frame.
    // One that died before that waits for the rest of its 30 seconds.
    if (_process == 0 && Clock::RealTime() >= _nextBegin) Begin();
}

void LocalService::ReadOutput() {
    char text[1000];
    ssize_t count = ::read(_output, text, sizeof text);
    // Nothing to read at the moment. A count of 0 means instead that the output was closed.
    if (count < 0) return;
    _text.append(text, static_cast<size_t>(count));
    // Only whole lines are passed on; the rest waits in _text for the next read.
    for (size_t end = 0; (end = _text.find('\n')) != _text.npos; _text.erase(0, end + 1))
        ReadLine(_text.substr(0, end));
    if (count > 0) return;
    if (!_hasFailed) engine::LogWarning("The service has died");
    // Still above 0 if the service never gave its address. One that did is replaced without being
    // reported as failed.
    if (_nextBegin > 0) SetFailed(true);
    ::kill(_process, SIGKILL); // it may only have closed its output
    End();
}

// The service tells its address when it can answer. Everything else that it says is for the log, once: a service that
// cannot run is started again and again, and gives the same reasons each time.
void LocalService::ReadLine(const std::string& line) {
    if (!line.starts_with("http://")) {
        if (_said.insert(line).second) engine::LogWarning("The service says: {}", line);
        return;
    }
    // Once it has answered, its messages are logged afresh, and a later death allows a new start
    // at once.
    _said.clear();
    _nextBegin = 0;
    ServiceChoice::SetOwnService(line);
    SetFailed(false);
}

void LocalService::SetFailed(bool hasFailed) {
    // Listeners hear of a change only, not of each failed attempt.
    if (std::exchange(_hasFailed, hasFailed) != hasFailed)
        Tavo::EventManager::Dispatch(EventConfig::VersusServiceChange);
}

void LocalService::End() {
    if (_process == 0) return;
    ServiceChoice::SetOwnService("");
    ::close(_input);
    ::close(_output);
    WaitForEnd(std::exchange(_process, 0));
    // Half a line from the old service must not run into the first line of the next.
    _text.clear();
}

engine::Routine<bool> LocalService::WaitUntilReady() {
    double end = Clock::RealTime() + Patience;
    while (!ServiceChoice::HasOtherHost() && ServiceChoice::Backend("").empty()) {
        // Gives up early if no process runs and the next start lies beyond the limit: with a start
        // due at 130, a call at 101 fails at once, while one at 126 waits.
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
    // If the old address outlasts the wait, the service counts as alive and the answer is true.
    co_return co_await WaitUntilReady();
}

engine::Routine<> LocalService::Work() { co_await WaitUntilReady(); }

} // namespace Kickvale
