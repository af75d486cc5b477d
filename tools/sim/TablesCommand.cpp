/*
 * Prints the game's configuration data as two grids, one of leagues with their clubs and one of
 * configuration tables with their row counts. ShowTables writes the totals first and then runs
 * PrintLeagues and PrintTables. Both read from ConfigManger's tables and leave the output to Grid,
 * so with --json the same rows go into the answer document while the Say lines print nothing.
 */
#include "Commands.h"
#include "Terminal.h"
#include "data/common/Names.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// The clubs of a league, the most famous first.
std::vector<const ClubConfig*> ClubsOf(const LeagueConfig& league) {
    auto clubs = ConfigManger::Instance().GetTable<ClubConfigTable>()->Where(&ClubConfig::league, league.id);
    // The sort is stable, so clubs of equal prestige keep the order of the table.
    std::stable_sort(clubs.begin(), clubs.end(), [](auto* a, auto* b) { return a->prestige > b->prestige; });
    return clubs;
}

void PrintLeagues() {
    Grid grid("leagues", {"Country", "League", ">Clubs", "Prestige", "Biggest clubs"});
    for (const LeagueConfig& league : ConfigList<LeagueConfigTable>()) {
        auto clubs = ClubsOf(league);
        // This also keeps front(), back() and the division by clubs.size() below from meeting an
        // empty list.
        if (clubs.empty()) continue;
        std::string biggest;
        float prestige = 0;
        for (const ClubConfig* club : clubs) prestige += club->prestige / static_cast<float>(clubs.size());
        for (size_t i = 0; i < std::min<size_t>(3, clubs.size()); ++i)
            biggest += fmt::format("{}{} {}", i ? ", " : "", clubs[i]->name(),
                                   Paint(Ink::Quiet, std::to_string(clubs[i]->id)));
        // The most and the least famous club stand for the whole league: if they share a country
        // the league is listed under it, otherwise under "Elsewhere".
        bool home = clubs.front()->country == clubs.back()->country;
        // The bar is full at a mean prestige of 1.5. The document gets the quotient and not the
        // prestige: a mean of 0.9 gives about 0.6.
        grid.Add({home ? NationalLogic::GetName(clubs.front()->country) : "Elsewhere", league.Name(), clubs.size(),
                  Bar(prestige / 1.5), biggest});
    }
    grid.Print();
}

void PrintTables() {
    // entry.set is the index into these words, so they must stand in the order of TableSet's
    // values.
    constexpr std::string_view loaded[] = {"at the start", "common", "career", "versus"};
    Grid grid("tables", {"Table", ">Rows", "Loaded", "Shipped as"});
    for (const TableEntry& entry : AllTables()) {
        const IConfigTable* table = ConfigManger::Instance().GetTable(entry.table.place);
        if (entry.set == TableSet::Versus) continue;
        // A table that ConfigManger does not return is still listed, with 0 rows.
        grid.Add({std::string(entry.name), table ? table->GetRowCount() : 0,
                  std::string(loaded[static_cast<size_t>(entry.set)]),
                  entry.form == TableForm::Text ? "text" : "binary"});
    }
    grid.Print();
}

} // namespace

int ShowTables(const Options&) {
    Say("\n  {}  {} clubs, {} footballers, {} national teams\n\n", Paint(Ink::Title, "The world"),
        ConfigList<ClubConfigTable>().size(), ConfigList<PlayerConfigTable>().size(),
        ConfigList<WorldCupNationalTeamConfigTable>().size());
    PrintLeagues();
    Say("\n");
    PrintTables();
    Say("\n");
    return 0;
}

} // namespace Kickvale::sim
