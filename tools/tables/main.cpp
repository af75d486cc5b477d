#include "data/tables/authored/AuthoredTables.h"

#include <exception>
#include <string_view>

#include <fmt/format.h>

namespace {

constexpr std::string_view usage = R"(kickvale-tables checks the game's tables and packs them for shipping.

    kickvale-tables check TABLES
    kickvale-tables pack TABLES OUTPUT
)";

int Run(std::string_view command, const std::vector<std::string>& folders) {
    bool pack = command == "pack" && folders.size() == 2;
    if (!pack && !(command == "check" && folders.size() == 1)) {
        fmt::print(stderr, "{}", usage);
        return 2;
    }
    Kickvale::AuthoredTables tables(folders[0]);
    Kickvale::Faults faults = tables.Check();
    if (!faults.IsEmpty()) {
        fmt::print(stderr, "{}", faults.Report());
        return 1;
    }
    if (pack) tables.Pack(folders[1]);
    else fmt::print("The tables have no faults.\n");
    return 0;
}

} // namespace

int main(int count, char** arguments) {
    try {
        return Run(count > 1 ? arguments[1] : "", {arguments + std::min(count, 2), arguments + count});
    } catch (const std::exception& error) {
        fmt::print(stderr, "kickvale-tables: {}\n", error.what());
        return 1;
    }
}
