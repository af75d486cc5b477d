/*
 * Runs the generator from the command line: it makes a World from the game's tables and the name
 * lists, then reports on it, writes it out as tables, or compares it with the tables that stand.
 * MakeWorld does the making, and the Write functions turn its parts into rows. WriteAll calls them
 * all and serves both writing and checking, so a table added there is checked as well. One Names
 * object goes through the whole run, first for the world and then for the proposed people.
 */
#include "Calendar.h"
#include "Clubs.h"
#include "Footballers.h"
#include "Growth.h"
#include "Ladders.h"
#include "NationalTeams.h"
#include "News.h"
#include "Report.h"
#include "Sheet.h"
#include "Versus.h"
#include "data/tables/GameTables.h"
#include "data/tables/NameConfig.h"

#include <sstream>
#include <unistd.h>

#include <fmt/format.h>

using namespace Kickvale;
using namespace Kickvale::world;

namespace {

constexpr std::string_view usage = R"(kickvale-world makes the football world and writes its tables.

    kickvale-world [--report | --check] [--tables DIR] [--names DIR]

Run it in the project's folder. The same program writes the same world, byte for byte. What people write by hand stays
as it is: abilities, positions, formations, leagues, cup dates, tactics. Changes made by hand to the tables written
here are lost with the next run: change the numbers and lists in tools/world instead. --report writes nothing and prints
how strong everybody is; --check writes nothing and fails when a table differs from what it would write.
)";

// Careers keep the tables of the data version that they began with.
std::string Dated(std::string_view table) {
    return GameTables::VersionedName(table, GameConst::NEW_CONFIG_VER) + ".csv";
}

World MakeWorld(const Game& game, const std::filesystem::path& lists, Names& names) {
    World world;
    // Nations come first: clubs and footballers point to them, and a list that grew later could
    // move its elements.
    world.nations = ReadSheet<Nation>(lists / "nations.csv");
    world.clubs = MakeClubs(ReadSheet<ClubPlan>(lists / "clubs.csv"), world.nations, game, names);
    for (Club& club : world.clubs) FillSquad(club, world, game, names);
    // Comes after the loop, so that the national teams are made from a world whose clubs all have
    // their squads.
    world.teams = MakeNationalTeams(world, game, names);
    // At most this moves the lists, which leaves their elements in place, so pointers to nations
    // stay valid.
    return world;
}

void WriteClubs(const World& world, const std::filesystem::path& tables) {
    std::vector<PlayerConfig> footballers;
    std::vector<CoachConfig> coaches;
    for (const Club& club : world.clubs) {
        // Copies just the PlayerConfig part of each Footballer. The level and the nation pointer
        // serve the generator and are no columns of the table.
        footballers.insert(footballers.end(), club.squad.begin(), club.squad.end());
        coaches.push_back(club.boss);
    }
    // The row type is named because it can't be deduced from a braced list. The list copies the
    // ClubConfig part of each club.
    WriteSheet<ClubConfig>(tables / Dated("cfg_club"), {world.clubs.begin(), world.clubs.end()});
    WriteSheet(tables / Dated("cfg_player"), footballers);
    WriteSheet(tables / Dated("cfg_coach"), coaches);
}

void WriteNationalTeams(const World& world, const std::filesystem::path& tables) {
    std::vector<WorldCupPlayerConfig> footballers;
    std::vector<WorldCupCoachConfig> coaches;
    for (const NationalTeam& team : world.teams) {
        WorldCupCoachConfig& coach = coaches.emplace_back();
        coach.id = team.coach;
        coach.name_cn = coach.name_en = team.boss;
        for (const Footballer& one : team.squad) {
            WorldCupPlayerConfig& row = footballers.emplace_back();
            // The team's id followed by two digits for the place in the squad: the third
            // footballer of team 2005 gets 200503. More than 100 men would run into the ids of
            // team 2006. The subtraction needs `one` to be a reference into the squad, not a copy.
            row.id = team.id * 100 + static_cast<int>(&one - team.squad.data()) + 1;
            row.name_cn = row.name_en = one.name_en;
            row.national = team.id;
            row.num = one.Num;
            row.position = one.position;
            row.price = one.Price;
            row.abilities = one.abilities;
        }
    }
    WriteSheet<WorldCupNationalTeamConfig>(tables / Dated("cfg_worldCupNationalTeam"),
                                           {world.teams.begin(), world.teams.end()});
    WriteSheet(tables / Dated("cfg_worldCupPlayer"), footballers);
    WriteSheet(tables / Dated("cfg_worldCupCoach"), coaches);
}

// None of these tables depends on the World, just on the rules in tools/world and, for the rounds,
// on the game's own tables.
void WriteRules(const Game& game, const std::filesystem::path& tables) {
    WriteSheet(tables / "cfg_player_grow.csv", GrowthCurves());
    WriteSheet(tables / "cfg_age.csv", Ages());
    WriteSheet(tables / "cfg_abilityLevel.csv", AbilityLevels150());
    WriteSheet(tables / "cfg_coachAbilityLevel.csv", CoachLevels150());
    WriteSheet(tables / "cfg_coachFormationUpgrade.csv", FormationUpgrades());
    WriteSheet(tables / "cfg_clubGrade.csv", Grades());
    WriteSheet(tables / "cfg_clubAsset.csv", Assets());
    WriteSheet(tables / "cfg_matchClubGrade.csv", FootballersGrades());
    WriteSheet(tables / "cfg_coachMatchClubGrade.csv", CoachesGrades());
    WriteSheet(tables / "cfg_roundBattleRule.csv", Pairings());
    WriteSheet(tables / Dated("cfg_round"), Rounds(game));
    WriteSheet(tables / Dated("cfg_seasonCD"), Breaks(footballersFirstYear, footballersSeasons));
    WriteSheet(tables / Dated("cfg_coachSeasonCD"), Breaks(coachesFirstYear, coachesSeasons));
}

