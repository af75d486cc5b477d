/*
 * Runs one of three commands on the authored tables and turns the outcome into an exit code: 0 for
 * success, 1 for faults or an exception, 2 for wrong usage. An accepted command checks the tables
 * first; packing and collecting texts go on only when that finds no faults.
 */
#include "authored/AuthoredTables.h"

#include <exception>
#include <string_view>

#include <fmt/format.h>

namespace {

constexpr std::string_view usage = R"(kickvale-tables checks the game's tables, and packs them with the texts of all languages for shipping.

    kickvale-tables check assets
    kickvale-tables pack assets src OUTPUT
    kickvale-tables texts assets src kickvale.pot      all English texts, for translators

docs/languages.md tells how to begin a language.
)";

int Run(std::string_view command, const std::vector<std::string>& arguments) {
    // A wrong number of arguments clears the command, so that the next test treats it like an
    // unknown one.
    if (arguments.size() != (command == "check" ? 1 : 3)) command = "";
    if (command != "check" && command != "pack" && command != "texts") {
        fmt::print(stderr, "{}", usage);
        return 2;
    }
    Kickvale::AuthoredTables tables(arguments[0]);
    Kickvale::Faults faults = tables.Check();
    if (faults.IsEmpty() && command == "pack") faults = tables.Pack(arguments[1], arguments[2]);
    if (!faults.IsEmpty()) {
        fmt::print(stderr, "{}", faults.Report());
        return 1;
    }
    if (command == "texts") tables.CollectTexts(arguments[1]).WriteTemplate(arguments[2]);
    if (command == "check") fmt::print("The tables have no faults.\n");
    return 0;
}

} // namespace

int main(int count, char** arguments) {
    try {
        // Without a command both ends of the range are arguments + 1, which makes an empty list.
        return Run(count > 1 ? arguments[1] : "", {arguments + std::min(count, 2), arguments + count});
    } catch (const std::exception& error) {
        fmt::print(stderr, "kickvale-tables: {}\n", error.what());
        return 1;
    }
}
