#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale::sim {

// Statistics of many matches: goals, home wins, draws.
class Figures {
public:
    void Add(const std::string& home, int homeGoal, int awayGoal, const std::string& away);
    void Print(std::string_view name, std::string_view kind) const;

private:
    int _matches = 0, _goals = 0, _homeWins = 0, _draws = 0, _goalless = 0, _most = 0;
    int _fives = 0, _sevens = 0; // matches in which one side scored at least 5 or 7 goals
    std::string _highest;
};

// How many points the champions of some leagues had.
class Points {
public:
    void Add(int champions) { _champions.push_back(champions); }
    void Print(std::string_view leagues);

private:
    std::vector<int> _champions;
};

// How open leagues are: how many clubs win them, and how many promoted clubs stay up.
class Rivals {
public:
    void AddChampion(int league, int club) { ++_titles[league][club]; }
    void AddNewcomer(bool stays) { ++_newcomers, _stayed += stays; } // in its first year after promotion
    void Print(std::string_view leagues) const;

private:
    std::map<int, std::map<int, int>> _titles; // by league and club
    int _newcomers = 0, _stayed = 0;
};

// What a choice brings a club, in points of a season, and the standard deviation of that figure.
struct Choice {
    std::string what;
    double without = 0, with = 0, error = 0;

    // Plays several seasons with either plan, each pair with the same luck.
    using Plan = std::function<double(uint64_t luck)>;
    static Choice Measure(std::string what, const Plan& without, const Plan& with);
    static Choice Compare(std::string what, const std::vector<double>& without, const std::vector<double>& with);
};

// Prints what each of somebody's choices is worth to him, measured in `unit`.
void PrintChoices(std::string_view whose, const std::vector<Choice>& choices,
                  std::string_view unit = "points of a season");

} // namespace Kickvale::sim
