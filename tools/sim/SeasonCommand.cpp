#include "Commands.h"
#include "Game.h"
#include "Leagues.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/Vocabulary.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// What all league matches together look like.
struct Figures {
    int matches = 0, goals = 0, homeWins = 0, draws = 0, goalless = 0, most = 0;
    std::string highest;

    void Add(const League& league) {
        for (const auto& [roundId, round] : league.NowSeason->Courses)
            for (const auto& [id, battle] : round.BattleDic) Add(battle);
    }

    void Add(const BattleMiniData& battle) {
        int sum = battle.HomeGoal + battle.AwayGoal;
        ++matches;
        goals += sum;
        homeWins += battle.HomeGoal > battle.AwayGoal;
        draws += battle.HomeGoal == battle.AwayGoal;
        goalless += sum == 0;
        if (sum <= most) return;
        most = sum;
        highest = fmt::format("{} {}:{} {}", ClubManager::Instance().GetClub(battle.HomeId)->Name, battle.HomeGoal,
                              battle.AwayGoal, ClubManager::Instance().GetClub(battle.AwayId)->Name);
    }

    void Print() const {
        double all = std::max(matches, 1);
        Say("\n  {} league matches with {:.2f} goals each: {:.0f} % won at home, {:.0f} % away, {:.0f} % drawn, "
            "{:.0f} % without a goal.\n"
            "  The wildest: {}\n\n",
            matches, goals / all, 100 * homeWins / all, 100 * (matches - homeWins - draws) / all, 100 * draws / all,
            100 * goalless / all, highest);
        Answer::document["figures"] = {{"matches", matches},         {"goalsPerMatch", goals / all},
                                       {"homeWins", homeWins / all}, {"draws", draws / all},
                                       {"goalless", goalless / all}, {"wildest", highest}};
    }
};

// Somebody has to live through it: a footballer whom no club ever signs.
void BeginWatching(Game& game) { game.Regist("Spectator", PositionId::GK, CountryType::Germany); }

// To late June, when leagues and the continental cup are decided and the next ones have not begun.
void PlaySeasonToEnd(Game& game) {
    constexpr int June = 6, AfterTheFinal = 17;
    engine::Date today;
    do {
        game.Next();
        today = TimeStamp::GetDateTime(GameTime::NowTime);
    } while (today.month != June || today.day < AfterTheFinal);
}

// To August, when the national teams are home again. Empty in years without a world cup.
std::string PlayWorldCup(Game& game) {
    bool isYear = GameTime::IsWorldCupYear();
    while (TimeStamp::GetDateTime(GameTime::NowTime).month != 8) game.Next();
    if (!isYear) return {};
    const NationalTeam* champion = NationalTeamManager::Instance().GetNationalTeam(
        LeagueManager::Instance().GetWorldCupLeague()->LastChampionTeamId);
    return champion ? champion->Name : "nobody";
}

Grid MakeChampions() {
    Grid grid("leagues", {"League", "Champion", ">Points", "Second", "Best scorer", ">Goals"});
    for (const League* league : LeagueManager::Instance().GetNormalLeagues()) {
        std::vector<ClubBase*> best = league->GetRankList(2);
        PlayerStatisticsMin scorer = GetScorers(*league, 1).front();
        grid.Add({league->GetName(), Paint(Ink::Title, best[0]->Name), best[0]->GetScore(), best[1]->Name,
                  GetPlayerName(scorer.Id), scorer.Count});
    }
    return grid;
}

// By its number or a part of its name; the first one when none is asked for.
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
    for (const League* one : leagues.GetNormalLeagues()) figures.Add(*one);
    std::string world = PlayWorldCup(game);
    Answer::document["worldCup"] = world;
    if (!world.empty())
        Say("\n  {} won the World Cup.\n", Paint(Ink::Title, world)); // the first continental cup is a year away
    figures.Print();
    return 0;
}

int PlayYears(const Options& options) {
    int years = options.years;
    if (!options.arguments.empty() && !ReadNumber(options.Name(), years)) years = 0;
    if (years < 1 || years > MostYears)
        return Refuse("How many years? A world lasts for 1 to 20, for example: years 5");

    Game game(options.seed);
    BeginWatching(game);
    Answer::document["seed"] = options.seed;
    std::vector<std::string> headings = {">Season"};
    for (int lid : GameConst::S_LEAGUES) headings.push_back(LeagueManager::Instance().GetLeague(lid)->GetName());
    headings.insert(headings.end(), {"Continental Cup", "World Cup"});
    Grid grid("seasons", headings);
    Figures figures;
    for (int year = 0; year < years; ++year) {
        std::vector<Cell> cells = {GetSeasonName()};
        PlaySeasonToEnd(game);
        for (int lid : GameConst::S_LEAGUES)
            cells.push_back(LeagueManager::Instance().GetDomesticLeague(lid)->GetRankList(1)[0]->Name);
        for (const League* league : LeagueManager::Instance().GetNormalLeagues()) figures.Add(*league);
        cells.push_back(LeagueManager::Instance().GetChampionsLeague()->GetChampionName());
        cells.push_back(PlayWorldCup(game));
        grid.Add(std::move(cells));
    }
    Say("\n  {}  {}\n\n", Paint(Ink::Title, "Champions"), Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    grid.Print();
    figures.Print();
    return 0;
}

} // namespace Kickvale::sim
