/*
 * Supplies the dated actions of the player career, from the league start to the stages of the
 * world cup and its champion message. A row joins a date with a condition and an action, and
 * Checks() hands the rows out as a span. The actions keep no state here: they start competitions
 * through LeagueManager, add reports to ResultReports or send the user a message. What the world
 * cup actions report often depends on whether the user's country, or the user himself, takes part.
 */
#include "player/turn/PlayerDates.h"

#include "career/results/ResultReports.h"
#include "career/turn/CommonDates.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/constants/LangID.h"
#include "data/tables/GameTables.h"
#include "engine/Log.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserStatisticsManager.h"

namespace Kickvale {

namespace {

ResultReports& Reports() { return ResultReports::Instance(); }
LeagueManager& Leagues() { return LeagueManager::Instance(); }
// Needs a world cup league to exist, since it dereferences the pointer.
WorldCupLeague& WorldCup() { return *Leagues().GetWorldCupLeague(); }

void OnCheckSeasonBegin() {
    engine::Log("season begin");
    Leagues().BeginOn(SeasonDate::Leagues);
    User::Instance().ClubManager->DoClubTarget();
}

void OnCheckChampionsLeagueGroup() { CommonDates::OnCheckChampionsLeagueGroup(Leagues()); }

void OnCheckChampionsLeagueElimination() { CommonDates::OnCheckChampionsLeagueElimination(Leagues()); }

void OnYearLog() { User::Instance().StatisticsManager->YearLog(); }

void OnCheckWorldCupMakeTeams() {
    engine::Log("------ World Cup Start ------");
    Leagues().BeginOn(SpecialDate::MakeTeamDay);
    // The country's place is asked after BeginOn, and both outcomes are reported; LangID::Null
    // fills the first place when the country is out.
    if (WorldCup().IsUserCountryIn()) Reports().AddWCLCallUp(LangID::WCLTeamIn, LangID::WishWCLTeamCallup);
    else Reports().AddWCLCallUp(LangID::Null, LangID::WCLTeamOut);
}

void OnCheckWorldCupGroup() {
    engine::Log("------ World Cup Start Group ------");
    if (WorldCup().IsUserCountryIn()) Reports().AddGroupStageUI(GroupStageType::WorldCup);
}

// A country that is out ends this before BeginOn. Otherwise UserIn is read once, after BeginOn,
// and that answer decides both the joining event and the text of the report.
void OnCheckWorldCupCallUp() {
    if (!WorldCup().IsUserCountryIn()) return;
    engine::Log("------ World Cup CallUp Player ------");
    Leagues().BeginOn(SpecialDate::CallUp);
    bool called = WorldCup().UserIn();
    if (called) AppEventManager::EarthCupJoin(WorldCup().GetNowSeasonRound());
    Reports().AddWCLCallUp(LangID::WCLTeamBeginCallup, called ? LangID::InWCLTeam : LangID::OutWCLTeam);
}

void OnCheckWorldCupGroupStageBegin() {
    engine::Log("------ World Cup GroupStage Start ------");
    Reports().AddSeasonBegin(SeasonBeginType::WorldCup);
}

void OnCheckWorldCupEliminationStageBegin() {
    engine::Log("------ World Cup EliminationStageBegin Start ------");
    Leagues().BeginOn(SpecialDate::EliminationStageBegin);
    // The stage begins in either case; only its screen depends on UserIn.
    if (WorldCup().UserIn()) Reports().AddEliminationStageUI(EliminationStageBeginType::WorldCup);
}

void OnCheckWorldCupChampionWorldMessage() {
    engine::Log("------ World Cup Champion Message ------");
    const NationalTeam* champion = NationalTeamManager::Instance().GetNationalTeam(WorldCup().LastChampionTeamId);
    // A null champion sends no message.
    if (champion) User::Instance().MessageManager->AddMessage(WorldCupChampionMessage(champion->Name));
}

bool Always() { return true; }
bool HasChampionsLeague() { return Leagues().GetChampionsLeague() != nullptr; }
bool IsWorldCupYear() { return GameTime::IsWorldCupYear(); }
void OnCheckHotShop() { CommonDates::OnCheckHotShop(GameConst::FIRST_DAY_TICK(GameTables::Csv_Version)); }
// The pointer is tested before WorldCup() dereferences it, so these tests must keep their order.
bool HasWorldCup() { return IsWorldCupYear() && Leagues().GetWorldCupLeague() && WorldCup().NowSeason; }

// The rows are not in calendar order: 12/18 stands before 08/01. Making the world cup teams asks
// only for the year, while the later stages also need a league with a season. The array has static
// storage, so the span from Checks() stays valid.
constexpr DatedChecks::Row checks[] = {
    {SeasonDate::Leagues, Always, OnCheckSeasonBegin, true},
    {"12/18", Always, CommonDates::OnCheckSeasonWinner},
    {"08/01", Always, OnYearLog},
    {SeasonDate::ContinentalCup, HasChampionsLeague, OnCheckChampionsLeagueGroup, true},
    {SeasonDate::ContinentalKnockouts, HasChampionsLeague, OnCheckChampionsLeagueElimination, true},
    {SpecialDate::MakeTeamDay, IsWorldCupYear, OnCheckWorldCupMakeTeams, true},
    {SpecialDate::Group, HasWorldCup, OnCheckWorldCupGroup},
    {SpecialDate::CallUp, HasWorldCup, OnCheckWorldCupCallUp},
    {SpecialDate::GroupStageBegin, HasWorldCup, OnCheckWorldCupGroupStageBegin},
    {SpecialDate::EliminationStageBegin, HasWorldCup, OnCheckWorldCupEliminationStageBegin, true},
    {SpecialDate::ChampionWorldMessage, HasWorldCup, OnCheckWorldCupChampionWorldMessage},
    {"08/08", Always, OnCheckHotShop},
};

} // namespace

std::span<const DatedChecks::Row> PlayerDates::Checks() { return checks; }

} // namespace Kickvale
