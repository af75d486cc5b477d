/*
 * Plays the world with a mere spectator as its user and prints what the clubs and national teams
 * did. PlaySeason shows one season in detail, PlayYears a row of champions for each of several
 * seasons and statistics over all of them. Both go through a year in the same order: play to late
 * June, read the leagues, then play on to August for the world cup. The leagues must be read in
 * between, while their current season is still the one just played.
 */
#include "Commands.h"
#include "Figures.h"
#include "Game.h"
#include "Leagues.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale::sim {

namespace {

// Clubs are searched first, then national teams, so the same code serves leagues and both cups.
// The number must belong to one of the two, because the second result is dereferenced at once.
std::string NameOf(int team) {
    if (const Club* club = ClubManager::Instance().GetClub(team)) return club->Name;
    return NationalTeamManager::Instance().GetNationalTeam(team)->Name;
}

// Takes any map of rounds whose BattleDic holds matches, which leagues, group stages and
// elimination stages all offer. Matches not yet played and those with InShootoutTime set are left
// out of the figures.
void AddCourses(Figures& figures, const auto& courses) {
    for (const auto& [roundId, round] : courses)
        for (const auto& [id, battle] : round.BattleDic)
            if (battle.IsPlayed() && !battle.InShootoutTime)
                figures.Add(NameOf(battle.HomeId), battle.HomeGoal, battle.AwayGoal, NameOf(battle.AwayId));
}

void AddCup(Figures& figures, const CupBase& cup) {
    if (!cup.NowSeason) return; // before the first season of the cup
    AddCourses(figures, cup.NowSeason->GetGroupStage().Courses);
    AddCourses(figures, cup.NowSeason->GetEliminationStage().Courses);
}

// The world needs a user to run: a footballer whom no club ever signs.
void BeginWatching(Game& game) { game.Regist("Spectator", PositionId::GK, CountryType::Germany); }

// Plays until late June, when the leagues and the continental cup are decided and the next season has not begun.
void PlaySeasonToEnd(Game& game) {
    constexpr int June = 6, AfterTheFinal = 17;
    engine::Date today;
    // Plays at least one turn before it looks at the date, so a call in late June goes on to the
    // next year. A turn can pass over the 17th itself, so any later day in June ends the loop too.
    do {
        game.Next();
        today = TimeStamp::GetDateTime(GameTime::NowTime);
    } while (today.month != June || today.day < AfterTheFinal);
}

// Plays until August, after the world cup. Returns the champion; empty in years without one.
std::string PlayWorldCup(Game& game) {
    // Asked before the turns are played, since they move the clock that the answer depends on.
    bool isYear = GameTime::IsWorldCupYear();
    while (TimeStamp::GetDateTime(GameTime::NowTime).month != 8) game.Next();
    if (!isYear) return {};
    const NationalTeam* champion = NationalTeamManager::Instance().GetNationalTeam(
        LeagueManager::Instance().GetWorldCupLeague()->LastChampionTeamId);
    return champion ? champion->Name : "nobody";
}

// Counts the clubs that were promoted a year ago, and whether they are relegated again. `leagueOf` holds every club's
// league a year ago, and is brought up to date.
void AddNewcomers(Rivals& rivals, std::map<int, int>& leagueOf) {
    for (const League* league : LeagueManager::Instance().GetNormalLeagues()) {
        int clubs = static_cast<int>(league->Clubs.size());
        for (const ClubBase* club : league->GetRankList(clubs)) {
            // A club seen for the first time gets 0 here, which is never above a league's number.
            // So the first year only fills the map and counts no newcomers.
            int& lastLeague = leagueOf[club->Id];
            // Within a country a higher number is a lower division: a club that was in 1053 and is
            // now in 1052 has been promoted. The rivals are told true if it will stay or rise
            // again, false if it goes back down.
            if (lastLeague > league->Lid)
                rivals.AddNewcomer(GetLeagueOfNextSeason(league->Lid, club->Rank, clubs) <= league->Lid);
            lastLeague = league->Lid;
        }
    }
}

Grid MakeChampions() {
    Grid grid("leagues", {"League", "Champion", ">Points", "Second", "Best scorer", ">Goals"});
    for (const League* league : LeagueManager::Instance().GetNormalLeagues()) {
        // Needs a league with at least two clubs and one scorer, as the first two ranks and the
        // front of the scorers are read without a check.
        std::vector<ClubBase*> best = league->GetRankList(2);
        PlayerStatisticsMin scorer = GetScorers(*league, 1).front();
        grid.Add({league->GetName(), Paint(Ink::Title, best[0]->Name), best[0]->GetScore(), best[1]->Name,
                  GetPlayerName(scorer.Id), scorer.Count});
    }
    return grid;
}

// By its number or a part of its name. An empty text finds the first league.
const League* FindLeague(const std::string& text) {
    for (const League* league : LeagueManager::Instance().GetNormalLeagues())
        if (text.empty() || text == std::to_string(league->Lid) || IsNamed(league->GetName(), text)) return league;
    return nullptr;
}

} // namespace

