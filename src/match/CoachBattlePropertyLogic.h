#pragma once

namespace Kickvale {

// Where a coach's choices tell.
enum class CoachBattleProperty : int { ATK, DEF, BALL_CONTROL };

// What formation and tactic add to a side that somebody leads, as a share of its strength: 0.1 is a tenth.
class CoachBattlePropertyLogic {
public:
    // By the level of the formation, and up to two and a half times that by what its coach knows of formations.
    static float GetFormationAddition(int formationId, int formationLevel, int coachFormationLevel,
                                      CoachBattleProperty battleProperty);

    // Nothing when the tactic does not suit the formation, or when the other side has the answer to it.
    static float GetTacticsAddition(int myTacticsId, int myFormationId, int opponentTacticsId, int coachTacticsLevel,
                                    float assistant, CoachBattleProperty battleProperty);

    // Whether a tactic suits a formation, and whether it works against another tactic.
    static bool CheckFormationForTactics(int tacticsId, int formationId);
    static bool CheckRestictTacticsForTactics(int myTacticsId, int opponentTacticsId);

    // What a coach of the computer plays today: in three matches of four what he always does, otherwise any tactic that
    // suits his formation.
    static int DrawTactics(int usualTacticsId, int formationId);
};

} // namespace Kickvale
