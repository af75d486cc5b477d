#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <array>
#include <set>

namespace Kickvale {

// Which footballers are offered: three groups by strength, the percentage from the first, and from the first two.
struct VersusDraw {
    struct Band {
        int least, most;
    };
    std::array<Band, 3> bands;
    int low, lowOrMedium;
    std::array<int, 5> mostScore; // highest strength on offer, by the number of the player's seasons
};

// All footballers who can be offered: those of the player table, except the player's own squad and the men who have
// retired from it. Each gets some age from 16 to 35.
class VersusCandidates {
public:
    explicit VersusCandidates(const VersusDraw& draw);

    // Up to `count` footballers who are not in `taken`; adds them to it.
    std::vector<VersusMarketPlayer> Draw(int count, int attempts, std::set<int>& taken, int64_t endTime);

private:
    struct Candidate {
        int playerId, age;
    };
    std::vector<Candidate>& DrawGroup();

    const VersusDraw& _draw;
    std::array<std::vector<Candidate>, 3> _groups;
    std::vector<Candidate> _all;
};

} // namespace Kickvale
