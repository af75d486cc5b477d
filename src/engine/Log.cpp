/*
 * Passes an entry through a filter, then to stderr if it weighs enough, then to the listeners.
 * These share one list, which each joins when made and leaves when destroyed.
 */
#include "engine/Log.h"

#include "engine/Frame.h"

#include <atomic>
#include <cstdio>
#include <vector>

namespace engine {

namespace {

std::atomic<LogType> filter = LogType::Log;

std::vector<LogListener*>& Listeners() {
    static std::vector<LogListener*> listeners;
    return listeners;
}

// Errors, asserts and exceptions weigh 2, the most that a filter can weigh, so no filter drops
// them.
int Weight(LogType type) {
    switch (type) {
    case LogType::Log: return 0;
    case LogType::Warning: return 1;
    default: return 2;
    }
}

std::atomic<int> terminal = Weight(LogType::Warning);

} // namespace

void WriteLog(LogType type, std::string text, const std::source_location& where) {
    if (Weight(type) < Weight(filter)) return;
    // Ignores errors, because the terminal may be closed already.
    if (Weight(type) >= terminal) std::fputs(fmt::format("{}\n", text).c_str(), stderr);
    if (!IsMainThread()) return;
    LogEntry entry{type, std::move(text),
                   fmt::format("{} ({}:{})", where.function_name(), where.file_name(), where.line())};
    // Walks a copy, because a listener made during a call would grow the list under the loop.
    for (LogListener* listener : std::vector(Listeners())) listener->hear(entry);
}

void SetLogFilter(LogType least) { filter = least; }

// Without a value the threshold is 2 + 1 = 3, above every weight.
void SetTerminalLog(std::optional<LogType> least) { terminal = least ? Weight(*least) : Weight(LogType::Error) + 1; }

LogListener::LogListener(std::function<void(const LogEntry&)> hear) : hear(std::move(hear)) {
    Listeners().push_back(this);
}

LogListener::~LogListener() { std::erase(Listeners(), this); }

} // namespace engine
