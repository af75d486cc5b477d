#pragma once

#include "Figures.h"
#include "versus/season/VersusSeason.h"

#include <functional>

namespace Kickvale::sim {

// Measures what an owner's choices are worth to his club, in points of a season against the present clubs of its
// league.
class VersusChoices {
public:
    explicit VersusChoices(const VersusSeason& season);

    std::vector<Choice> Measure();

private:
    using Plan = std::function<void(VersusClub& own, const VersusClubBase& opponent)>;
    double GetPoints(const Plan& plan, uint64_t luck) const;

    const VersusSeason& _season;
    const VersusClub& _club;
};

} // namespace Kickvale::sim
