/*
 * Works out how much a coach's formation and tactics add to a side's attack, defence or ball
 * control. The values come from the configuration tables and grow with the coach's level. Tactics
 * add nothing when they clash with his own formation or are restricted by the opponent's tactics.
 * Nothing is kept between calls.
 */
#include "match/CoachBattlePropertyLogic.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale {

namespace {

bool Contains(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }

// Each level adds one per cent: level 20 gives 1.2 and level 0 gives 1.
float Growth(int coachLevel) { return static_cast<float>(coachLevel) / 100 + 1; }

} // namespace

float CoachBattlePropertyLogic::GetFormationAddition(int formationId, int formationLevel, int coachFormationLevel,
                                                     CoachBattleProperty battleProperty) {
    const auto* row = FindConfig<CoachFormationUpgradeConfigTable>(formationLevel);
    // Without a row for this level, only the coach's own growth counts.
    if (!row) return Growth(coachFormationLevel);
    return Growth(coachFormationLevel) *
           (battleProperty == CoachBattleProperty::ATK ? row->GetAtk(formationId) : row->GetDef(formationId));
}

float CoachBattlePropertyLogic::GetTacticsAddition(int myTacticsId, int myFormationId, int opponentTacticsId,
                                                   int coachTacticsLevel, float assistant,
                                                   CoachBattleProperty battleProperty) {
    // Both checks also fail for unknown tactics, so the row can be dereferenced below.
    if (!CheckFormationForTactics(myTacticsId, myFormationId) ||
        !CheckRestictTacticsForTactics(myTacticsId, opponentTacticsId))
        return 0;
    const CoachTacticsConfig& row = *FindConfig<CoachTacticsConfigTable>(myTacticsId);
    float addition = battleProperty == CoachBattleProperty::ATK   ? row.atk
                     : battleProperty == CoachBattleProperty::DEF ? row.def
                                                                  : row.ballControl;
    // The assistant's share joins the growth before the multiplication: level 20, assistant 0.1
    // and a row value of 0.5 give 1.3 * 0.5 = 0.65.
    return (Growth(coachTacticsLevel) + assistant) * addition;
}

bool CoachBattlePropertyLogic::CheckFormationForTactics(int tacticsId, int formationId) {
    const auto* row = FindConfig<CoachTacticsConfigTable>(tacticsId);
    return row && !Contains(row->GetConflictFormationDic(), formationId);
}

bool CoachBattlePropertyLogic::CheckRestictTacticsForTactics(int myTacticsId, int opponentTacticsId) {
    const auto* row = FindConfig<CoachTacticsConfigTable>(myTacticsId);
    // Only the row of `myTacticsId` is read, so the check runs one way: swapping the two sides can
    // give another answer.
    return row && !Contains(row->GetRestictTacticsDic(), opponentTacticsId);
}

} // namespace Kickvale
