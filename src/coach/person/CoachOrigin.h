#pragma once

#include "coach/person/CoachUser.h"

namespace Kickvale {

// Where a new coach comes from, and what he begins with.
struct CoachOrigin {
    // A coach who inherits nothing.
    static NewCoach NewBeginner();

    // Draws the abilities and formations of such a coach.
    static void Draw(NewCoach& coach);

    // The heir of an earlier coach, or a retired footballer who becomes a coach. Nothing when the record cannot be
    // read, or when the footballer still plays.
    static std::optional<NewCoach> Coach(int recordId);
    static std::optional<NewCoach> Footballer(int recordId);
};

} // namespace Kickvale
