#pragma once

#include "coach/match/CoachBattle.h"

#include <functional>
#include <span>
#include <string>
#include <string_view>

namespace Kickvale::sim {

// How a coach of the simulation behaves.
struct CoachCharacter {
    std::string_view name;
    double ambition = 1.05; // leaves for a club that is this many times better
    int newcomers = 4;      // the most footballers bought in one transfer window, unless the squad is too small
    bool asksToLeave = true;

    // For a coach with one aim above all: the clubs he would work for, the ability that he learns first, and whether he
    // plays the tactics and formations that he knows least. Without them he takes any club, and does what wins.
    bool (*wants)(const ClubBase& club) = nullptr;
    int learns = 0;
    bool isCurious = false;
    int generosity = 1; // offers this many times the price of a footballer who is hard to get
    int tactic = 0;     // played in every match; 0: one for each opponent
    bool asksForMoney = true;
    bool talks = true; // with the squad, when it asks for it

    static std::span<const CoachCharacter> Habits(); // the characters without an aim
};

// Decides what a sensible coach would: line-ups, transfers, what he learns, and where he works.
class CoachAgent {
public:
    // `tell` gets each decision as a sentence. Without a character a random one is drawn.
    explicit CoachAgent(std::function<void(const std::string&)> tell, const CoachCharacter* character = nullptr);

    const CoachCharacter& GetCharacter() const { return _character; }

    void TakeFirstClub();
    void LeadMatch(); // both halves of it
    void AssignExperience();
    void AnswerEvent();
    void Decide(); // everything else, once after each turn

private:
    void SetLineUp();
    int ChooseTactic(const CoachClub& opponent) const;
    void Rest();
    void AnswerOffers() const;
    void LookForBetterClub();
    void TalkToSquad();
    void HireTrainers();
    void Trade();
    void SellSpareMen(CoachClub& club);
    bool BuyForWeakestPlace(CoachClub& club);
    bool SendScouts(const CoachClub& club, int position, int score);

    std::function<void(const std::string&)> _tell;
    const CoachCharacter& _character;
    int _formation = 0, _formationClub = 0; // the chosen formation, and for which club
    int _bought = 0;                        // in this window
    int64_t _scouted = 0;
};

} // namespace Kickvale::sim
