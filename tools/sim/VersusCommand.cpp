/*
 * Lets simulated owners run versus clubs and reports how they fare. PlayVersus either follows one
 * club season by season or, for "all", compares the kinds of owner over several clubs. In both
 * cases a VersusOwner plays seasons in a VersusGame, and a Study gathers the match figures, the
 * points and one Record for each grade. The own club is found through the VersusUser singleton, so
 * each season is added to the study right after it was played.
 */
#include "Commands.h"
#include "Figures.h"
#include "Terminal.h"
#include "VersusChoices.h"
#include "VersusGame.h"
#include "VersusOwner.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/user/VersusUser.h"

#include <algorithm>
#include <map>

namespace Kickvale::sim {

namespace {

using Character = VersusOwner::Character;

VersusUser& User() { return VersusUser::Instance(); }
std::string Grade(int grade) { return VersusFunctionHelper::GetLeagueGradeInShow(grade, false); }

// The mean ability of the best eleven.
double AbilityOf(const VersusClub& club) {
    constexpr int Eleven = 11;
    double sum = 0;
    for (const VersusPlayer* man : club.GetTopClubPlayer(Eleven)) sum += man->GetPositionAbilityScore(0);
    // The divisor stays 11 even if the club has fewer men, so empty places count as 0: ten men of
    // 66 give 60.
    return sum / Eleven;
}

// A club's results in the leagues of one grade.
struct Record {
    // These are sums over the seasons; CompareOwners divides them by the number of seasons.
    int seasons = 0, points = 0, ranks = 0, titles = 0, promotions = 0, relegations = 0;
    double ability = 0, rivals = 0; // of its own eleven, and of the other clubs'

    void Add(const VersusSeason& season, const VersusClub& own) {
        ++seasons;
        points += own.Score;
        ranks += own.Rank;
        titles += own.Rank == 1;
        // A larger number is the higher grade, and a club that stays where it is counts as neither
        // promoted nor relegated.
        int next = VersusClub::GetNextGrade(season.LeagueGrade, own.Rank);
        promotions += next > season.LeagueGrade;
        relegations += next < season.LeagueGrade;
        ability += AbilityOf(own);
        double others = 0;
        for (const auto& [id, club] : season.LeagueClubDict) others += id == own.ClubId ? 0 : AbilityOf(club);
        // The own club added 0 above and is taken out of the count too, so in a league of 20 this
        // is the mean of 19. There must be a second club, or the divisor is 0.
        rivals += others / static_cast<double>(season.LeagueClubDict.size() - 1);
    }
};

// The results of several clubs with the same kind of owner.
struct Study {
    // Sorted by grade, which gives the rows in CompareOwners their order.
    std::map<int, Record> grades;
    Figures figures;
    Points points;

