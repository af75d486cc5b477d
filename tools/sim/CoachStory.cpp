/*
 * Tells a coach's life as printed text and fills the same facts into Answer::document. Begin lays
 * out the document and the first season, Tell handles the screens of each turn, and End closes the
 * last season and prints the summary. The record of the running season gathers in _season:
 * TellYear opens it, TellHonors and TellSeason add to it, and it is filed when the next year
 * begins or the story ends. DescribeWorld keeps the footballers' clubs from one year to the next
 * in order to count transfers.
 */
#include "CoachStory.h"
#include "CoachChoices.h"
#include "Leagues.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/Names.h"
#include "data/constants/HonorId.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale::sim {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

std::string WhyFired(int reason) {
    switch (reason) {
    case Reason::FIRE_CONTINUE_LOSE: return "Dismissed: the wins did not come";
    case Reason::FIRE_CLUBTARGET: return "Dismissed: no win in the last three matches";
    case Reason::FIRE_GOODFEELING: return "Dismissed: nobody there likes him any more";
    default: return "Dismissed";
    }
}

// Joins the remarks that apply with commas, and puts none before the first. A match that he missed
// in the Continental Cup gives "watched from home, Continental Cup"; an ordinary one gives an
// empty text.
std::string Remarks(CoachBattle& battle) {
    const CoachBattleClub& own = *battle.GetUserClub();
    std::string remarks = own.Coach.Playing ? "" : Paint(Ink::Quiet, "watched from home");
    auto add = [&](bool applies, const std::string& text) {
        if (applies) remarks += (remarks.empty() ? "" : ", ") + text;
    };
    add(own.LockerRoomRiot, Paint(Ink::Poor, "unrest in the dressing room"));
    add(battle.Type == BattleType::CHAMPIONS_LEAGUE, Paint(Ink::Quiet, "Continental Cup"));
    return remarks;
}

// The strengths of the other clubs in the league, the strongest first.
std::vector<int> StrengthOfRivals(const CoachClub& club) {
    std::vector<int> strengths;
    for (const CoachClub* other : CoachClubManager::Instance().GetClubs())
        if (other != &club && other->LeagueId == club.LeagueId) strengths.push_back(other->GetStrength());
    std::ranges::sort(strengths, std::ranges::greater());
    return strengths;
}

} // namespace

void CoachStory::Begin() {
    Say("\n  {}. {} years old, from {}, and {}.\n", Paint(Ink::Title, Me().GetName()), Me().GetAge(),
        NationalLogic::GetName(Me().CreateModel->Country), agent.GetCharacter().name);
    // These entries have to exist before the first turn: Tell reads the number of dismissals in
    // order to raise it, and TellYear appends to the seasons. The first club is taken before
    // TellYear, which prints its name.
    Answer::document["name"] = Me().GetName();
    Answer::document["character"] = agent.GetCharacter().name;
    Answer::document["seasons"] = Json::array();
    Answer::document["dismissals"] = 0;
    agent.TakeFirstClub();
    TellYear();
}