int PlaySeason(const Options& options) {
    Game game(options.seed);
    const League* league = FindLeague(options.Name());
    if (!league) return Refuse("Which league? For example 1011, or 1053 for a third division.");
    // The number is kept rather than the pointer, and the league is looked up again after the
    // season.
    int lid = league->Lid;

    BeginWatching(game);
    Answer::document["seed"] = options.seed;
    Answer::document["season"] = GetSeasonName();
    Say("\n  {}  {}\n\n", Paint(Ink::Title, "The season " + GetSeasonName()),
        Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    PlaySeasonToEnd(game);
    LeagueManager& leagues = LeagueManager::Instance();
    LeagueTable(*leagues.GetDomesticLeague(lid)).Print();
    Say("\n");
    MakeChampions().Print();
    Figures figures;
    // Collected before the world cup is played, because by August NowSeason may no longer be this
    // season. Only the printing waits.
    for (const League* one : leagues.GetNormalLeagues()) AddCourses(figures, one->NowSeason->Courses);
    std::string world = PlayWorldCup(game);
    Answer::document["worldCup"] = world;
    if (!world.empty())
        Say("\n  {} won the World Cup.\n", Paint(Ink::Title, world)); // the first continental cup is a year away
    Say("\n");
    figures.Print("figures", "league");
    return 0;
}

int PlayYears(const Options& options) {
    int years = options.years;
    // Text that is not a number becomes 0, so the check of the range below refuses it with the
    // same message.
    if (!options.arguments.empty() && !ReadNumber(options.Name(), years)) years = 0;
    if (years < 1 || years > MostYears)
        return Refuse("How many years? A world lasts for 1 to 20, for example: years 5");

    Game game(options.seed);
    BeginWatching(game);
    Answer::document["seed"] = options.seed;
    std::vector<std::string> headings = {">Season"};
    // The row of each year must add its cells in this order: season, the leagues of S_LEAGUES,
    // Continental Cup, World Cup.
    for (int lid : GameConst::S_LEAGUES) headings.push_back(LeagueManager::Instance().GetLeague(lid)->GetName());
    headings.insert(headings.end(), {"Continental Cup", "World Cup"});
    Grid grid("seasons", headings);
    Figures figures, cups;
    Points points;
    Rivals rivals;
    // Lives outside the loop, since each year is compared with the leagues that the year before
    // left in it.
    std::map<int, int> leagueOf;
    for (int year = 0; year < years; ++year) {
        // Taken before any turn of the year, like the name that PlaySeason prints.
        std::vector<Cell> cells = {GetSeasonName()};
        PlaySeasonToEnd(game);
        LeagueManager& leagues = LeagueManager::Instance();
        for (int lid : GameConst::S_LEAGUES) {
            const League& league = *leagues.GetDomesticLeague(lid);
            const ClubBase& champion = *league.GetRankList(1)[0];
            cells.push_back(champion.Name);
            points.Add(champion.GetScore());
            rivals.AddChampion(lid, champion.Id);
        }
        // Needs the final ranks, which decide who is relegated, so it follows PlaySeasonToEnd and
        // precedes PlayWorldCup.
        AddNewcomers(rivals, leagueOf);
        for (const League* league : leagues.GetNormalLeagues()) AddCourses(figures, league->NowSeason->Courses);
        cells.push_back(leagues.GetChampionsLeague()->GetChampionName());
        AddCup(cups, *leagues.GetChampionsLeague());
        cells.push_back(PlayWorldCup(game));
        // An empty cell means a year without a world cup. Without this check the matches of an
        // earlier cup could be added again.
        if (!cells.back().text.empty()) AddCup(cups, *leagues.GetWorldCupLeague());
        grid.Add(std::move(cells));
    }
    Say("\n  {}  {}\n\n", Paint(Ink::Title, "Champions"), Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    grid.Print();
    Say("\n");
    points.Print("top leagues");
    rivals.Print("top leagues");
    figures.Print("figures", "league");
    cups.Print("cups", "cup");
    return 0;
}

} // namespace Kickvale::sim
