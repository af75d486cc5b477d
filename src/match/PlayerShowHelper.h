#pragma once

#include "data/common/XShake.h"
#include "match/BattlePlayer.h"

#include <vector>

namespace Kickvale {

// Spreads one side's match over the footballers who took the pitch: goals, assists, cards, injuries, steals,
// saves and ratings. A match that is computed by halves needs a new object for each half.
class PlayerShowHelper {
public:
    explicit PlayerShowHelper(std::vector<BattlePlayer*> playingList);

    // The goals of a period, with their scorers, minutes and assists.
    void CalculatePlayerGoal(int goal, int beginTime, int endTime);

    // Between low and hight of them; returns how many cards.
    int CalculateYellowCard(int low, int hight);
    void CalculatePlayerStealsStls(int low, int hight);

    // None, one or two, with these chances.
    void CalculatePlayerHurt(int p0, int p1, int p2);
    static int GetHurtNum(int p0, int p1, int p2);

    void CalculateGoalkeeperBlock(int opponentGoal);
    void CalculatePlayerScore(int resultType);

    // A footballer's rank by strength within his line: 1 is the weakest.
    int GetPlayerRankInClub(const BattlePlayer& player) const;

private:
    std::vector<BattlePlayer*> _playingList;
    XShakeBucket<BattlePlayer*> _goalRander, _assistsRander, _yellowCardRander, _hurtRander, _stealsStlsRander;
};

} // namespace Kickvale
