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

// What many matches together look like.
struct Figures {
    int matches = 0, goals = 0, homeWins = 0, draws = 0, goalless = 0, most = 0;
    int fives = 0, sevens = 0; // matches in which one side scored so many
    std::string highest;

    void Add(const League& league) { AddCourses(league.NowSeason->Courses); }

    void Add(const CupBase& cup) {
        if (!cup.NowSeason) return; // the first one is still to come
        AddCourses(cup.NowSeason->GetGroupStage().Courses);
        AddCourses(cup.NowSeason->GetEliminationStage().Courses);
    }

    void Print(std::string_view name, std::string_view kind) const {
        if (matches == 0) return;
        double all = matches;
        Say("  {} {} matches with {:.2f} goals each: {:.0f} % won at home, {:.0f} % away, {:.0f} % drawn, "
            "{:.0f} % without a goal.\n"
            "  One side scored five or more in {:.1f} % of them, seven or more in {}. The wildest: {}\n\n",
            matches, kind, goals / all, 100 * homeWins / all, 100 * (matches - homeWins - draws) / all,
            100 * draws / all, 100 * goalless / all, 100 * fives / all, sevens, highest);
        Answer::document[name] = {{"matches", matches},         {"goalsPerMatch", goals / all},
                                  {"homeWins", homeWins / all}, {"draws", draws / all},
                                  {"goalless", goalless / all}, {"fiveOrMore", fives / all},
                                  {"sevenOrMore", sevens},      {"wildest", highest}};
    }

private:
    void AddCourses(const auto& courses) {
        for (const auto& [roundId, round] : courses)
            for (const auto& [id, battle] : round.BattleDic)
                if (battle.IsPlayed() && !battle.InShootoutTime) Add(battle);
    }

    void Add(const BattleMiniData& battle) {
        int sum = battle.HomeGoal + battle.AwayGoal, best = std::max(battle.HomeGoal, battle.AwayGoal);
        ++matches;
        goals += sum;
        homeWins += battle.HomeGoal > battle.AwayGoal;
        draws += battle.HomeGoal == battle.AwayGoal;
        goalless += sum == 0;
        fives += best >= 5;
        sevens += best >= 7;
        if (sum <= most) return;
        most = sum;
        highest =
            fmt::format("{} {}:{} {}", NameOf(battle.HomeId), battle.HomeGoal, battle.AwayGoal, NameOf(battle.AwayId));
    }

    static std::string NameOf(int team) {
        if (const Club* club = ClubManager::Instance().GetClub(team)) return club->Name;
        return NationalTeamManager::Instance().GetNationalTeam(team)->Name;
    }
};

// What it took to win the top leagues.
struct Points {
    std::vector<int> champions;

    void Add(const League& league) { champions.push_back(league.GetRankList(1)[0]->GetScore()); }

    void Print() {
        std::ranges::sort(champions);
        size_t tenth = champions.size() / 10;
        int low = champions[tenth], middle = champions[champions.size() / 2], high = champions.end()[-1 - tenth];
        Say("  Champions of the top leagues had {} points, eight in ten of them {} to {}.\n\n", middle, low, high);
        Answer::document["championsPoints"] = {{"low", low}, {"middle", middle}, {"high", high}};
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
    Say("\n");
    figures.Print("figures", "league");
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
    Figures figures, cups;
    Points points;
    for (int year = 0; year < years; ++year) {
        std::vector<Cell> cells = {GetSeasonName()};
        PlaySeasonToEnd(game);
        LeagueManager& leagues = LeagueManager::Instance();
        for (int lid : GameConst::S_LEAGUES) {
            const League& league = *leagues.GetDomesticLeague(lid);
            cells.push_back(league.GetRankList(1)[0]->Name);
            points.Add(league);
        }
        for (const League* league : leagues.GetNormalLeagues()) figures.Add(*league);
        cells.push_back(leagues.GetChampionsLeague()->GetChampionName());
        cups.Add(*leagues.GetChampionsLeague());
        cells.push_back(PlayWorldCup(game));
        if (!cells.back().text.empty()) cups.Add(*leagues.GetWorldCupLeague());
        grid.Add(std::move(cells));
    }
    Say("\n  {}  {}\n\n", Paint(Ink::Title, "Champions"), Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    grid.Print();
    Say("\n");
    points.Print();
    figures.Print("figures", "league");
    cups.Print("cups", "cup");
    return 0;
}

} // namespace Kickvale::sim
