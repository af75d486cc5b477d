#pragma once

#include "coach/match/CoachBattle.h"

#include <array>
#include <vector>

namespace Kickvale::sim {

// What a coach's choices are worth to his club, in points of a league season. Every plan plays the same seasons against the
// clubs of its league as they are now, with form, stamina, injuries and unrest as in the game.
class CoachChoices {
public:
    explicit CoachChoices(CoachClub& club);

    void Print();

private:
    struct Plan {
        int formation = 1;
        int tactic = 0; // the same against everybody; 0: what suits each opponent, as far as it is known
        bool rests = true, talks = true; // tired men stay at home; he talks to those who ask for it
        int formationLevel = 0;          // how well they know it; 0: as he has taught them
        int ability = 0;                 // in which he has thirty levels more
        int trainer = 0;
    };

    double PlaySeasons(const Plan& plan, uint64_t luck);
    double PlaySeason(const Plan& plan);
    CoachClub::Slots ChooseEleven(const Plan& plan) const;

    // What a match will bring with the sides as they are, over both halves.
    struct Half {
        double atk, def, otherAtk, otherDef;
    };
    static Half Compare(CoachBattleClub& own, CoachBattleClub& other, double advantage);
    static double ExpectPoints(const std::array<Half, 2>& halves);

    CoachClub& _club;
    std::vector<CoachFixture> _fixtures;
};

} // namespace Kickvale::sim
