#pragma once

namespace Kickvale {

// What a coach's choices change.
enum class CoachBattleProperty : int { ATK, DEF, BALL_CONTROL };

// What formation and tactic add to a side with a coach, as a share of its strength: 0.1 is a tenth.
class CoachBattlePropertyLogic {
public:
    // Grows with the formation's level. The coach's level in formations can make it two and a half times as large.
    static float GetFormationAddition(int formationId, int formationLevel, int coachFormationLevel,
                                      CoachBattleProperty battleProperty);

    // 0 when the tactic does not suit the formation, or when the opponent's tactic beats it.
    static float GetTacticsAddition(int myTacticsId, int myFormationId, int opponentTacticsId, int coachTacticsLevel,
                                    float assistant, CoachBattleProperty battleProperty);

    // Whether a tactic suits a formation, and whether it works against another tactic.
    static bool CheckFormationForTactics(int tacticsId, int formationId);
    static bool CheckRestictTacticsForTactics(int myTacticsId, int opponentTacticsId);
};

} // namespace Kickvale
