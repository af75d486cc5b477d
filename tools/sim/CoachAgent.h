#pragma once

#include "coach/match/CoachBattle.h"

#include <functional>
#include <span>
#include <string>
#include <string_view>

namespace Kickvale::sim {

// What sort of coach he is.
struct CoachCharacter {
    std::string_view name;
    double ambition = 1.05; // how much better another club must be
    int newcomers = 4;      // that he would buy in one window
    bool asksToLeave = true;

    // Whoever wants one thing above all: the clubs for which he would work, the ability that comes first, and whether he
    // plays what he knows least. Without them any club will do, and whatever wins.
    bool (*wants)(const ClubBase& club) = nullptr;
    int learns = 0;
    bool isCurious = false;
    int generosity = 1; // how often he pays what a footballer is worth, to get whom nobody gets
    int tactic = 0;     // that he plays against everybody; 0: one for each opponent
    bool asksForMoney = true;
    bool talks = true;  // with his men, when they ask for it

    static std::span<const CoachCharacter> Habits(); // of those who want nothing in particular
};

// What a sensible coach decides: who plays and how, who comes and who goes, what he learns, and where he works.
class CoachAgent {
public:
    // Hears what is worth telling. Without a character he has any.
    explicit CoachAgent(std::function<void(const std::string&)> tell, const CoachCharacter* character = nullptr);

    const CoachCharacter& GetCharacter() const { return _character; }

    void TakeFirstClub();
    void LeadMatch(); // both halves of it
    void AssignExperience();
    void AnswerEvent();
    void Decide(); // everything else, after a turn

private:
    void SetLineUp();
    int ChooseTactic(CoachBattleClub& opponent, bool kickOff) const;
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
    int _formation = 0, _formationClub = 0; // for the club that he has
    int _bought = 0;                        // in this window
    int64_t _scouted = 0;
};

} // namespace Kickvale::sim
