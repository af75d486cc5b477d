#pragma once

#include "coach/person/CoachUser.h"

namespace Kickvale {

// What a new coach brings along, and whom he has it from.
struct CoachOrigin {
    // Nobody: he has read a book.
    static NewCoach Nobody();

    // The abilities and formations of such a coach, drawn anew.
    static void Draw(NewCoach& coach);

    // An earlier coach, whose notebooks he reads, or a retired footballer, who changes sides. Nothing when the record cannot
    // be read, or when the footballer still plays.
    static std::optional<NewCoach> Coach(int recordId);
    static std::optional<NewCoach> Footballer(int recordId);
};

} // namespace Kickvale
