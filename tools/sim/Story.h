#pragma once

#include "Agent.h"
#include "Diary.h"

#include <deque>

namespace Kickvale {
class PlayerBattle;
}

namespace Kickvale::sim {

// A footballer's life as it happens: his matches line by line, and between them what he is told and what he decides.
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
    double _ratings = 0; // of his league matches this season
    int _rated = 0;
};

} // namespace Kickvale::sim
