#pragma once

#include "Agent.h"
#include "Terminal.h"
#include "career/results/ResultReports.h"

#include <cstdint>
#include <deque>
#include <set>
#include <string>

namespace Kickvale {
class PlayerBattle;
}

namespace Kickvale::sim {

// A footballer's life as it happens: his matches line by line, and between them what he is told and what he decides.
class Story {
public:
    void Begin();
    void Tell(const std::deque<BattleResultUIItem>& screens); // of one turn
    void End();

private:
    void TellMatch(PlayerBattle& battle);
    void TellHonors(const HonorProperties& honors);
    void TellSeason(int leagueId);
    void TellMessages();
    void TellYear();
    void Line(Ink ink, const std::string& text);

    Agent _agent{[this](const std::string& text) { Line(Ink::Fair, text); }};
    int64_t _lastMessage = 0; // the day of the newest that was told, and the texts of that day
    std::set<std::string> _toldToday;
    int _year = 0;
    double _ratings = 0; // of his league matches this season
    int _rated = 0;
    Json _season; // what a program wants to know of the present one
};

} // namespace Kickvale::sim
