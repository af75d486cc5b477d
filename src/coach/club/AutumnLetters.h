#pragma once

#include <cstdint>

namespace Kickvale {

// Letters to the coach in the months in which one match follows the other. Each tells him of something that he can do
// now.
class AutumnLetters {
public:
    static void TellWeakestMan(); // of the eleven, whom the scouts could replace
    static void TellWindow();     // on the day on which newcomers may join again

    // At the end of a turn, as its match may change them. `before` is the last day of the turn before.
    static void TellWhatMatchesDecide(int64_t before, int64_t now);
    static void SuggestRise();  // if the club would probably agree
    static void WarnOfReview(); // if the table would cost the board's trust in January
};

} // namespace Kickvale
