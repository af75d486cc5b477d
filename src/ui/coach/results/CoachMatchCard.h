#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class BattleCoach;

// The coach's rating in a match, and the experience that it gives him.
class CoachMatchCard : public Layout {
public:
    CoachMatchCard(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void Show(const BattleCoach& coach); // while the match is told
    void ShowRating(const BattleCoach& coach);

    // `bonus` is the part that a potion adds. With it the sum is golden.
    void ShowExperience(int experience, int bonus);

    Button ratingBtn{*this, "ratingBtn"}, experienceGo{*this, "experienceGo"}, potionBtn{*this, "potionBtn"};

private:
    Text scoreText{*this, "scoreText"}, experienceText{*this, "experienceText"}, benchText{*this, "benchText"};
    Tween _counting;
};

} // namespace Kickvale
