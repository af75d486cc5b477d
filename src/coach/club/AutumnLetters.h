#pragma once

namespace Kickvale {

// Letters to the coach in the months in which one match follows the other. Each tells him of something that he can do
// now.
class AutumnLetters {
public:
    static void TellWeakestMan(); // of the eleven, whom the scouts could replace
    static void SuggestRise();    // if the club would probably agree
    static void WarnOfReview();   // if the table would cost the board's trust in January
    static void TellWindow();     // on the day on which newcomers may join again
};

} // namespace Kickvale
