#pragma once

namespace Kickvale {

class BattlePlayer;

// What makes a match unique in the footballer's career.
enum class Milestone { None, FirstMatch, FirstMatchAndGoal, FirstGoal };

// For the match that was just played; `player` is null when the footballer was not in it.
Milestone MilestoneOf(const BattlePlayer* player);

} // namespace Kickvale
