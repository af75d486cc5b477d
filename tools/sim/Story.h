#pragma once

#include "Agent.h"
#include "Diary.h"

#include <deque>

namespace Kickvale {
class PlayerBattle;
}

namespace Kickvale::sim {

// Prints a footballer's life: each match in a line, and between them his messages and decisions.
class Story : public Diary {
public:
    explicit Story(const Purse& purse) : _agent(purse, [this](const std::string& text) { Line(Ink::Fair, text); }) {}

    void Begin();
    void Tell(const std::deque<BattleResultUIItem>& screens); // of one turn
    void End();

private:
    void TellMatch(PlayerBattle& battle);
    void TellHonors(const HonorProperties& honors);
    void TellSeason(int leagueId);
    void TellMessages();
    void TellYear();

    Agent _agent;
    int _year = 0;
    double _ratings = 0; // of the league matches this season
    int _rated = 0;
};

} // namespace Kickvale::sim
