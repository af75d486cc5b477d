#include "Commands.h"
#include "Terminal.h"
#include "data/tables/GameTables.h"
#include "engine/core/Application.h"
#include "engine/core/Log.h"
#include "framework/Services.h"
#include "framework/net/HttpService.h"

#include <algorithm>
#include <charconv>
#include <csignal>
#include <exception>
#include <filesystem>
#include <optional>
#include <random>
#include <system_error>

#include <unistd.h>

namespace Kickvale::sim {

namespace {

constexpr Command commands[] = {
    {"career", "", "a footballer's life, told turn by turn", PlayCareer},
    {"season", "[LEAGUE]", "a season of the world, with the table of one league", PlaySeason},
    {"years", "N", "N seasons: who won what, and what the figures say", PlayYears},
    {"match", "CLUB CLUB", "one match, with all its goals and ratings", PlayMatch},
    {"club", "CLUB", "a club: its best eleven and its squad", ShowClub},
    {"tables", "", "the football world as it is loaded", ShowTables},
};

void PrintUsage() {
    Say("{}\n\n", Paint(Ink::Title, "Kickvale in the terminal"));
    for (const Command& command : commands)
        Say("    kickvale-sim {}{}\n", Fit(fmt::format("{} {}", command.name, command.arguments), 18), command.what);
    Say("\n    --seed S     plays the same world again\n"
        "    --years N    as long as that\n"
        "    --json       answers for programs\n\n"
        "A club is a number or a part of a name.\n");
}

// Takes the options out of the arguments; the name of one that makes no sense is in `wrong`.
Options Read(std::vector<std::string> arguments, std::string& wrong) {
    Options options{{}, std::random_device{}() % 100'000, 0};
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        auto number = [&](auto& value) {
            std::string_view text = ++i < arguments.size() ? arguments[i] : std::string_view();
            auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
            if (text.empty() || error != std::errc() || end != text.data() + text.size()) wrong = name;
        };
        if (name == "--json") Answer::isJson = true;
        else if (name == "--seed") number(options.seed);
        else if (name == "--years") number(options.years);
        else if (name.starts_with("--")) wrong = name;
        else options.arguments.push_back(name);
    }
    if (options.years < 0) wrong = "--years";
    return options;
}

// Whatever the game wants to write goes to a folder of its own, and with it at the end.
class Folder {
public:
    Folder() : _path(std::filesystem::temp_directory_path() / fmt::format("kickvale-sim-{}", getpid())) {
        engine::Application::SetDataDirectory(_path);
    }
    ~Folder() {
        std::error_code ignored;
        std::filesystem::remove_all(_path, ignored);
    }

private:
    std::filesystem::path _path;
};

int Run(const std::vector<std::string>& arguments) {
    std::string wrong;
    Options options = Read(arguments, wrong);
    if (!wrong.empty()) return Refuse("What is " + wrong + " to mean? Without arguments you get a list.");
    const Command* command = &commands[0];
    if (options.arguments.empty()) {
        PrintUsage();
        if (options.years == 0) options.years = 1;
    } else {
        command = std::ranges::find(commands, options.arguments[0], &Command::name);
        if (command == std::end(commands))
            return Refuse("There is no command " + options.arguments[0] + ". Without arguments you get a list.");
        options.arguments.erase(options.arguments.begin());
    }
    if (!engine::Resources::Find("config/cfg_club"))
        return Refuse("The tables are not packed yet: build the target `assets`.");

    Folder folder;
    engine::SetLogFilter(engine::LogType::Warning);
    engine::SetTerminalLog({});
    Tavo::StartServices();
    Tavo::HttpService::EndRequests(); // nothing that happens here belongs on the ranking boards
    GameTables::LoadAll();
    int result = command->run(options);
    Tavo::EndServices();
    if (Answer::isJson && result == 0) fmt::print("{}\n", Answer::document.dump(2));
    return result;
}

} // namespace

int Refuse(std::string_view why) {
    fmt::print(stderr, "{}\n", why);
    return 2;
}

} // namespace Kickvale::sim

int main(int count, char** arguments) {
    std::signal(SIGPIPE, SIG_IGN);
    try {
        return Kickvale::sim::Run(std::vector<std::string>(arguments + 1, arguments + count));
    } catch (const std::exception& error) {
        auto* failure = dynamic_cast<const std::system_error*>(&error);
        if (failure && failure->code() == std::errc::broken_pipe) return 0; // whoever reads has seen enough
        fmt::print(stderr, "kickvale-sim: {}\n", error.what());
        return 1;
    }
}
