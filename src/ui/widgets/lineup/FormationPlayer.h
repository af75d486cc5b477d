#pragma once

#include "screen/Layout.h"
#include "world/IPlayer.h"

#include <string>

namespace Kickvale {

// What a footballer's card shows, at the position where he stands now.
struct FootballerCard {
    std::string face, name, position; // the face is the name of a picture
    int score = 0, ownScore = 0;      // at this position, and at his own
    int status = 0;                   // his form, from 1 to 5; 0 where none is shown
    double hp = 1;
    std::string_view tiredness = {}; // "tired", "exhausted"
    std::string_view trouble = {};   // "banned", "hurt", "badlyHurt"
    std::string fitAgain = {};       // the day or the hour
    int missed = 0;                  // matches that he misses; 0 when it is not known
    int line = 0;                    // not shown: of the position, from 1 for the attack to 4 for the goal

    // What he has done in this match so far.
    std::string rating = {};
    bool comesOn = false;       // the rating only says this
    std::string_view rank = {}; // "best" or "worst" of his side
    int goals = 0, cards = 0;

    // Fills in his name and his strength at a position; position 0 is his own. Stamina is out of 200 in every mode.
    static FootballerCard Of(const IPlayer& man, int position, int stamina, int injuredType, bool isBanned);

    std::string_view Suits() const; // how well the position suits him: "there", "well", "badly", "never"
};

// The card itself: on the pitch, on the bench, or moving between them.
class FormationPlayer : public engine::Layout {
public:
    using Layout::Layout;

    void SetData(const FootballerCard& man) const;
};

} // namespace Kickvale