void CoachStory::Tell(const std::deque<BattleResultUIItem>& screens) {
    struct Row {
        std::string_view screen;
        void (*tell)(CoachStory&, const std::any&);
    };
    // Links a screen to what is told about it. The lambdas capture nothing, so they convert to
    // plain function pointers and the story is passed in as s. The data of a screen must be of the
    // type that its row asks for.
    static constexpr Row rows[] = {
        {ScreenIds::CoachBattleDetailUI,
         [](CoachStory& s, const std::any& p) { s.TellMatch(*As<CoachBattleDetailProperties>(p).battleData); }},
        {ScreenIds::CoachPropertyUI, [](CoachStory& s, const std::any&) { s.agent.AssignExperience(); }},
        {ScreenIds::UserRandomEventUI, [](CoachStory& s, const std::any&) { s.agent.AnswerEvent(); }},
        {ScreenIds::HonorGetUI, [](CoachStory& s, const std::any& p) { s.TellHonors(As<HonorProperties>(p)); }},
        {ScreenIds::CoachLeagueSeasonEndUI,
         [](CoachStory& s, const std::any& p) { s.TellSeason(As<CoachLeagueSeasonEndProperties>(p).LeagueId); }},
        {ScreenIds::CoachSalaryAdjustmentUI,
         [](CoachStory&, const std::any& p) {
             int salary = As<CoachSalaryAdjustmentProperties>(p).newSalary;
             Line(Ink::Good, fmt::format("The club pays more: {} a week.", Money(salary)));
         }},
        {ScreenIds::ClubFireUI,
         [](CoachStory&, const std::any& p) {
             const auto& fire = As<ClubFireProperties>(p);
             Line(Ink::Poor,
                  fmt::format("{}. {} to go.", WhyFired(fire.Reason), Money(static_cast<double>(fire.Damages))));
             Answer::document["dismissals"] = Answer::document["dismissals"].get<int>() + 1;
         }},
        {ScreenIds::LostJobUI,
         [](CoachStory&, const std::any&) { Line(Ink::Poor, "Twelve weeks without a club, and no telephone rings."); }},
    };
    // Checked before the screens, so what they add in the turn of a new year belongs to the new
    // season's record. When it is time to retire no further year is opened, and End files the last
    // one.
    if (_year != GameTime::GetYearForStatistics() && !CoachTimeManager::Instance().IsTimeToRetire()) TellYear();
    // A screen without a row is not an error. TellNews gets every screen, with or without one.
    for (const BattleResultUIItem& screen : screens) {
        for (const Row& row : rows)
            if (row.screen == screen.ScreenId) row.tell(*this, screen.Data);
        TellNews(screen);
    }
    TellMessages(*Me().MessageManager);
    agent.Decide();
}

// A match that he did not lead is printed with a score of 0, whatever his Score holds.
void CoachStory::TellMatch(CoachBattle& battle) {
    const CoachBattleClub* own = battle.GetUserClub();
    MatchLine(battle.HomeClub, battle.AwayClub, own, own->Coach.Playing ? own->Coach.Score : 0, Remarks(battle));
}

void CoachStory::TellHonors(const HonorProperties& honors) {
    // Ids without a row in the table are skipped, and so is COACH_MVP; neither reaches the
    // season's record.
    for (int id : honors.ids)
        if (const auto* honor = FindConfig<CoachHonorConfigTable>(id); honor && id != HonorId::COACH_MVP) {
            Line(Ink::Title, "★ " + honor->Name());
            _season["honours"].push_back(honor->Name());
        }
}

void CoachStory::TellYear() {
    const League* league = Me().ClubManager->GetLeague();
    // The exchange leaves _season null after the finished record is filed. In the first call it is
    // still null, so no empty season is written.
    if (!_season.is_null()) Answer::document["seasons"].push_back(std::exchange(_season, {}));
    // Called once a year, because each call replaces the clubs that the next one compares with.
    // The transfers in a season's record are therefore those since the year before was opened.
    Json world = DescribeWorld();
    _year = GameTime::GetYearForStatistics();
    _season = {
        {"season", GetSeasonName()}, {"age", Me().GetAge()}, {"world", std::move(world)}, {"honours", Json::array()}};
    Say("\n  {}  {}\n\n", Paint(Ink::Title, GetSeasonName()),
        Paint(Ink::Quiet,
              fmt::format("{}, {}  ·  {} years  ·  ability {}  ·  {} in the bank", Me().ClubManager->GetClubName(),
                          league ? league->GetName() : "no league", Me().GetAge(),
                          Me().AbilityManager->GetTotalAbilityLevel(), Money(Me().GetMoney()))));
}

void CoachStory::TellSeason(int leagueId) {
    const League* league = CoachLeagueManager::Instance().GetDomesticLeague(leagueId);
    const CoachClub* club = Me().GetClub();
    // Without a league or a club there is no table, and the season's record stays without the
    // figures below.
    if (!league || !club) return;
    Say("\n");
    LeagueTable(*league, club).Print();
    Say("\n");
    // Merges these figures into the record, so the age, world and honours that are already there
    // remain.
    _season.update({{"club", club->Name},
                    {"league", leagueId},
                    {"level", league->GetConfig()->Level},
                    {"rank", club->Rank},
                    {"points", club->GetScore()},
                    {"squad", club->Players.size()},
                    {"strength", club->GetStrength()},
                    {"rivals", StrengthOfRivals(*club)},
                    {"budget", club->GetAsset()},
                    {"ability", Me().AbilityManager->GetTotalAbilityLevel()},
                    {"salary", Me().GetSalary()},
                    {"money", Me().GetMoney()}});
}

