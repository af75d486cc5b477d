/*
 * Lets each kind of coach live through the same worlds and prints tables that compare them.
 * CompareCoaches spreads the lives over PlaySideBySide, Live plays one and records its figures at
 * fixed years, and Print shows a figure with a row for each kind and one for all together. The
 * figures travel as Json arrays in which a place stands for a year, so Live and Print have to
 * agree on the order of Years.
 */
#include "CoachLife.h"
#include "Commands.h"
#include "Figures.h"
#include "SideBySide.h"
#include "career/achievements/AchievementManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "data/common/GameTime.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"

#include <algorithm>
#include <array>
#include <iterator>

namespace Kickvale::sim {

namespace {

// Must stay in ascending order: Live appends its figures as the years pass, Print reads them by
// position, and back() is taken as the longest life.
constexpr std::array Years = {5, 10, 20, 30, 40};

CoachUser& Me() { return CoachUser::Instance(); }

// Counts what a coach can reach only once: achievements, the first title in each competition, and the grades of clubs
// that want him.
int CountFirsts() {
    // The grade is subtracted because a lower number counts as progress: a change from grade 4 to
    // grade 3 raises the result by 1.
    int firsts = static_cast<int>(Me().StatisticsManager->PackData().LeagueChampion.size());
    for (const auto& [id, achievement] : AchievementManager::Instance().AchievementDic)
        firsts += achievement.Cfg->model == AchievementModel::Coach && achievement.IsComplete();
    return firsts - Me().ClubManager->Offers.GetClubGradeByLevel();
}

// Plays `years` years of a life, and writes down what the coach has after some of them. If nobody wants him any more, he
// keeps that for the rest of the years.
Json Live(uint64_t seed, const CoachCharacter& character, int years) {
    CoachLife life(seed, character);
    Json record;
    const int64_t begin = GameTime::NowTime;
    int firsts = CountFirsts(), wait = 0, longestWait = 0;
    double share = 0;
    bool isOver = false;
    for (int year = 1; year <= years;) {
        // The short circuit keeps Next from being called again after the last turn. From then on
        // the loop no longer waits for the time to pass and goes through the remaining years at
        // once, with unchanged figures.
        isOver = isOver || !life.Next();
        if (!isOver && GameTime::NowTime < begin + year * int64_t{GameConst::YEAR}) continue;
        if (const CoachClub* club = Me().GetClub())
            share = std::max(share, static_cast<double>(Me().GetSalary()) / club->GetSalaryBase());
        // Counts the years in a row without a new first. Starting from 7, yearly counts of 7, 7
        // and 8 give waits of 1, 2 and 0, and a longest wait of 2. Keeping the maximum in firsts
        // means that a count which falls and recovers is not taken for something new.
        wait = isOver || CountFirsts() > firsts ? 0 : wait + 1;
        firsts = std::max(firsts, CountFirsts());
        longestWait = std::max(longestWait, wait);
        // The year is advanced here, for recorded and unrecorded years alike, so nothing above may
        // skip this line once a year is complete.
        if (std::ranges::count(Years, year++) == 0) continue;
        record["titles"].push_back(Me().StatisticsManager->GetTotalChampionCount());
        record["wages"].push_back(Me().GetWeekSalary());
        record["bank"].push_back(Me().GetMoney());
        record["waits"].push_back(longestWait);
        record["share"].push_back(share);
        record["dismissals"].push_back(life.GetDismissals());
    }
    return record;
}

struct Careers {
    std::string character;
    std::vector<Json> lives;
};

// The median of a figure, and its mean with the error.
Cell Compare(const std::vector<Json>& lives, const char* figure, size_t place) {
    std::vector<double> values;
    for (const Json& life : lives) values.push_back(life[figure].at(place).get<double>());
    std::ranges::sort(values);
    // With 8 values this averages places 3 and 4; with 7 both indices are 3. There must be at
    // least one value.
    double median = (values[(values.size() - 1) / 2] + values[values.size() / 2]) / 2;
    // Comparing with zeros makes the difference the mean itself, and brings its error along.
    Choice mean = Choice::Compare(figure, std::vector(values.size(), 0.0), values);
    Json value = {{"median", median}, {"mean", mean.with}, {"error", mean.error}};
    constexpr double Sum = 1000; // larger figures are money
    return {value,
            mean.with > Sum ? Money(median) : fmt::format("{:.1f} ({:.1f} ± {:.1f})", median, mean.with, mean.error)};
}

void Print(const std::vector<Careers>& all, const char* figure, std::string_view what, const std::vector<int>& years) {
    std::vector<std::string> headings = {"Coach"};
    for (int year : years) headings.push_back(fmt::format(">{}", year));
    Grid grid(figure, headings);
    for (const Careers& careers : all) {
        std::vector<Cell> cells = {careers.character};
        for (size_t i = 0; i < years.size(); ++i) cells.push_back(Compare(careers.lives, figure, i));
        grid.Add(std::move(cells));
    }
    Say("\n  {} after so many years\n\n", what);
    grid.Print();
}

} // namespace

// Plays the same worlds with every kind of coach.
int CompareCoaches(const Options& options) {
    int lives = 8;
    if (!options.arguments.empty() && (!ReadNumber(options.Name(), lives) || lives < 1))
        return Refuse("How many coaches of each kind? For example: coaches 8");
    Answer::document["seed"] = options.seed;
    int last = options.years != 0 ? options.years : Years.back();
    std::vector<int> years;
    std::ranges::copy_if(Years, std::back_inserter(years), [=](int year) { return year <= last; });
    const auto habits = CoachCharacter::Habits();
    // Numbers all lives in one row: with 8 lives of each kind, life 19 is the third kind (19 / 8 =
    // 2) in the world of seed + 3 (19 % 8). Each kind thus meets the same seeds.
    std::vector<Json> played = PlaySideBySide(lives * static_cast<int>(habits.size()), [&](int life) {
        return Live(options.seed + static_cast<uint64_t>(life % lives), habits[static_cast<size_t>(life / lives)],
                    last);
    });
    std::vector<Careers> careers;
    for (size_t kind = 0; kind < habits.size(); ++kind) {
        auto first = played.begin() + static_cast<ptrdiff_t>(kind) * lives;
        careers.push_back({std::string(habits[kind].name), {first, first + lives}});
    }
    // Moves the lives away, so it has to follow the loop that copies each kind's share out of
    // them.
    careers.push_back({"all", std::move(played)});
    Print(careers, "titles", "Titles", years);
    Print(careers, "waits", "The most years without anything new,", years);
    Print(careers, "dismissals", "Dismissals", years);
    Print(careers, "wages", "Weekly wages", years);
    Print(careers, "share", "The highest wage, in wages that are usual at the club,", years);
    Print(careers, "bank", "Savings", years);
    Say("\n");
    return 0;
}

} // namespace Kickvale::sim
