/*
 * Prepares league data for printing: a coloured table, scorers, and names for players and seasons.
 * The table takes its order from the league's ranking and its colours from the league that each
 * rank leads to next season.
 */
#include "Leagues.h"
#include "competitions/LeagueManagerBase.h"
#include "competitions/NpcPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/tables/LeagueConfig.h"
#include "world/CareerPort.h"

namespace Kickvale::sim {

namespace {

// The champion has the title's colour, promoted clubs are green, relegated ones red.
Ink InkOf(const League& league, int rank, int last) {
    // Comes first so that a champion who is also promoted keeps the title's colour. Below, a
    // smaller Lid means a higher league.
    if (rank == 1) return Ink::Title;
    int next = GetLeagueOfNextSeason(league.Lid, rank, last);
    return next < league.Lid ? Ink::Good : next > league.Lid ? Ink::Poor : Ink::Quiet;
}

} // namespace

Grid LeagueTable(const League& league, const ClubBase* club) {
    constexpr int Head = 3, Neighbours = 2;
    Grid grid("table",
              {">Rank=", "Club=" + league.GetName(), ">Played", ">Won", ">Drawn", ">Lost", ">Goals", ">Points"});
    std::vector<ClubBase*> clubs = league.GetRankList(100);
    // Taken from the full list, since the fate of a rank depends on the league's size and not on
    // the rows shown.
    int last = static_cast<int>(clubs.size());
    for (const ClubBase* other : clubs) {
        // For a club in tenth place this leaves ranks 1 to 3 and 8 to 12.
        if (club && other->Rank > Head && std::abs(other->Rank - club->Rank) > Neighbours) continue;
        grid.Add({Cell(other->Rank, Paint(InkOf(league, other->Rank, last), std::to_string(other->Rank))),
                  Cell(other->Name, other == club ? Paint(Ink::Fair, other->Name) : other->Name),
                  other->GetTotalBattleCount(), other->WinCount, other->DrawCount, other->LoseCount,
                  fmt::format("{}:{}", other->TotalGetGoal, other->TotalLoseGoal), other->GetScore()});
    }
    return grid;
}

std::vector<PlayerStatisticsMin> GetScorers(const League& league, int count) {
    return league.GetPlayerRankList(StatisticsType::Goal, count);
}

std::string GetPlayerName(int id) {
    // The user is asked for first, because his name comes from the career and not from the NPC
    // players.
    if (id == CareerPort::Current().GetID()) return CareerPort::Current().Name();
    const NPCPlayer* player = NpcPlayerManager::Instance().GetNpcPlayer(id);
    return player ? player->Name() : "nobody";
}

std::string GetSeasonName() {
    int year = GameTime::GetYearForStatistics();
    // The remainder keeps two digits at the turn of a century: 2099 becomes 2099/00.
    return fmt::format("{}/{:02}", year, (year + 1) % 100);
}

} // namespace Kickvale::sim
