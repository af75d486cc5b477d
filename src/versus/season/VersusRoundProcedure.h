#pragma once

#include "engine/core/Routine.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// Brings a league up to the present. All its devices compute the same rounds, but only what one of them has brought to
// the service first is the result:
//
// 1. What others have played since is taken over.
// 2. Rounds that are still due are tried out on copies of the clubs, and offered.
// 3. What the service has now is taken over, whoever played it.
//
// Taking over a round is all that ever changes the season or anything of the user's, and each round does it once. So an
// answer that was lost, another device that was faster or the end of the game at any moment leave nothing to repair.
//
// A service that has lost its last rounds gets them back with the next one. When somebody else has played them again
// meanwhile, those results count, and this device's tables are computed anew from them.
class VersusRoundProcedure {
public:
    static constexpr int NothingDue = 1, Played = 0, NotSynced = -1, NotSaved = -2, LeagueIsLost = -3;

    static engine::Routine<int> PlayLeagueMatch(VersusSeason& season, int64_t sysTime);

    // For a season that is over here: the service may have forgotten how it ended, and would let nobody go on.
    static engine::Routine<> GiveBack(VersusSeason& season);

    // Another device may have gone out before it had sent everything: whichever of the user's records knows fewer rounds
    // than the season gets the rest.
    static void MakeUpFor(VersusSeason& season);

    // What the user has bought for his men on another device came with his club. The season may be of an earlier moment,
    // or of an earlier round: then it waits until that round is taken over.
    static void TakeOverSquadState(VersusSeason& season);

    // The squads recover: every ten minutes, and before a match also from less.
    static void ProcessPlayerCondition(VersusSeason& season, int64_t sysTime, bool isHasMatch);

    // As it will be when its next match begins: time heals.
    static VersusClub AtKickOff(const VersusSeason& season, const VersusClub& club);
};

} // namespace Kickvale
