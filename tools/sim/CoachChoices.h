#pragma once

#include "Figures.h"
#include "coach/match/CoachBattle.h"

#include <array>
#include <vector>

namespace Kickvale::sim {

// Measures what a coach's choices are worth to his club, in points of a league season. Every plan plays the same
// seasons against the present clubs of the league, with form, stamina, injuries and unrest as in the game.
class CoachChoices {
public:
    explicit CoachChoices(CoachClub& club);

    std::vector<Choice> Measure();

private:
    struct Plan {
        int formation = 1;
        int tactic = 0; // always the same; 0: what suits each opponent, as far as its tactics are known
        bool rests = true, talks = true; // tired footballers are left out; the coach talks to those who ask for it
        int formationLevel = 0;          // how well the squad knows it; 0: as well as now
        int ability = 0;                 // that gets thirty levels more
        int trainer = 0;
    };

    double PlaySeasons(const Plan& plan, uint64_t luck);
    double PlaySeason(const Plan& plan);
    CoachClub::Slots ChooseEleven(const Plan& plan) const;

    // Attack and defence of both sides in one half.
    struct Half {
        double atk, def, otherAtk, otherDef;
    };
    static Half Compare(CoachBattleClub& own, CoachBattleClub& other, double advantage);
    static double ExpectPoints(const std::array<Half, 2>& halves);

    CoachClub& _club;
    std::vector<CoachFixture> _fixtures;
};

} // namespace Kickvale::sim
