/*
 * Looks up and adds matches by round; a round without matches gives a shared empty list, and each
 * addition is handed to AutoSave.
 */
#include "coach/competitions/CoachBattleFile.h"

namespace Kickvale {

const CoachBattleFile::Battles& CoachBattleFile::GetRound(int roundId) const {
    static const Battles none;
    const Battles* battles = Tavo::Find(_rounds, roundId);
    return battles ? *battles : none;
}

void CoachBattleFile::Add(int roundId, const CoachBattleMiniSaveData& battle) {
    _rounds[roundId].push_back(battle);
    AutoSave::Add(*this);
}

} // namespace Kickvale
