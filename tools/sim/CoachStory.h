#pragma once

#include "CoachAgent.h"
#include "Diary.h"

#include <deque>
#include <vector>

namespace Kickvale::sim {

// Prints a coach's life: each match in a line, and between them his messages and decisions.
class CoachStory : public Diary {
public:
    void Begin();
    void Tell(const std::deque<BattleResultUIItem>& screens); // of one turn
    void End();

    CoachAgent agent{[this](const std::string& text) { Line(Ink::Fair, text); }};

private:
    void TellMatch(CoachBattle& battle);
    void TellHonors(const HonorProperties& honors);
    void TellSeason(int leagueId);
    void TellYear();

    Json DescribeWorld(); // at a season's end: the squads, and how many footballers changed their club

    int _year = 0;
    std::vector<int> _clubOf; // the club of every footballer a year ago
};

} // namespace Kickvale::sim
