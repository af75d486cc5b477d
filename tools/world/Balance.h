#pragma once

#include <array>

// The numbers that decide how the world plays. Strengths are mean ability levels, as a computer footballer
// has them: 45 is a boy of the lowest division, 95 the best there is. A side's strength in a match follows
// its level closely.
namespace Kickvale::world::balance {

// The clubs. The average first eleven of the divisions 1, 2 and 3. Neighbours lie two to three spreads apart,
// so that a promoted club has a hard year and sometimes stays.
inline constexpr std::array divisionLevel{74.0, 66.0, 58.0};
// One standard deviation between the clubs of a division, as a share of its level. More makes tables
// predictable, less makes them a lottery.
inline constexpr double clubSpread = 0.054;
// So many clubs of a division are after its title: they stand so many spreads above the middle, and only this share of
// their differences is left. Squads of a footballer's world never change, and with fewer rivals two or three clubs would
// share the titles of his whole life.
inline constexpr int rivals = 8;
inline constexpr double rivalsEdge = 1.3, rivalsGap = 0.1;
// What a country's clubs have above the others, in the order of the countries 101 to 105.
inline constexpr std::array leagueEdge{0.8, 0.4, 0.0, -0.2, -0.6};
// The clubs that only the continental cup brings in, measured by their country's national team. The weakest are there to
// be thrashed.
inline constexpr double cupGuestEdge = -5.0;

// Forwards and attacking midfielders stand this much above their club's level, backs and goalkeepers below.
// It sets the ratio of attack to defence between equal sides, and with it the goals of a match.
inline constexpr double attackersEdge = 2.6;
// The men of a bold club have this much more in the abilities for attack and less in those for defence; in a careful one
// it is the other way round.
inline constexpr double boldSkills = 10;

// The least level of an eleven for the grades 1 to 5; whoever is weaker has grade 6.
inline constexpr std::array gradeLevel{78.3, 73.5, 67.5, 62.0, 56.0};
// What belonging to a grade adds to attack and defence, in percent.
inline constexpr std::array gradeBattleAdd{3, 2, 2, 1, 1, 0};

// The squads: levels above and below the club's own, and years.
inline constexpr double starterSpread = 3.5;                 // within a first eleven
inline constexpr double starEdge = 3.0;                      // what every team's best man has above that
inline constexpr double deputyGap = 3.5, deputySpread = 2.0; // below the first choice
inline constexpr double youngsterGap = 9.0, youngsterSpread = 3.0;
inline constexpr double starterAge = 26.5, starterAgeSpread = 3.4;
inline constexpr double highestPotential = 97; // nobody grows beyond it
// Countrymen in the divisions 1, 2 and 3; the rest comes from abroad.
inline constexpr std::array homeShare{0.62, 0.74, 0.84};
inline constexpr double guestsHomeShare = 0.6;

// Money: a price is `worth` at `level` and doubles with every `doubling` levels more.
struct Ladder {
    double level, worth, doubling;
};
inline constexpr Ladder transferPrice{55, 300'000, 4.0};
inline constexpr Ladder weeklySalary{54, 1'600, 3.6};
inline constexpr Ladder coachSalary{54, 2'500, 3.6};
inline constexpr Ladder versusMoney{54.5, 10'000, 3.5};
inline constexpr Ladder versusCoins{59, 30, 3.4};
// The yearly transfer budget of the grades 1 to 6, times the club's prestige. A club keeps its grade when it is promoted:
// whoever leads a small one upwards can build a team there, too.
inline constexpr std::array gradeAsset{20e6, 20e6, 20e6, 20e6, 20e6, 15e6};

// The user's careers. His level counts in a match as level / 2.1 + 40. Clubs take him when he is this much
// below their level.
inline constexpr double clubsPatience = 2.0;
// Experience from a footballer's level to the next, between these marks in proportion. A boy learns fast. From 46 on it
// takes a great club to go on as before: whoever trains and moves on belongs in the second division at 19, in the first
// at 25 and among the best at 31, and who does neither stays in the second.
struct Mark {
    int at;
    double value;
};
inline constexpr std::array footballersSteps{Mark{1, 110},     Mark{10, 250},    Mark{20, 500},  Mark{30, 1100},
                                             Mark{40, 3000},   Mark{46, 7000},   Mark{80, 7500}, Mark{95, 20000},
                                             Mark{110, 50000}, Mark{150, 150000}};
// What his age leaves of his attributes, in percent.
inline constexpr std::array footballersAge{Mark{15, 94}, Mark{19, 100}, Mark{28, 100}, Mark{30, 97},
                                           Mark{32, 91}, Mark{34, 82},  Mark{36, 72},  Mark{60, 20}};
// A coach's: base + slope x n ^ power. After ten good years he has some twenty-five levels in each ability, after twenty
// some forty; whoever learns only one thing can become great at it.
struct Steps {
    double base, slope, power;
};
inline constexpr Steps coachesSteps{25, 29, 1.8};
// The sum of his six abilities from which clubs of the grades 4, 3, 2 and 1 call: not before he can win something there,
// and the greatest early enough for him to win in every country.
inline constexpr std::array coachesGrades{80, 130, 165, 195};
// What every formation adds to attack and defence, as a share: the better the coach, the more of it. Its own ways add the
// first number when it is new and the second when everybody knows it by heart.
inline constexpr double formationAttack = 0.11, formationDefence = 0.1;
inline constexpr double formationNew = 0.01, formationKnown = 0.03;

// The real time that the break after a season takes, unless the player skips it.
inline constexpr int seasonBreakSeconds = 120;

} // namespace Kickvale::world::balance
