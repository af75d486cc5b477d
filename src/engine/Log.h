#pragma once

#include <exception>
#include <functional>
#include <optional>
#include <source_location>
#include <string>
#include <string_view>

#include <fmt/format.h>

namespace engine {

enum class LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

struct LogEntry {
    LogType type;
    std::string text;
    std::string stackTrace; // where it was logged
};

// A format together with the place that uses it.
template <class... Args>
struct LogFormat {
    template <class Text>
    consteval LogFormat(const Text& text, std::source_location where = std::source_location::current())
        : text(text), where(where) {}

    fmt::format_string<Args...> text;
    std::source_location where;
};

// Writes an entry to the terminal and hands it to all listeners. They get only entries of the main thread.
void WriteLog(LogType type, std::string text, const std::source_location& where);

template <class... Args>
void Log(LogFormat<std::type_identity_t<Args>...> format, Args&&... args) {
    WriteLog(LogType::Log, fmt::format(format.text, std::forward<Args>(args)...), format.where);
}

template <class... Args>
void LogWarning(LogFormat<std::type_identity_t<Args>...> format, Args&&... args) {
    WriteLog(LogType::Warning, fmt::format(format.text, std::forward<Args>(args)...), format.where);
}

template <class... Args>
void LogError(LogFormat<std::type_identity_t<Args>...> format, Args&&... args) {
    WriteLog(LogType::Error, fmt::format(format.text, std::forward<Args>(args)...), format.where);
}

// Runs a function and logs its error, so that the things after it still happen.
template <class Run>
void Guarded(std::string_view what, Run&& run) {
    try {
        run();
    } catch (const std::exception& error) {
        LogError("{} failed: {}", what, error.what());
    }
}

// Entries that matter less than `least` are dropped: first Log, then Warning. All are let through at the start.
void SetLogFilter(LogType least);

// What the terminal shows; Warning at the start. With none it stays quiet.
void SetTerminalLog(std::optional<LogType> least);

// Gets every entry of the main thread for as long as it lives.
class LogListener {
public:
    explicit LogListener(std::function<void(const LogEntry&)> hear);
    ~LogListener();
    LogListener(const LogListener&) = delete;
    LogListener& operator=(const LogListener&) = delete;

    std::function<void(const LogEntry&)> hear;
};

} // namespace engine
