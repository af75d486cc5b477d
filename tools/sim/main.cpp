/*
 * The command line of the simulation. Run reads the options, finds the command in a table, refuses
 * what makes no sense before anything is set up, then loads the tables and hands over to the
 * command's function. Answers go to standard output and complaints to standard error. The exit
 * code is 0 for success, 2 for a refusal, 130 after an interruption and 1 for other errors, unless
 * the command returns its own.
 */
#include "Commands.h"
#include "Game.h"
#include "Terminal.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/Services.h"
#include "framework/net/HttpService.h"

#include <algorithm>
#include <cerrno>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <random>
#include <system_error>

#include <unistd.h>

namespace Kickvale::sim {

namespace {

// The first entry is also what runs when no command is given, so its place matters. An empty
// second field means that the command takes no arguments, and Run refuses any that are given.
// Entries without a last field keep the default limit on years.
constexpr Command commands[] = {
    {"career", "", "a footballer's life, told turn by turn", PlayCareer},
    {"lives", "[N]", "what care is worth to N footballers, and what they read most often", CompareLives},
    {"coach", "", "a coach's life, from his first club to his last", PlayCoach, MostCoachYears},
    {"coaches", "[N]", "the titles and wages of N coaches of each kind", CompareCoaches, MostCoachYears},
    {"choices", "WHO [N]", "what each choice of N footballers, coaches or owners is worth", CompareChoices},
    {"aims", "WHO [N [ID]]", "the achievements that N footballers or coaches reach by habit, or aim at", CountAims},
    {"texts", "[N]", "what a footballer and a coach read most often in a life", CountTexts},
    {"versus", "[OWNER]", "a versus club with a keen, a busy or a careless owner; all compares them", PlayVersus,
     MostVersusSeasons},
    {"season", "[LEAGUE]", "a season of the world, with the table of one league", PlaySeason},
    {"years", "N", "N seasons: who won what, and what the figures say", PlayYears},
    {"match", "CLUB CLUB", "one match, with all its goals and ratings", PlayMatch},
    {"club", "CLUB", "a club: its best eleven and its squad", ShowClub},
    {"tables", "", "the football world as it is loaded", ShowTables},
    {"formations", "FOLDER", "a table of the formations that every team can fill, the strongest first",
     WriteFormations},
};

std::string program; // the name by which it was called

void PrintUsage() {
    Say("{}\n\n", Paint(Ink::Title, "Kickvale in the terminal"));
    for (const Command& command : commands)
        Say("    {} {}{}\n", program, Fit(fmt::format("{} {}", command.name, command.arguments), 18), command.what);
    Say("\n    --seed S     plays the same world again\n"
        "    --years N    as long as that\n"
        "    --json       answers for programs\n\n"
        "Clubs and leagues go by their number or a part of their name.\n");
}

// Reads the options, and leaves the other arguments. `wrong` gets the reason if something makes no sense.
Options Read(std::vector<std::string> arguments, std::string& wrong) {
    Options options;
    // A run without --seed gets one from 0 to 99,999, which the option below overwrites.
    options.seed = std::random_device{}() % 100'000;
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        // Moves on to the value, so that the loop does not read it again as an argument: in
        // `--seed 7 match` it goes from 0 to 1, and the loop continues with `match`. If the option
        // stands last, there is nothing to read and the answer is false.
        auto isNumber = [&](auto& value) { return ++i < arguments.size() && ReadNumber(arguments[i], value); };
        if (name == "--json") Answer::isJson = true;
        else if (name == "--seed") {
            if (!isNumber(options.seed)) wrong = "--seed needs a number, for example --seed 7.";
        } else if (name == "--years") {
            // The range is looked at only once a number has been read. Reading goes on after a
            // mistake, so `wrong` holds the last one found.
            if (!isNumber(options.years) || options.years < 1) wrong = "--years needs a number, for example --years 5.";
        } else if (name.starts_with("--")) wrong = "There is no option " + name + "; --help names them all.";
        else options.arguments.push_back(name);
    }
    return options;
}

// A temporary folder for all that the game writes. It is removed at the end.
class Folder {
public:
    Folder() {
        // mkdtemp replaces the six X in place with letters that make the name unique, which is why
        // the path must be a string that can be written to.
        std::string path = std::filesystem::temp_directory_path() / "kickvale-sim-XXXXXX";
        if (!mkdtemp(path.data())) fmt::print(stderr, "Nothing can be written to {}; the game does without.\n", path);
        engine::Application::SetDataDirectory(_path = path);
    }
    ~Folder() {
        // With an error code remove_all reports failure instead of throwing, as an exception
        // leaving a destructor would end the program.
        std::error_code ignored;
        std::filesystem::remove_all(_path, ignored);
    }

private:
    std::filesystem::path _path;
};

int Run(const std::vector<std::string>& arguments) {
    auto asksForHelp = [](const std::string& text) { return text == "--help" || text == "-h" || text == "help"; };
    // A request for help wins wherever it stands, even beside options that would be refused.
    if (std::ranges::any_of(arguments, asksForHelp)) {
        PrintUsage();
        return 0;
    }
    std::string wrong;
    Options options = Read(arguments, wrong);
    if (!wrong.empty()) return Refuse(wrong);
    const Command* command = &commands[0];
    if (options.arguments.empty()) {
        PrintUsage();
        // Without a command the usage is followed by one year of a career; years is 0 as long as
        // --years was not given, so a given number stays.
        if (options.years == 0) options.years = 1;
    } else {
        command = std::ranges::find(commands, options.arguments[0], &Command::name);
        if (command == std::end(commands))
            return Refuse("There is no command " + options.arguments[0] + "; --help names them all.");
        // Takes the command's own name away, so that its function finds its first argument at
        // index 0.
        options.arguments.erase(options.arguments.begin());
        if (command->arguments.empty() && !options.arguments.empty())
            return Refuse(fmt::format("The command {} takes no arguments.", command->name));
    }
    // Has to wait until the command is known, because each has its own limit. The 0 of a missing
    // option passes.
    if (options.years > command->mostYears)
        return Refuse(fmt::format("--years needs a number from 1 to {}.", command->mostYears));
    if (!engine::Resources::Find("config/cfg_club"))
        return Refuse("The tables are not packed yet: build the target `assets`.");

    // Made before the services and therefore destroyed after them, so the folder is still there
    // while they shut down.
    Folder folder;
    engine::SetLogFilter(engine::LogType::Warning);
    engine::SetTerminalLog({});
    Tavo::Services services;
    Tavo::HttpService::EndRequests(); // results of a simulation do not belong on the rankings
    GameTables::LoadAll();
    for (TableSet set : {TableSet::Common, TableSet::Career})
        if (std::string table = GameTables::FindDamaged(set); !table.empty())
            return Refuse("The table " + table + " is missing or damaged.");
    int result = command->run(options);
    // Printed in one piece at the end, and only after success, so a program that reads it does not
    // get an answer to a failed command.
    if (Answer::isJson && result == 0) fmt::print("{}\n", Answer::document.dump(2));
    // Output is buffered, so a failed write may show only here. The error code goes along, because
    // main treats a closed pipe differently from a full disk.
    if (std::fflush(stdout) != 0) throw std::system_error(errno, std::generic_category(), "cannot write the answer");
    return result;
}

} // namespace

