#pragma once

#include "framework/OrderedMap.h"
#include "match/BattleClub.h"

#include <functional>
#include <vector>

namespace Kickvale {

// Who stands in which slot of a coach's formation: slot 1 to 11, footballer id.
using FormationSlots = Tavo::OrderedMap<int, int>;

// Puts the line-up that a coach has chosen on the pitch, at the start of a match or at half-time.
class ManualFormationHelper {
public:
    static void MakeFormation(BattleClubBase& club, int battleState, int formationId,
                              const FormationSlots& indexPlayerIdMap);
};

// A footballer whom AutoFormationMaker may choose.
struct LineUpCandidate {
    int Id = 0;
    int PositionType = 0;                       // men of a position's line come first; 0 where only the score counts
    std::function<int(int positionId)> ScoreAt; // score in this position
};

// Makes a line-up: takes for one slot after another the best man who is left. A slot without a man is 0.
class AutoFormationMaker {
public:
    using Candidates = std::vector<LineUpCandidate>;

    static FormationSlots MakeFormation(int formationId, const Candidates& playerList);

    // The line-up of the last match. Men who have left the club or may not play are replaced.
    static FormationSlots MakeLastBattleFormation(int formationId, const Candidates& playerList,
                                                  const FormationSlots& formationPosition);

private:
    // The best man for one place among those who are not `taken`; 0 when nobody is left.
    static int GetOnePositionTopPlayer(int positionId, const Candidates& playerList, const FormationSlots& taken);
};

} // namespace Kickvale
