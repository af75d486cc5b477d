#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class BattleCoach;
class CoachBattleClub;

// What the coach was worth in a match, and what it has taught him.
class CoachMatchCard : public Layout {
public:
    CoachMatchCard(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void Show(const BattleCoach& coach); // while the match is told
    void ShowRating(const BattleCoach& coach);
    void ShowReason(CoachBattleClub& side); // what decided it, so that he plans the next one better

    // What a potion has added turns it to gold.
    void ShowExperience(int experience, int bonus);

    Button ratingBtn{*this, "ratingBtn"}, experienceGo{*this, "experienceGo"}, potionBtn{*this, "potionBtn"};

private:
    Text scoreText{*this, "scoreText"}, experienceText{*this, "experienceText"}, benchText{*this, "benchText"};
    Tween _counting;
};

} // namespace Kickvale
