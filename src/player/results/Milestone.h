#pragma once

namespace Kickvale {

class BattlePlayer;

// What a match is in the footballer's life, and no other one will be.
enum class Milestone { None, FirstMatch, FirstMatchAndGoal, FirstGoal, LastMatch };

// Of the match that he has just played; null when he was not there.
Milestone MilestoneOf(const BattlePlayer* player);

} // namespace Kickvale
