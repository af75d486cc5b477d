#pragma once

namespace Kickvale {

// Some of the best men of a coach who has lately won titles in a first division look for a new challenge. They go to his
// best rivals, for half their price. So he has to build a new side, and a run of titles ends some day.
class NewChallenges {
public:
    static void LetMenLeave(); // on the first day of the summer's transfer window

    // Further titles count no more. So fewer men leave after the first season without a title, however long the run was.
    static constexpr int MostTitles = 3;
};

} // namespace Kickvale
