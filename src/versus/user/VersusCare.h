#pragma once

#include <cstdint>

namespace Kickvale {

struct VersusPlayer;

// What the owner of a versus club does for a footballer. It works at once, and is written into the club's record for
// the coming round, which another device may play. Events name the footballer who has changed ("VersusPlayerHpChanged"
// and others).
class VersusCare {
public:
    // In the running season; null when he does not play in one.
    static VersusPlayer* FindPlayer(int playerId);

    enum class Result { Done, TooFewCoins, NotNeeded };

    static constexpr int StatusPrice = 20; // coins for one step of form
    static Result RaiseStatus(int playerId);

    static Result RestoreHp(int playerId); // free, as often as the owner wants

    // One coin for each hour of injury that has begun. Injuries heal faster than the clock runs: as fast as squads
    // recover.
    static int GetTreatCost(int64_t injuredTime) { return static_cast<int>((injuredTime + 3'599) / 3'600); }
    static int64_t GetInjuredTime(const VersusPlayer& player);
    static int64_t GetTimeUntilFit(const VersusPlayer& player); // seconds of the service's clock
    static void CheckInjury(VersusPlayer& player);              // takes note when the injury has healed meanwhile
    static VersusPlayer AsNow(VersusPlayer player);             // the season has his injury of the last round
    static Result Treat(int playerId);

    // Releases a footballer. This brings no money.
    enum class Refusal { None, SquadIsSmall, PlaysInFirstTeam, IsGone };
    static Refusal CanDismiss(int playerId);
    static bool Dismiss(int playerId);
};

} // namespace Kickvale
