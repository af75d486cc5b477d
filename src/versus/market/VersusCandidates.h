#pragma once

#include "versus/market/VersusMarketPlayer.h"

#include <array>
#include <optional>
#include <set>

namespace Kickvale {

struct VersusClub;

// Which footballers are offered: from three groups by strength, and how many of a hundred from the first two.
struct VersusDraw {
    struct Band {
        int least, most;
    };
    std::array<Band, 3> bands;
    int low, lowOrMedium;
    std::array<int, 5> mostScore; // in the user's first seasons nobody is offered who is stronger
};

// All whom the tables have and no club of the user's league has, each at one age for a season.
class VersusCandidates {
public:
    explicit VersusCandidates(const VersusDraw& draw);

    // Up to so many; none who is in `taken`, where they come too.
    std::vector<VersusMarketPlayer> Draw(int count, int attempts, std::set<int>& taken, int64_t endTime);

    // For those who are on offer when a season ends or begins: how old they are now. None for whoever is too old by now,
    // or plays for a club of the new league.
    static std::optional<int> AgeNow(const VersusMarketPlayer& offered);

    // The other club of the user's league that plays him; null when he is free. He may have been when he was offered.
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
