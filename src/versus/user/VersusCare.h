#pragma once

#include <cstdint>

namespace Kickvale {

struct VersusPlayer;

// What the owner of a versus club does for a footballer. It helps at once, and waits in the club's record for the coming
// round: other devices may play that. Screens hear which footballer has changed ("VersusPlayerHpChanged" and its like).
class VersusCare {
public:
    // In the running season; null when he does not play in one.
    static VersusPlayer* FindPlayer(int playerId);

    enum class Result { Done, TooFewCoins, NotNeeded };

    static constexpr int StatusPrice = 20; // coins for one step of form
    static Result RaiseStatus(int playerId);

    // For nothing, as often as he wants.
    static Result RestoreHp(int playerId);

    // A coin for each hour of injury that has begun. By the clock it passes faster: as fast as squads recover.
    static int GetTreatCost(int64_t injuredTime) { return static_cast<int>((injuredTime + 3'599) / 3'600); }
    static int64_t GetInjuredTime(const VersusPlayer& player);
    static int64_t GetTimeUntilFit(const VersusPlayer& player); // seconds of the service's clock
    static void CheckInjury(VersusPlayer& player);              // it may have healed meanwhile
    static Result Treat(int playerId);

    // He goes, and brings nothing.
    enum class Refusal { None, SquadIsSmall, PlaysInFirstTeam, IsGone };
    static Refusal CanDismiss(int playerId);
    static bool Dismiss(int playerId);
};

} // namespace Kickvale
