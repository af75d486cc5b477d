#include "Commands.h"
#include "Figures.h"
#include "Terminal.h"
#include "VersusChoices.h"
#include "VersusGame.h"
#include "VersusOwner.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/season/VersusUser.h"

#include <algorithm>
#include <map>

namespace Kickvale::sim {

namespace {

using Character = VersusOwner::Character;

VersusUser& User() { return VersusUser::Instance(); }
std::string Grade(int grade) { return VersusFunctionHelper::GetLeagueGradeInShow(grade, false); }

// How a club did in the leagues of one grade.
struct Record {
    int seasons = 0, points = 0, ranks = 0, titles = 0, promotions = 0;

    void Add(int score, int rank) {
        ++seasons;
        points += score;
        ranks += rank;
        titles += rank == 1;
        promotions += rank <= 3;
    }
};

// Some clubs of one kind of owner, and the leagues in which they played.
struct Study {
    std::map<int, Record> grades;
    Figures figures;
    Points points;

    void Add(const VersusSeason& season) {
        for (const VersusCourseRound& round : season.RoundSchedule)
            for (const auto& [id, battle] : round.BattleDic)
                figures.Add(season.GetVersusClub(battle.HomeId)->Name, battle.HomeGoal, battle.AwayGoal,
                            season.GetVersusClub(battle.AwayId)->Name);
        points.Add(season.GetLeagueClubList().front()->Score);
        const VersusClub& own = *season.GetVersusClub(User().ClubId());
        grades[season.LeagueGrade].Add(own.Score, own.Rank);
    }
};

const VersusSeason& PlaySeason(VersusGame& game, VersusOwner& owner) {
    const VersusSeason& season = game.BeginSeason();
    do owner.Decide(season);
    while (game.PlayRound());
    return season;
}

// --- One club --------------------------------------------------------------------------------------------------

void TellTable(const VersusSeason& season) {
    Grid grid("table", {">Rank", "Club", ">Won", ">Drawn", ">Lost", ">Goals", ">Points"});
    for (const VersusClub* club : season.GetLeagueClubList()) {
        bool isOwn = club->ClubId == User().ClubId();
        Ink ink = club->Rank == 1    ? Ink::Title
                  : club->Rank <= 3  ? Ink::Good
                  : club->Rank >= 17 ? Ink::Poor
                                     : Ink::Quiet;
        grid.Add({Cell(club->Rank, Paint(ink, std::to_string(club->Rank))),
                  Cell(club->Name, isOwn ? Paint(Ink::Fair, club->Name) : club->Name), club->WinCount, club->DrawCount,
                  club->LostCount, fmt::format("{}:{}", club->TotalGoal, club->ToalGoalLost), club->Score});
    }
    grid.Print();
}

void TellAwards(const VersusSeason& season) {
    for (const auto& [id, honors] : User().ClubLegendStat.HornorStatistics)
        for (const VersusHonor& honor : honors)
            if (honor.Time == season.GetLastRoundTime())
                Say("  {} {}\n", Paint(Ink::Title, "★ " + FindConfig<VersusHonorConfigTable>(id)->Name()), honor.Title);
}

void TellDeeds(const VersusOwner::Deeds& deeds) {
    Grid grid("signings", {"Came", "Position", ">Age", ">Ability"});
    for (const VersusMarketPlayer& player : deeds.signings) {
        const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
        grid.Add({row->name(), FindConfig<PositionConfigTable>(row->position)->name(), player.Age, player.TotalScore});
    }
    if (!deeds.signings.empty()) {
        Say("\n");
        grid.Print();
    }
    Say("\n  The owner spent {} and {}. His men had {}, {} and {}.\n", Money(deeds.money), Count(deeds.coins, "coin"),
        Count(deeds.treated, "treatment"), Count(deeds.rested, "rest"), Count(deeds.encouraged, "kind word"));
    Say("  {} and {} are left, and a squad worth {}.\n", Money(User().VersusMoney()),
        Count(User().VersusCoin(), "coin"), Money(User().MyClubBase->GetClubTotalValue()));
}

void TellClub(const Options& options, const Character& character, int seasons) {
    VersusGame game(options.seed);
    VersusOwner owner(character);
    Study study;
    Say("\n  {}  {}\n", Paint(Ink::Title, User().ClubName()),
        Paint(Ink::Quiet, fmt::format("its owner {}  ·  seed {}", character.habit, options.seed)));
    for (int i = 0; i < seasons; ++i) {
        const VersusSeason& season = PlaySeason(game, owner);
        study.Add(season);
        Say("\n  {}\n\n", Paint(Ink::Title, fmt::format("Season {}, grade {}", i + 1, Grade(season.LeagueGrade))));
        TellTable(season);
        Say("\n");
        TellAwards(season);
        TellDeeds(owner.Tell());
        if (i + 1 == seasons) VersusChoices(season).Print();
    }
    Say("\n");
    study.figures.Print("figures", "league");
}

// --- All kinds of owners ---------------------------------------------------------------------------------------

// Every grade should be won by those who care, and by nobody else.
void CompareOwners(const Options& options, int seasons) {
    constexpr uint64_t ClubsOfAKind = 8;
    Grid grid("owners", {"Owner", "Grade", ">Seasons", ">Points", ">Rank", ">Titles", ">Went up"});
    Study all;
    for (const Character& character : VersusOwner::Characters) {
        Study study;
        for (uint64_t club = 0; club < ClubsOfAKind; ++club) {
            VersusGame game(options.seed + club);
            VersusOwner owner(character);
            for (int i = 0; i < seasons; ++i) {
                const VersusSeason& season = PlaySeason(game, owner);
                study.Add(season);
                all.Add(season);
            }
        }
        for (const auto& [grade, record] : study.grades) {
            double count = record.seasons;
            auto percent = [&](int part) { return Cell(part / count, fmt::format("{:.0f} %", 100 * part / count)); };
            double points = record.points / count, rank = record.ranks / count;
            grid.Add({std::string(character.name), Grade(grade), record.seasons,
                      Cell(points, fmt::format("{:.0f}", points)), Cell(rank, fmt::format("{:.1f}", rank)),
                      percent(record.titles), percent(record.promotions)});
        }
    }
    Say("\n");
    grid.Print();
    Say("\n");
    all.points.Print("leagues");
    all.figures.Print("figures", "league");
}

} // namespace

int PlayVersus(const Options& options) {
    constexpr int SeasonsToCompare = 10;
    Answer::document["seed"] = options.seed;
    if (options.Name() == "all") {
        CompareOwners(options, options.years == 0 ? SeasonsToCompare : options.years);
        return 0;
    }
    const Character* character = options.arguments.empty()
                                     ? &VersusOwner::Characters[0]
                                     : std::ranges::find(VersusOwner::Characters, options.Name(), &Character::name);
    if (character == std::end(VersusOwner::Characters))
        return Refuse("Which owner? keen, busy or careless; all compares them.");
    TellClub(options, *character, std::max(options.years, 1));
    return 0;
}

} // namespace Kickvale::sim
