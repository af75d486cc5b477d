#pragma once

#include "framework/OrderedMap.h"

#include <string>
#include <utility>
#include <vector>

namespace backend {

// What the service reads of the rounds that games exchange, as it keeps them for everybody: nonsense from one would keep
// a whole league from playing on. Results it takes on trust. The keys are those of the game's own records.
struct Schedule {
    struct Match {
        int home = 0, away = 0, homeGoals = 0, awayGoals = 0;
        void Describe(auto& record) { record(2, home)(3, away)(4, homeGoals)(5, awayGoals); }
    };
    struct Round {
        int id = 0, status = 0;
        Tavo::OrderedMap<int, Match> matches;
        void Describe(auto& record) { record(0, id)(2, status)(3, matches); }
    };
    static constexpr int Played = 3; // a round's status

    int played = 0;
    std::vector<Round> rounds;
    void Describe(auto& record) { record(0, played)(1, rounds); }

    // As it comes over the wire. Throws when it is none.
    static Schedule Read(const std::string& blob);

    // All results so far, one after another: those that others know already never change.
    std::string Results() const;
};

// Who meets whom: pairs of places in a league's list of clubs, for each round. The game's own table has them.
class Fixtures {
public:
    Fixtures();

    // Whether all rounds are there, each with its matches, and those up to the last one are played.
    bool Fit(const Schedule& schedule, const std::vector<int64_t>& clubs) const;

private:
    std::vector<std::vector<std::pair<int, int>>> _rounds; // empty when the service has been moved away from its tables
};

} // namespace backend
