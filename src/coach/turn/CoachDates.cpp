/*
 * Lists what happens on which date of the coach's year. Each row joins a date key and a condition
 * to an action, and CoachTimeManager hands the rows to its Calendar. The actions are small
 * functions that fetch the managers only when they are called, which lets the table be a
 * compile-time constant; several pass on to CommonDates with the coach's leagues.
 */
#include "coach/turn/CoachDates.h"

#include "career/achievements/AchievementManager.h"
#include "career/turn/CommonDates.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/constants/GameConst.h"
#include "data/tables/GameTables.h"
#include "persistence/records/PlayerDeal.h"

namespace Kickvale {

namespace {

CoachLeagueManager& Leagues() { return CoachLeagueManager::Instance(); }

void OnUpdateClubPrestige() { CoachClubManager::Instance().OnUpdateClubPrestige(); }

void OnCheckSeasonBegin() {
    // The same date constant is the key of this function's row in the table, so a changed season
    // start reaches both.
    Leagues().BeginOn(SeasonDate::Leagues);
    CoachUser::Instance().ClubManager->DoClubTarget();
    AchievementManager::Instance().Check(AchievementId::CoachClubBToS);
}

void OnYearLog() { CoachUser::Instance().StatisticsManager->YearLog(); }

void OnCheckMonthMvp() { Leagues().CheckMonthMvp(); }

void OnCheckChampionsLeagueGroup() { CommonDates::OnCheckChampionsLeagueGroup(Leagues()); }

void OnCheckChampionsLeagueElimination() { CommonDates::OnCheckChampionsLeagueElimination(Leagues()); }

void OnTradingDay() { MarketManager::Instance().TriggerBuyPlayerInTradingDay(); }

void OnWindowDay() { MarketManager::Instance().TriggerWindowPeriod(); }

void OnCheckHotShop() { CommonDates::OnCheckHotShop(CoachConst::FIRST_DAY_TICK(GameTables::Csv_Version)); }

bool Always() { return true; }
// Guards both continental rows, whose actions are meant for a career that has such a competition.
bool HasChampionsLeague() { return Leagues().GetChampionsLeague() != nullptr; }

// A date may stand in more than one row: 07/01 has the prestige update and, further down, a
// trading day, which 01/01 has as well. The fourth value is given in four rows only; the others
// take the default of Row.
constexpr DatedChecks::Row checks[] = {
    {"07/01", Always, OnUpdateClubPrestige, true},
    {SeasonDate::Leagues, Always, OnCheckSeasonBegin, true},
    {"12/18", Always, CommonDates::OnCheckSeasonWinner},
    {"08/01", Always, OnYearLog},
    {"01", Always, OnCheckMonthMvp},
    {SeasonDate::ContinentalCup, HasChampionsLeague, OnCheckChampionsLeagueGroup, true},
    {SeasonDate::ContinentalKnockouts, HasChampionsLeague, OnCheckChampionsLeagueElimination, true},
    {"07/01", Always, OnTradingDay},
    {"01/01", Always, OnTradingDay},
    {"", PlayerDeal::IsWindowOpen, OnWindowDay},
    {"08/08", Always, OnCheckHotShop},
};

} // namespace

// The span points into the constant table, so it stays valid for the whole run.
std::span<const DatedChecks::Row> CoachDates::Checks() { return checks; }

} // namespace Kickvale
