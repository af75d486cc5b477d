/*
 * Runs numbered jobs in forked processes and gathers their Json answers through pipes. Begin
 * starts a child, which works in Play and never returns from it, while the parent keeps the
 * reading end and later collects the answer in Finish.
 */
#include "SideBySide.h"
#include "Game.h"

#include <array>
#include <cerrno>
#include <cstdio>
#include <deque>
#include <memory>
#include <stdexcept>
#include <system_error>

#include <sys/wait.h>
#include <unistd.h>

namespace Kickvale::sim {

namespace {

using Pipe = std::unique_ptr<std::FILE, decltype([](std::FILE* file) { std::fclose(file); })>;

struct World {
    pid_t process;
    Pipe answer;
};

// Plays one world, and ends this process without destructors: the temporary folder and the threads are the parent's.
[[noreturn]] void Play(int number, const std::function<Json(int)>& play, Pipe answer) {
    try {
        std::string text = play(number).dump();
        bool isWritten = std::fwrite(text.data(), 1, text.size(), answer.get()) == text.size();
        // _exit does not flush streams, so the answer has to be flushed first. The status is 0
        // only if the whole text was handed over.
        _exit(isWritten && std::fflush(answer.get()) == 0 ? 0 : 1);
    } catch (const std::exception& error) {
        if (!Game::isInterrupted) fmt::print(stderr, "World {}: {}\n", number + 1, error.what());
        _exit(1);
    }
}

World Begin(int number, const std::function<Json(int)>& play) {
    std::array<int, 2> ends{};
    std::fflush(stdout); // or both processes would print what waits there
    if (pipe(ends.data()) != 0) throw std::system_error(errno, std::generic_category(), "cannot begin a world");
    Pipe reader(fdopen(ends[0], "r")), writer(fdopen(ends[1], "w"));
    pid_t process = fork();
    if (process < 0) throw std::system_error(errno, std::generic_category(), "cannot begin a world");
    if (process == 0) Play(number, play, std::move(writer));
    // Only the parent gets here. Its writing end closes on return, without which Finish would wait
    // forever for the end of the answer.
    return {process, std::move(reader)};
}

Json Finish(const World& world) {
    std::string text;
    std::array<char, 4096> part{};
    while (size_t size = std::fread(part.data(), 1, part.size(), world.answer.get())) text.append(part.data(), size);
    // Waits only after reading to the end: a child whose answer overfills the pipe cannot exit
    // until somebody reads it.
    int status = 0;
    while (waitpid(world.process, &status, 0) < 0 && errno == EINTR) continue;
    // Checked before the status, so that an interruption is not reported as a world that ended
    // early.
    Game::CheckInterrupted();
    if (status != 0) throw std::runtime_error("a world has ended early");
    return Json::parse(text);
}

} // namespace

std::vector<Json> PlaySideBySide(int count, const std::function<Json(int)>& play) {
    constexpr size_t AtOnce = 4;
    std::vector<Json> results;
    std::deque<World> running;
    for (int number = 0; number < count || !running.empty();) {
        if (number < count && running.size() < AtOnce) {
            running.push_back(Begin(number++, play));
            continue;
        }
        // Always the oldest world, which keeps the results in order. With six worlds, 0 to 3
        // begin, 0 finishes, 4 begins, 1 finishes, 5 begins, and then the rest finish.
        results.push_back(Finish(running.front()));
        running.pop_front();
    }
    return results;
}

} // namespace Kickvale::sim