    void Add(const VersusSeason& season) {
        for (const VersusCourseRound& round : season.RoundSchedule)
            for (const auto& [id, battle] : round.BattleDic)
                figures.Add(season.GetVersusClub(battle.HomeId)->Name, battle.HomeGoal, battle.AwayGoal,
                            season.GetVersusClub(battle.AwayId)->Name);
        // Only the score of the first club in the list is added, once for each season.
        points.Add(season.GetLeagueClubList().front()->Score);
        grades[season.LeagueGrade].Add(season, *season.GetVersusClub(User().ClubId()));
    }
};

void TellTable(const VersusSeason& season) {
    Grid grid("table", {">Rank", "Club", ">Won", ">Drawn", ">Lost", ">Goals", ">Points"});
    for (const VersusClub* club : season.GetLeagueClubList()) {
        bool isOwn = club->ClubId == User().ClubId();
        // The tests run from the top, so rank 1 gets the title colour although it would also pass
        // as one of the first three.
        Ink ink = club->Rank == 1    ? Ink::Title
                  : club->Rank <= 3  ? Ink::Good
                  : club->Rank >= 17 ? Ink::Poor
                                     : Ink::Quiet;
        // The plain rank and name are the values for the document, and the painted text is only
        // for the screen.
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
    // A grid without lines would still print its headings, so a season without signings shows
    // none.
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
        const VersusSeason& season = owner.PlaySeason(game);
        study.Add(season);
        Say("\n  {}\n\n", Paint(Ink::Title, fmt::format("Season {}, grade {}", i + 1, Grade(season.LeagueGrade))));
        // With --json each season's table replaces the one before, since Grid stores it under its
        // name, and the document ends up with the last.
        TellTable(season);
        Say("\n");
        TellAwards(season);
        TellDeeds(owner.TakeDeeds());
        // Only the last season goes on to the choices. Measuring them picks the team again and
        // seeds the random numbers anew, which would disturb the seasons still to come.
        if (i + 1 < seasons) continue;
        Say("\n");
        PrintChoices(User().ClubName(), VersusChoices(season).Measure());
    }
    Say("\n");
    study.figures.Print("figures", "league");
}

Study StudyOwner(const Character& character, uint64_t seed, int seasons) {
    constexpr uint64_t Clubs = 8;
    Study study;
    // Each club gets a game and an owner of its own. The seeds are the same for every kind of
    // owner, for example 100 to 107 with seed 100, so all kinds start alike.
    for (uint64_t club = 0; club < Clubs; ++club) {
        VersusGame game(seed + club);
        VersusOwner owner(character);
        for (int i = 0; i < seasons; ++i) study.Add(owner.PlaySeason(game));
    }
    return study;
}

// The document gets the share and the screen the percentage: 3 of 12 is 0.25 and "25 %".
Cell Percent(int part, double all) { return Cell(part / all, fmt::format("{:.0f} %", 100 * part / all)); }
// The document keeps the exact mean while the screen shows it rounded: 50 over 12 with one digit
// is "4.2".
Cell Rounded(double sum, double count, int digits = 0) {
    return Cell(sum / count, fmt::format("{:.{}f}", sum / count, digits));
}

// A keen owner should rise through the grades and win about half of his leagues on the way. A busy one should stay in
// the middle, a careless one at the bottom.
void CompareOwners(const Options& options, int seasons) {
    Grid grid("owners", {"Owner", "Grade", ">Seasons", ">Points", ">Rank", ">Titles", ">Up", ">Down", ">Ability",
                         ">Rivals=Others'"});
    Study keen;
    for (const Character& character : VersusOwner::Characters) {
        Study study = StudyOwner(character, options.seed, seasons);
        for (const auto& [grade, record] : study.grades) {
            // Never 0, because a grade enters the map only when a season is added to it.
            double count = record.seasons;
            grid.Add({std::string(character.name), Grade(grade), record.seasons, Rounded(record.points, count),
                      Rounded(record.ranks, count, 1), Percent(record.titles, count), Percent(record.promotions, count),
                      Percent(record.relegations, count), Rounded(record.ability, count),
                      Rounded(record.rivals, count)});
        }
        // The array's name stands for the address of its first element, so this keeps the study of
        // the first kind. It may be moved away here because its rows are already in the grid.
        if (&character == VersusOwner::Characters) keen = std::move(study);
    }
    Say("\n");
    grid.Print();
    Say("\n");
    keen.points.Print("keen owners' leagues");
    keen.figures.Print("figures", "league");
}

} // namespace

int PlayVersus(const Options& options) {
    constexpr int SeasonsToCompare = 12;
    Answer::document["seed"] = options.seed;
    if (options.Name() == "all") {
        // With 12 seasons for each of 8 clubs, a kind of owner is judged by 96 seasons.
        CompareOwners(options, options.years == 0 ? SeasonsToCompare : options.years);
        return 0;
    }
    // Without a name the first character plays. An unknown name makes find return the end of the
    // array, which must be caught before the pointer is used.
    const Character* character = options.arguments.empty()
                                     ? &VersusOwner::Characters[0]
                                     : std::ranges::find(VersusOwner::Characters, options.Name(), &Character::name);
    if (character == std::end(VersusOwner::Characters))
        return Refuse("Which owner? keen, busy or careless; all compares them.");
    // If no years are given, one season is played.
    TellClub(options, *character, std::max(options.years, 1));
    return 0;
}

} // namespace Kickvale::sim
