#pragma once

#include "data/world/IPlayer.h"
#include "engine/screen/Layout.h"

#include <string>

namespace Kickvale {

// What the card of a footballer tells, where he stands now.
struct FootballerCard {
    std::string face, name, position; // the face is a picture
    int score = 0, ownScore = 0;      // here, and where he belongs
    int habit = 0;                    // what it counts for that he knows the place
    double today = 0;                 // what is left of the first: he may be tired, hurt or down
    int status = 0;                   // his form, from 1 to 5; 0 where nobody asks
    double hp = 1;
    std::string_view wear = {};    // "tiring" before the end, "tired", "exhausted"
    std::string_view trouble = {}; // "banned", "hurt", "badlyHurt"
    std::string fitAgain = {};     // the day or the hour
    int missed = 0;                // matches until then; 0 when nobody knows

    // What the match has brought him, once it runs.
    std::string rating = {};
    std::string_view rank = {}; // "best" or "worst" of his side
    int goals = 0, cards = 0;

    // His name and what he can do at a position; 0: where he belongs. Stamina is out of 200, in every mode.
    static FootballerCard Of(const IPlayer& man, int position, int stamina, int injuredType, bool isBanned);

    std::string_view Suits() const; // whether he is at home there: "there", "well", "badly", "never"
    bool IsAtHome() const;
    bool IsFit() const { return wear.empty() && trouble.empty(); }
};

// The card: on the pitch, on the bench, or on its way between them.
class FormationPlayer : public engine::Layout {
public:
    using Layout::Layout;

    void SetData(const FootballerCard& man) const;
};

} // namespace Kickvale
