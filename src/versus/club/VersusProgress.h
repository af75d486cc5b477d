#pragma once

namespace Kickvale {

// The last round that counts in one of the player's records, so that no round counts twice.
struct VersusProgress {
    static constexpr int SeasonEnd = 39; // after the last round

    int LeagueId = 0, Round = 0;

    // False when the round counts already, or when its league is an older one, with a lower id.
    bool Advance(int leagueId, int round) {
        if (leagueId < LeagueId || (leagueId == LeagueId && round <= Round)) return false;
        LeagueId = leagueId;
        Round = round;
        return true;
    }

    bool operator==(const VersusProgress&) const = default;

    void Describe(auto& record) { record(0, LeagueId)(1, Round); }
};

} // namespace Kickvale
