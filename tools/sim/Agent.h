#pragma once

#include "Doctor.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {
class ClubBase;
class UserAbility;
struct AbilityConfig;
} // namespace Kickvale

namespace Kickvale::sim {

// Which answer to an event he gives: what is worth the most to him, any, always the first or the last, what costs the most.
enum class Answers { Best, Any, First, Last, Dearest };

// What sort of man he is.
struct Character {
    std::string_view name;
    int trainingPoints = 8;  // that he spends; the rest of them he sleeps in
    bool takesCourses = true;
    bool hiresTrainers = true;
    double ambition = 1.05;  // how much better another club must be
    bool asksToLeave = true; // once he is too good for his own
    bool careful = true;     // with his body and his money
    Answers answers = Answers::Best;
    bool endorses = false; // spends his diamonds on endorsements, not on potions
    int riseChance = 70;   // percent, from which he asks for a rise

    // Whoever wants one thing above all: the clubs for which he would play, and what he learns first. Without them any
    // club will do, and whatever makes him a better footballer.
    bool (*wants)(const ClubBase& club) = nullptr;
    double (*learns)(const UserAbility& ability, const AbilityConfig& row) = nullptr;

    static const Character *Careful, *Careless; // the best and the worst example
};

// What a sensible footballer decides between two matches: he trains what helps him most, signs where he plays higher up,
// and has his injuries looked after. Some are more sensible than others.
class Agent {
public:
    // Hears what is worth telling. Without a character he has any.
    Agent(const Purse& purse, std::function<void(const std::string&)> tell, const Character* character = nullptr);

    const Character& GetCharacter() const { return _character; }
    const Doctor& GetDoctor() const { return _doctor; }
    const std::vector<int>& GetEvents() const { return _events; } // that he has lived through, by their numbers

    void TakeFirstClub(); // and with it the end of the guided first steps
    void AssignExperience();
    void AnswerEvent();
    void Decide(); // everything else, after a turn

private:
    void LookAfterBody();
    void AnswerOffers() const;
    void LookForBetterClub();
    void Train();
    void HireTrainers();
    void SpendDiamonds();

    std::function<void(const std::string&)> _tell;
    const Character& _character;
    const Purse& _purse;
    Doctor _doctor;
    std::vector<int> _events;
};

} // namespace Kickvale::sim
