#include "Ladders.h"

#include "Balance.h"

#include <ranges>

namespace Kickvale::world {

namespace {

using balance::Mark;

constexpr int levels = 150;

// The value at a point between two marks, in proportion.
int Between(std::span<const Mark> marks, int at) {
    auto next = std::ranges::find_if(marks, [&](const Mark& mark) { return mark.at >= at; });
    if (next == marks.begin()) return static_cast<int>(next->value);
    const Mark& last = next[-1];
    return static_cast<int>(
        std::round(last.value + (next->value - last.value) * (at - last.at) / (next->at - last.at)));
}

int Step(const balance::Steps& steps, int level) {
    return static_cast<int>(steps.base + steps.slope * std::pow(level, steps.power));
}

// A sum below the first limit has the weakest grade; each limit that is reached gives the next better one.
std::vector<MatchClubGradeConfig> GradesBySum(const std::vector<int>& limits, int weakest) {
    constexpr int beyondAll = 100'000;
    std::vector<MatchClubGradeConfig> rows;
    for (size_t i = 0; i <= limits.size(); ++i) {
        MatchClubGradeConfig& row = rows.emplace_back();
        row.id = static_cast<int>(i) + 1;
        row.MinLevel = i == 0 ? 0 : limits[i - 1];
        row.MaxLevel = i == limits.size() ? beyondAll : limits[i] - 1;
        row.Grade = weakest - static_cast<int>(i);
    }
    return rows;
}

} // namespace

std::vector<AbilityLevelConfig> AbilityLevels150() {
    constexpr int farBeyond = 100'000'000; // more than can be gained, since there is no next level
    std::vector<AbilityLevelConfig> rows;
    for (int level = 1, total = 0; level <= levels; ++level) {
        AbilityLevelConfig& row = rows.emplace_back();
        row.id = row.level = level;
        row.totalExp = total;
        row.upExp = level == levels ? farBeyond : Between(balance::footballersSteps, level);
        total += row.upExp;
    }
    return rows;
}

std::vector<CoachAbilityLevelConfig> CoachLevels150() {
    constexpr int never = 2'000'000'000;
    std::vector<CoachAbilityLevelConfig> rows;
    for (int level = 1, total = 0; level <= levels; ++level) {
        CoachAbilityLevelConfig& row = rows.emplace_back();
        row.id = row.Level = level;
        row.TotalExp = total;
        row.UpExp = level == levels ? never : Step(balance::coachesSteps, level);
        if (level < levels) total += row.UpExp;
    }
    return rows;
}

std::vector<AgeConfig> Ages() {
    // The level that fills the footballer's chart at an age. The best ones, who look after themselves, fill nine tenths
    // of it, and only at thirty.
    constexpr std::array best{Mark{15, 70},  Mark{16, 95},  Mark{18, 130}, Mark{24, 156},
                              Mark{27, 177}, Mark{29, 182}, Mark{60, 182}};
    std::vector<AgeConfig> rows;
    for (int age = 15; age <= 60; ++age) {
        AgeConfig& row = rows.emplace_back();
        row.id = age;
        row.Level = Between(best, age);
        row.Discount = Between(balance::footballersAge, age);
    }
    return rows;
}

std::vector<ClubGrade> Grades() {
    std::vector<ClubGrade> rows;
    for (int add : balance::gradeBattleAdd) {
        ClubGrade& row = rows.emplace_back();
        row.id = static_cast<int>(rows.size());
        row.BattleAdd = add;
    }
    return rows;
}

std::vector<ClubAssetConfig> Assets() {
    std::vector<ClubAssetConfig> rows;
    for (double asset : balance::gradeAsset) {
        ClubAssetConfig& row = rows.emplace_back();
        row.id = static_cast<int>(rows.size());
        row.Asset = asset;
    }
    return rows;
}

std::vector<MatchClubGradeConfig> FootballersGrades() {
    // From the strength of a grade's clubs back to the sum of the twelve levels that the user's footballer shows.
    std::vector<int> limits;
    for (double level : balance::gradeLevel | std::views::reverse)
        limits.push_back(static_cast<int>((level - balance::clubsPatience - 40) * 2.1 * 12));
    return GradesBySum(limits, static_cast<int>(balance::gradeLevel.size()) + 1);
}

std::vector<CoachMatchClubGradeConfig> CoachesGrades() {
    return GradesBySum({balance::coachesGrades.begin(), balance::coachesGrades.end()}, 5);
}

std::vector<CoachFormationUpgradeConfig> FormationUpgrades() {
    constexpr int highest = 30, never = 2'000'000'000;
    // Some formations help the attack more, others the defence: the attack's part of what they add.
    constexpr std::array<double, 10> boldness{1.0, 1.3, 1.1, 0.8, 1.1, 1.5, 0.6, 1.2, 0.9, 0.5};
    std::vector<CoachFormationUpgradeConfig> rows;
    for (int level = 1; level <= highest; ++level) {
        CoachFormationUpgradeConfig& row = rows.emplace_back();
        row.id = row.Level = level;
        row.UpTimes = level == highest ? never : 3 + level;
        double added =
            balance::formationNew + (balance::formationKnown - balance::formationNew) * (level - 1) / (highest - 1);
        auto cell = [](double value) { return static_cast<float>(std::round(value * 10'000) / 10'000); };
        for (size_t i = 0; i < boldness.size(); ++i) {
            row.FAtk[i] = cell(balance::formationAttack + added * boldness[i]);
            row.FDef[i] = cell(balance::formationDefence + added * (2 - boldness[i]));
        }
    }
    return rows;
}

} // namespace Kickvale::world
