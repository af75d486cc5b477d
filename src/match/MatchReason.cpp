#include "match/MatchReason.h"

#include "data/world/BattleMiniData.h"
#include "match/CoachBattlePropertyLogic.h"

namespace Kickvale {

namespace {

// Whether a side is stronger because of its men, more than because of what its coach adds.
bool IsByMen(const SideInMatch& stronger, const SideInMatch& weaker) {
    return stronger.strength - weaker.strength >= 2 * (stronger.coachsPart - weaker.coachsPart);
}

} // namespace

// Names first what the coach can change: a tactic counts for more than a slightly better eleven.
std::string_view ReasonOf(int result, const SideInMatch& own, const SideInMatch& theirs) {
    using Logic = CoachBattlePropertyLogic;
    constexpr double Clear = 1.04; // from this ratio on, strength is the reason
    constexpr double Many = 1.3;   // from this ratio on, shots are
    if (own.strength <= 0 || theirs.strength <= 0) return "";
    bool isStronger = own.strength > theirs.strength * Clear, isWeaker = theirs.strength > own.strength * Clear;
    bool outwits = !own.hadUnrest && Logic::Outwits(own.tacticsId, own.formationId, theirs.tacticsId);
    bool isOutshot = theirs.shots > own.shots * Many, outshoots = own.shots > theirs.shots * Many;
    if (isOutshot && !isWeaker && result != BattleResultType::LOSE) return "outshot";
    if (result == BattleResultType::WIN && !outwits && !isStronger)
        return outshoots ? "outshoots" : isOutshot ? "outshot" : "lucky";
    if (result == BattleResultType::WIN) return outwits ? "outwits" : IsByMen(own, theirs) ? "stronger" : "prepared";
    if (own.wasSentOff && !theirs.wasSentOff) return "sentOff";
    if (own.hadUnrest) return "unrest";
    if (!Logic::CheckFormationForTactics(own.tacticsId, own.formationId)) return "unsuited";
    if (!Logic::CheckRestictTacticsForTactics(own.tacticsId, theirs.tacticsId)) return "outwitted";
    if (isWeaker) return IsByMen(theirs, own) ? "weaker" : "unprepared";
    if (own.goals == 0 && isStronger) return "blunt";
    if (own.playedBadly) return "flat";
    return outwits ? "inVain" : isStronger || outshoots ? "denied" : isOutshot ? "besieged" : "unlucky";
}

} // namespace Kickvale
