#pragma once

namespace Kickvale {

// How far one of a user's records has come: the last round that counts in it. No round counts twice.
struct VersusProgress {
    static constexpr int SeasonEnd = 39; // behind the last round

    int LeagueId = 0, Round = 0;

    // False when it counts already. Leagues have ascending numbers; a service that was set back may name a former one.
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