// Compares footballers by their place in the list, so the list must keep its order and may not
// shrink. Having no club counts as club 0. For example, {3, 5, 0} a year ago and {3, 7, 5, 2} now
// make two transfers: the second and third places differ, and the fourth has no earlier club to
// compare with. In the first call _clubOf is empty and the result is 0.
Json CoachStory::DescribeWorld() {
    std::vector<int> clubOf;
    for (const CoachNPCPlayer& player : CoachPlayerManager::Instance().GetPlayers())
        clubOf.push_back(player.Club ? player.Club->Id : 0);
    int moves = 0;
    for (size_t i = 0; i < _clubOf.size(); ++i) moves += clubOf[i] != _clubOf[i];
    _clubOf = std::move(clubOf);
    std::vector<size_t> squads;
    for (const CoachClub* club : CoachClubManager::Instance().GetClubs()) squads.push_back(club->Players.size());
    auto [smallest, largest] = std::ranges::minmax(squads);
    auto hasNoKeeper = [](const CoachClub* club) { return club->GetPlayerByPositionId(PositionId::GK).empty(); };
    Json coaches = Json::array(); // the ranks of the season's best coaches in their leagues
    // Leagues whose MvpCoachId leads to no coach, or to one without a club, add nothing, so the
    // list can be shorter than the number of leagues.
    for (const League* league : CoachLeagueManager::Instance().GetNormalLeagues())
        if (const CoachBase* coach = CoachManager::Instance().GetCoach(league->MvpCoachId); coach && coach->GetClub())
            coaches.push_back(coach->GetClub()->LastSeasonRank);
    Json champions = Json::array(); // of the first divisions, last season
    for (const CoachClub* club : CoachClubManager::Instance().GetClubs())
        if (club->LastSeasonRank == 1 && std::ranges::count(GameConst::S_LEAGUES, club->LastSeasonLid))
            champions.push_back(club->Name);
    return {{"transfers", moves},
            {"champions", std::move(champions)},
            {"smallestSquad", smallest},
            {"largestSquad", largest},
            {"withoutGoalkeeper", std::ranges::count_if(CoachClubManager::Instance().GetClubs(), hasNoKeeper)},
            {"coachesOfTheSeason", std::move(coaches)}};
}

void CoachStory::End() {
    // The club comes from the last match and not from the coach, so one who is out of work at the
    // end still has a club to measure. It is looked up before Retire, and stays null if he never
    // had a match.
    const CoachUserBattleHistory* last = Me().BattleManager->GetLastBattle();
    CoachClub* club = last ? CoachClubManager::Instance().GetClub(last->UserClubId) : nullptr;
    if (CoachTimeManager::Instance().IsTimeToRetire()) Me().Retire();
    if (!_season.is_null()) Answer::document["seasons"].push_back(std::move(_season));
    const CoachUserStatisticsSaveData& life = Me().StatisticsManager->PackData();
    Answer::document["titles"] = Me().StatisticsManager->GetTotalChampionCount();
    Answer::document["continentalCups"] = Me().StatisticsManager->GetLeagueChampionCount(LeagueType::CHAMPIONS_LEAGUE);
    Grid honours("honours", {"Honour", ">Times"});
    // Lists an honour only once its count reaches ConditionCount; with a condition of 3, two gains
    // do not show.
    for (const CoachHonorConfig& honor : Me().HonorManager->GetAllHonor())
        if (int count = Me().HonorManager->GetGainCount(honor); count >= honor.ConditionCount)
            honours.Add({honor.Name(), count});
    Say("\n  {}\n\n  {}, {}, coach of the day {}. {} in the bank.\n\n",
        Paint(Ink::Title, fmt::format("{} at {}", Me().GetName(), Me().GetAge())),
        Count(Me().BattleManager->TotalPlayTimes, "game"), Count(life.WinCount, "win"), Count(life.Mvp, "time"),
        Money(Me().GetMoney()));
    honours.Print();
    Say("\n");
    // Comes last because CoachChoices plays its seasons with the real club and coach, while the
    // summary above should show them as the career left them.
    if (club) PrintChoices(club->Name, CoachChoices(*club).Measure());
    Say("\n");
}

} // namespace Kickvale::sim
