#pragma once

namespace Kickvale {

// The last round that counts in one of the player's records, so that no round counts twice.
struct VersusProgress {
    static constexpr int SeasonEnd = 39; // after the last round

    int LeagueId = 0, Round = 0;

    // Whether a round counts already. Older leagues have lower ids.
    bool Has(int leagueId, int round) const { return leagueId < LeagueId || (leagueId == LeagueId && round <= Round); }

    bool Advance(int leagueId, int round) { // false when the round counts already
        if (Has(leagueId, round)) return false;
        LeagueId = leagueId;
        Round = round;
        return true;
    }

    bool operator==(const VersusProgress&) const = default;

    void Describe(auto& record) { record(0, LeagueId)(1, Round); }
};

} // namespace Kickvale
