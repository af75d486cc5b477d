#pragma once

#include "ui/widgets/MatchStory.h"
#include "ui/widgets/PlayerItem.h"
#include "ui/widgets/ShootoutPanel.h"

namespace Kickvale {

class BattleBase;
class BattleClubBase;

// What a match sheet shows, made of any match of any mode.
MatchTale TaleOf(const BattleBase& battle);
Shootout ShootoutOf(const BattleBase& battle);

// Until the end nobody knows what becomes of them.
std::vector<SheetLine> SquadsOf(const BattleBase& battle, bool isOver);

} // namespace Kickvale
