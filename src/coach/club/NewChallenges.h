#pragma once

namespace Kickvale {

// After each title in a first division, some of the coach's best men have won all that they can win with him. They go to
// his best rivals, for their full price. So he has to build a new side, and a run of titles ends some day.
class NewChallenges {
public:
    static void LetMenLeave(); // on the first day of the summer's transfer window
};

} // namespace Kickvale