// Rows for the creation screens. A whole name stands in `lastName`.
std::vector<NameConfig> Proposals(const std::vector<std::string>& names) {
    std::vector<NameConfig> rows;
    for (const std::string& name : names) {
        NameConfig& row = rows.emplace_back();
        // The row is already in the list, so ids start at 1.
        row.id = static_cast<int>(rows.size());
        row.firstName = "0";
        row.lastName = name;
    }
    return rows;
}

void WriteVersus(const World& world, const Game& game, Names& names, const std::filesystem::path& lists,
                 const std::filesystem::path& tables) {
    // Shared by the computer's clubs and the proposals. Both draw from the same places, and each
    // starts from its own seed.
    const ClubNames clubNames(lists / "places.csv");
    WriteSheet(tables / Dated("cfg_versus_players"), MakeVersusSquads(world));
    WriteSheet(tables / "cfg_versus_npc_club.csv", MakeRobots(game, clubNames));
    WriteSheet(tables / "cfg_versus_league_award.csv", MakeAwards());
    WriteSheet(tables / "cfg_name_en.csv", Proposals(ProposedPeople(world, names)));
    WriteSheet(tables / "cfg_club_name_en.csv", Proposals(ProposedClubs(clubNames)));
}

void WriteAll(const World& world, const Game& game, Names& names, const std::filesystem::path& lists,
              const std::filesystem::path& tables) {
    WriteClubs(world, tables);
    // The subfolder is part of the table's path, and IsUpToDate keeps it when it looks for the
    // table's counterpart.
    WriteNationalTeams(world, tables / "WorldCup");
    WriteRules(game, tables);
    WriteSheet(tables / Dated("cfg_worldHonor"), WorldHonours(world));
    WriteSheet(tables / Dated("cfg_worldMessage"), MakeNews(lists / "news.csv"));
    WriteVersus(world, game, names, lists, tables);
}

// Compares two tables. Prints the first line that differs.
bool IsSame(const std::filesystem::path& table, const std::filesystem::path& anew) {
    std::istringstream stands(engine::ReadFileIfAny(table).value_or("")), made(engine::ReadFile(anew));
    for (int number = 1;; ++number) {
        std::string line, expected;
        std::getline(stands, line);
        std::getline(made, expected);
        // Both ended at the same time without a difference before.
        if (!stands && !made) return true;
        // Equal text isn't enough: past the end of a file `line` is empty, and would match an
        // empty line that only the other file has.
        if (line == expected && !stands == !made) continue;
        fmt::print("{}, line {}:\n    {}\nkickvale-world would write:\n    {}\n", table.filename().string(), number, line,
                   expected);
        return false;
    }
}

// Writes the tables to a temporary folder and compares them with the real ones.
bool IsUpToDate(const World& world, const Game& game, Names& names, const std::filesystem::path& lists,
                const std::filesystem::path& tables) {
    // The process id keeps runs at the same time out of each other's folder.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / fmt::format("kickvale-world-{}", getpid());
    WriteAll(world, game, names, lists, folder);
    bool same = true;
    // Goes through the new files, so tables that people write by hand in the same folder are not
    // compared.
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.is_regular_file())
            same &= IsSame(tables / std::filesystem::relative(entry.path(), folder), entry.path());
    std::filesystem::remove_all(folder);
    return same;
}

} // namespace

int main(int argc, char** argv) {
    // Relative to the working directory, which is why the program is run in the project's folder.
    std::filesystem::path tables = "assets/tables", lists = "tools/world/names";
    bool report = false, check = false;
    for (int i = 1; i < argc; ++i) {
        std::string_view option = argv[i];
        if (option == "--report") report = true;
        else if (option == "--check") check = true;
        else if (option == "--tables" && i + 1 < argc) tables = argv[++i];
        else if (option == "--names" && i + 1 < argc) lists = argv[++i];
        else {
            // Also reached when --tables or --names comes last, without a folder after it. Exit
            // code 2 stands for a wrong command line, 1 for an error or a failed check.
            fmt::print("{}", usage);
            return option == "--help" ? 0 : 2;
        }
    }
    try {
        // The tables folder is input as well as output: the game is loaded from it before anything
        // is written, so --tables needs a folder that already holds the handwritten tables.
        Game game(tables);
        Names names(lists);
        World world = MakeWorld(game, lists, names);
        // The world is made in every mode. With both options, --report wins and nothing is
        // checked.
        if (report) Report(world, game);
        else if (check) return IsUpToDate(world, game, names, lists, tables) ? 0 : 1;
        else WriteAll(world, game, names, lists, tables);
    } catch (const std::exception& error) {
        fmt::print(stderr, "kickvale-world: {}\n", error.what());
        return 1;
    }
    return 0;
}
