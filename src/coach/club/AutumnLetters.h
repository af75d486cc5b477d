#pragma once

#include <cstdint>

namespace Kickvale {

// Letters to the coach in autumn, until the transfer window opens in December. Each tells him of something that he can
// do now.
class AutumnLetters {
public:
    static void TellWeakestMan(); // the weakest starter, for whom the scouts can look for a better man
    static void TellWindow();     // on the day on which newcomers may join again

    // Called after the turn's match, because the match may change whether these letters are sent. `before` is the last
    // day of the turn before.
    static void TellWhatMatchesDecide(int64_t before, int64_t now);
    static void SuggestRise();  // if the club would probably agree
    static void WarnOfReview(); // if the table would cost the board's trust in January
};

} // namespace Kickvale
