/*
 * Gathers numbers from many simulated matches and seasons and sums them up. Results are first
 * collected by the Add methods or as pairs of seasons, and the Print methods then derive shares,
 * averages and ranges from them. Figures, Points and Rivals write their results twice, as
 * sentences for the reader and as values in the shared Answer::document; choices go into a Grid
 * instead.
 */
#include "Figures.h"
#include "Terminal.h"

#include <algorithm>
#include <cmath>

namespace Kickvale::sim {

void Figures::Add(const std::string& home, int homeGoal, int awayGoal, const std::string& away) {
    int sum = homeGoal + awayGoal, best = std::max(homeGoal, awayGoal);
    ++_matches;
    _goals += sum;
    _homeWins += homeGoal > awayGoal;
    _draws += homeGoal == awayGoal;
    _goalless += sum == 0;
    _fives += best >= 5;
    _sevens += best >= 7;
    // Only a higher sum replaces the wildest match, so after a 4:3 a later 5:2 changes nothing,
    // and a goalless match is never recorded.
    if (sum <= _most) return;
    _most = sum;
    _highest = fmt::format("{} {}:{} {}", home, homeGoal, awayGoal, away);
}

void Figures::Print(std::string_view name, std::string_view kind) const {
    // Without matches there is nothing to divide by, and the document gets no entry under this
    // name.
    if (_matches == 0) return;
    double all = _matches;
    // Away wins are not counted but derived: of 100 matches with 45 home wins and 25 draws, 30
    // were won away.
    Say("  {} {} matches with {:.2f} goals each: {:.0f} % won at home, {:.0f} % away, {:.0f} % drawn, "
        "{:.0f} % without a goal.\n"
        "  One side scored five or more in {:.1f} % of them, seven or more in {}. The wildest: {}\n\n",
        _matches, kind, _goals / all, 100 * _homeWins / all, 100 * (_matches - _homeWins - _draws) / all,
        100 * _draws / all, 100 * _goalless / all, 100 * _fives / all, _sevens, _highest);
    // Shares are stored as fractions from 0 to 1, while the sentence above shows them as
    // percentages.
    Answer::document[name] = {{"matches", _matches},         {"goalsPerMatch", _goals / all},
                              {"homeWins", _homeWins / all}, {"draws", _draws / all},
                              {"goalless", _goalless / all}, {"fiveOrMore", _fives / all},
                              {"sevenOrMore", _sevens},      {"wildest", _highest}};
}

void Points::Print(std::string_view leagues) {
    std::ranges::sort(_champions);
    // Cuts a tenth off either end of the sorted list. With 20 champions `tenth` is 2, so low is
    // index 2, high is index 17 and the middle is index 10. Below ten champions nothing is cut. At
    // least one must have been added.
    size_t tenth = _champions.size() / 10;
    int low = _champions[tenth], middle = _champions[_champions.size() / 2], high = _champions.end()[-1 - tenth];
    Say("  Champions of the {} had {} points, eight in ten of them {} to {}.\n\n", leagues, middle, low, high);
    Answer::document["championsPoints"] = {{"low", low}, {"middle", middle}, {"high", high}};
}

void Rivals::Print(std::string_view leagues) const {
    double champions = 0;
    int most = 0;
    for (const auto& [league, clubs] : _titles) {
        // Builds the average number of different champions per league: leagues with 3 and 5 of
        // them give 4.0.
        champions += static_cast<double>(clubs.size()) / static_cast<double>(_titles.size());
        for (const auto& [club, titles] : clubs) most = std::max(most, titles);
    }
    double stay = _newcomers ? static_cast<double>(_stayed) / _newcomers : 0;
    Say("  Each of the {} had {:.1f} different champions; no club won more than {} titles. {:.0f} % of the promoted "
        "clubs stayed up.\n\n",
        leagues, champions, most, 100 * stay);
    Answer::document["rivals"] = {{"champions", champions}, {"mostTitles", most}, {"promotedStay", stay}};
}

// Entry i of both lists must come from the same luck, since the error is computed from the
// differences within pairs. Differences of 1 and 3 give a worth of 2, a mean square of 5, and an
// error of sqrt((5 - 4) / 1) = 1.
Choice Choice::Compare(std::string what, const std::vector<double>& without, const std::vector<double>& with) {
    const auto count = static_cast<double>(with.size());
    Choice choice{std::move(what)};
    double squares = 0;
    for (size_t i = 0; i < with.size(); ++i) {
        choice.without += without[i] / count;
        choice.with += with[i] / count;
        squares += (with[i] - without[i]) * (with[i] - without[i]) / count;
    }
    double worth = choice.with - choice.without;
    // Rounding can push the variance slightly below zero, which sqrt would turn into NaN; the
    // second limit avoids dividing by zero for a single pair.
    choice.error = std::sqrt(std::max(squares - worth * worth, 0.0) / std::max(count - 1, 1.0));
    return choice;
}

Choice Choice::Measure(std::string what, const Plan& without, const Plan& with) {
    constexpr uint64_t Seasons = 12;
    std::vector<double> before, after;
    for (uint64_t luck = 1; luck <= Seasons; ++luck) {
        // Both plans get the same luck, so chance that strikes both alike drops out of their
        // difference.
        before.push_back(without(luck));
        after.push_back(with(luck));
    }
    return Compare(std::move(what), before, after);
}

void PrintChoices(std::string_view whose, const std::vector<Choice>& choices, std::string_view unit) {
    Say("  What it is worth to {}, in {}\n\n", whose, unit);
    Grid grid("choices", {"Choice", ">Without", ">With", ">Worth", ">±"});
    auto cell = [](double points) { return Cell(points, fmt::format("{:.1f}", points)); };
    for (const Choice& choice : choices)
        grid.Add({choice.what, cell(choice.without), cell(choice.with), cell(choice.with - choice.without),
                  cell(choice.error)});
    grid.Print();
}

} // namespace Kickvale::sim
