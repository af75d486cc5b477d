#pragma once

#include "CoachAgent.h"
#include "Diary.h"

#include <deque>
#include <vector>

namespace Kickvale::sim {

// A coach's life as it happens: his matches line by line, and between them what he is told and what he decides.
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

    Json DescribeWorld(); // at a season's end: its squads, and who changed his club

    int _year = 0;
    std::vector<int> _clubOf; // of every footballer, a year ago
};

} // namespace Kickvale::sim
