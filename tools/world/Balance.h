#pragma once

#include <array>

// The numbers that balance the world. Strengths are mean ability levels of computer footballers: 45 is a boy in the
// lowest division, 95 the best there is. A side's strength in a match follows its level closely.
namespace Kickvale::world::balance {

// Clubs: the average level of a first eleven in the divisions 1, 2 and 3. Neighbouring divisions lie two to three
// spreads apart, so that a promoted club has a hard year and sometimes stays up.
inline constexpr std::array divisionLevel{74.0, 66.0, 58.0};
// One standard deviation between the clubs of a division, as a share of its level. More makes tables
// predictable, less makes them a lottery.
inline constexpr double clubSpread = 0.054;
// This many clubs of a division compete for its title. They stand `rivalsEdge` spreads above the middle, and the
// differences between them shrink to the share `rivalsGap`. The squads of a footballer's world never change: with fewer
// rivals, two or three clubs would share the titles of his whole career.
inline constexpr int rivals = 8;
inline constexpr double rivalsEdge = 1.3, rivalsGap = 0.1;
// What is added to the level of a country's clubs, in the order of the countries 101 to 105.
inline constexpr std::array leagueEdge{0.8, 0.4, 0.0, -0.2, -0.6};
// The level of clubs that only play in the continental cup, compared with their country's national team. The weakest
// are meant to lose clearly.
inline constexpr double cupGuestEdge = -5.0;

// Forwards and attacking midfielders stand this much above their club's level, backs and goalkeepers below.
// It sets the ratio of attack to defence between equal sides, and with it the goals of a match.
inline constexpr double attackersEdge = 2.6;
// The footballers of a bold club have this much more in abilities for attack and less in those for defence; in a
// careful club it is the other way round.
inline constexpr double boldSkills = 10;

// The lowest level of an eleven for the grades 1 to 5; all others have grade 6.
inline constexpr std::array gradeLevel{78.3, 73.5, 67.5, 62.0, 56.0};
// What the grades 1 to 6 add to attack and defence, in percent.
inline constexpr std::array gradeBattleAdd{3, 2, 2, 1, 1, 0};

// Squads: levels compared with the club's own, and years of age.
inline constexpr double starterSpread = 3.5;                 // within a first eleven
inline constexpr double starEdge = 3.0;                      // what the best footballer of every team has above that
inline constexpr double deputyGap = 3.5, deputySpread = 2.0; // below the first choice
inline constexpr double youngsterGap = 9.0, youngsterSpread = 3.0;
inline constexpr double starterAge = 26.5, starterAgeSpread = 3.4;
inline constexpr double highestPotential = 97; // no footballer grows beyond it
// The share of footballers from the club's own country, in the divisions 1, 2 and 3.
inline constexpr std::array homeShare{0.62, 0.74, 0.84};
inline constexpr double guestsHomeShare = 0.6;

// Money: a price is `worth` at `level` and doubles with every `doubling` levels more.
struct Ladder {
    double level, worth, doubling;
};
inline constexpr Ladder transferPrice{55, 300'000, 4.0};
// The coach's market: from this level on, a price doubles with every `greatDoubling` levels more, up to `dearest`. So a
// coach cannot buy a better eleven than the great clubs have.
inline constexpr double greatFrom = 78, greatDoubling = 2.0, dearest = 2e9;
inline constexpr Ladder weeklySalary{54, 1'600, 3.6};
inline constexpr Ladder coachSalary{54, 2'500, 3.6};
inline constexpr Ladder versusMoney{54.5, 10'000, 3.5};
inline constexpr Ladder versusCoins{59, 30, 3.4};
// In the versus mode a footballer who can reach the level `versusStar` costs at least as much as a man who is
// `versusBargain` levels below his best. With cheaper stars an owner wins four of five leagues after twenty seasons.
inline constexpr double versusStar = 86, versusBargain = 7;
// The yearly transfer budget of the grades 1 to 6, times the club's prestige. Only the user's club counts its money.
// Small clubs get most, so that a coach can win something with them in his first ten years: a club keeps its grade when
// it is promoted, and needs a better team each time. The great ones have the prizes of the Continental Cup as well.
inline constexpr std::array gradeAsset{30e6, 35e6, 60e6, 160e6, 250e6, 60e6};

// The user's careers. His level counts in a match as level / 2.1 + 40. Clubs sign him when he is at most this much
// below their level.
inline constexpr double clubsPatience = 2.0;
// The experience that a footballer needs for the next level; between these marks it grows evenly. Levels are cheap at
// first. From 46 on he needs a great club to keep his pace: a footballer who trains and changes clubs reaches the
// second division at 19, the first at 25 and the best at 31; without both he stays in the second.
struct Mark {
    int at;
    double value;
};
inline constexpr std::array footballersSteps{Mark{1, 110},     Mark{10, 250},    Mark{20, 500},  Mark{30, 1100},
                                             Mark{40, 3000},   Mark{46, 7000},   Mark{80, 7500}, Mark{95, 20000},
                                             Mark{110, 50000}, Mark{150, 150000}};
// How much of his attributes a footballer still has at an age, in percent.
inline constexpr std::array footballersAge{Mark{15, 94}, Mark{19, 100}, Mark{28, 100}, Mark{30, 97},
                                           Mark{32, 91}, Mark{34, 82},  Mark{36, 72},  Mark{60, 20}};
// A coach's levels: base + slope x n ^ power. After ten good years he has about 30 levels in each ability, after twenty
// about 35. If he learns only one ability, he can become great at it. A higher power lets him win earlier, and slows down
// a coach who already wins every league. The sum of all 150 levels must stay a 32-bit number.
struct Steps {
    double base, slope, power;
};
inline constexpr Steps coachesSteps{10, 0.0010, 5.0};
// The sum of a coach's six abilities from which clubs of the grades 4, 3, 2 and 1 make him offers: high enough that he
// has won something in the lower divisions, but for grade 1 low enough that he has time to win in every country.
inline constexpr std::array coachesGrades{115, 135, 145, 155};
// The abilities of the computer's coaches: the square of (their club's level - coachesFrom), divided by coachesDivisor.
// So a beginner can win in the lower divisions, and the best clubs stay rivals for a great coach: what he buys is no
// better than what they have, and their coaches make up for what he knows.
inline constexpr double coachesFrom = 61, coachesDivisor = 2.55, coachesBest = 134;
// What every formation adds to attack and defence, as a share that grows with the coach's ability. A formation's own
// addition grows from the first number, when it is new, to the second, when the squad knows it best.
inline constexpr double formationAttack = 0.11, formationDefence = 0.1;
inline constexpr double formationNew = 0.01, formationKnown = 0.03;

// The real time that the break after a season takes, unless the player skips it.
inline constexpr int seasonBreakSeconds = 120;

} // namespace Kickvale::world::balance
