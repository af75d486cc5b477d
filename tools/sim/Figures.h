#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale::sim {

// What many matches together look like.
class Figures {
public:
    void Add(const std::string& home, int homeGoal, int awayGoal, const std::string& away);
    void Print(std::string_view name, std::string_view kind) const;

private:
    int _matches = 0, _goals = 0, _homeWins = 0, _draws = 0, _goalless = 0, _most = 0;
    int _fives = 0, _sevens = 0; // matches in which one side scored so many
    std::string _highest;
};

// What it took to win some leagues.
class Points {
public:
    void Add(int champions) { _champions.push_back(champions); }
    void Print(std::string_view leagues);

private:
    std::vector<int> _champions;
};

// Whether leagues stay worth watching: who wins them, and who stays in them.
class Rivals {
public:
    void AddChampion(int league, int club) { ++_titles[league][club]; }
    void AddNewcomer(bool stays) { ++_newcomers, _stayed += stays; } // in his first year after promotion
    void Print(std::string_view leagues) const;

private:
    std::map<int, std::map<int, int>> _titles; // by league and club
    int _newcomers = 0, _stayed = 0;
};

// What a choice brings a club, in points of a season, and by how much the figure may err: one standard deviation.
struct Choice {
    std::string what;
    double without = 0, with = 0, error = 0;

    // Several seasons of both plans, each pair with the same luck.
    using Plan = std::function<double(uint64_t luck)>;
    static Choice Measure(std::string what, const Plan& without, const Plan& with);
    static Choice Compare(std::string what, const std::vector<double>& without, const std::vector<double>& with);
};
void PrintChoices(std::string_view club, const std::vector<Choice>& choices);

} // namespace Kickvale::sim
