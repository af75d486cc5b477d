#pragma once

#include "engine/Routine.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// Plays the rounds of a league that are due. Each owner's device computes them, but the result that reaches the service
// first counts:
//
// 1. Rounds that others have played since are taken over.
// 2. Rounds that are still due are tried out on copies of the clubs, and offered.
// 3. What the service has now is taken over, also when another device has played it.
//
// Only taking over a round changes the season and counts in the player's records, and each round is taken over once. So
// nothing has to be repaired after a lost answer, a faster device, or when the game ends at any moment.
//
// A service that has lost its last rounds gets them back with the next one. When another device has played them again
// meanwhile, its results count, and this device's tables are computed anew from them.
class VersusRoundProcedure {
public:
    static constexpr int NothingDue = 1, Played = 0, NotSynced = -1, NotSaved = -2, LeagueIsLost = -3;

    static engine::Routine<int> PlayLeagueMatch(VersusSeason& season, int64_t sysTime);

    // Sends the service rounds that it has lost. Without a season's last rounds no club could enter the next league.
    static engine::Routine<> SendLostRounds(VersusSeason& season);

    // Adds rounds of the season to those of the player's records that lack them: another device may have been closed
    // before it had sent everything.
    static void BookMissedRounds(VersusSeason& season);

    // Takes over the condition of the player's squad from his club's record, which has what he bought on another
    // device. A record of a later round than the season's waits until that round is taken over.
    static void TakeOverSquadState(VersusSeason& season);

    // Lets the squads recover for the time that has passed: from ten minutes on, and before a match from one minute on.
    // False when nobody has changed.
    static bool ProcessPlayerCondition(VersusSeason& season, int64_t sysTime, bool isHasMatch);
};

} // namespace Kickvale
