#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <array>
#include <optional>
#include <set>

namespace Kickvale {

struct VersusClub;

// Which footballers are offered: three groups by strength, the percentage from the first, and from the first two.
struct VersusDraw {
    struct Band {
        int least, most;
    };
    std::array<Band, 3> bands;
    int low, lowOrMedium;
    std::array<int, 5> mostScore; // highest strength on offer, by the number of the player's seasons
};

// All footballers who can be offered: those of the player table whom no club of the player's league has. Each has one
// age for a whole season.
class VersusCandidates {
public:
    explicit VersusCandidates(const VersusDraw& draw);

    // Up to `count` footballers who are not in `taken`; adds them to it.
    std::vector<VersusMarketPlayer> Draw(int count, int attempts, std::set<int>& taken, int64_t endTime);

    // The age of an offered footballer after a season has ended or begun. Empty when he is too old by now, or plays for
    // a club of the new league.
    static std::optional<int> AgeNow(const VersusMarketPlayer& offered);

    // The other club of the player's league that has him, perhaps only since he was offered; null when he is free.
    static const VersusClub* FindClubOf(int playerId);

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