int Refuse(std::string_view why) {
    fmt::print(stderr, "{}\n", why);
    return 2;
}

} // namespace Kickvale::sim

int main(int count, char** arguments) {
    // Otherwise writing to a closed pipe would kill the process. Ignored, it becomes an ordinary
    // write error that main can catch.
    std::signal(SIGPIPE, SIG_IGN);
    for (int signal : {SIGINT, SIGTERM, SIGHUP})
        std::signal(signal, [](int) { Kickvale::sim::Game::isInterrupted = 1; });
    Kickvale::sim::program = arguments[0];
    try {
        return Kickvale::sim::Run(std::vector<std::string>(arguments + 1, arguments + count));
    } catch (const std::exception& error) {
        // Null for exceptions of other kinds, which then fall through to the general message.
        auto* failure = dynamic_cast<const std::system_error*>(&error);
        // The reader, such as `head`, has closed the pipe
        if (failure && failure->code() == std::errc::broken_pipe) return 0;
        // What a shell reports for Ctrl+C: 128 plus 2, the number of SIGINT. SIGTERM and SIGHUP
        // end with it as well, since they share the handler.
        if (failure && failure->code() == std::errc::interrupted) return 130;
        fmt::print(stderr, "kickvale-sim: {}\n", error.what());
        return 1;
    }
}
