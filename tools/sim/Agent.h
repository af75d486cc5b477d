#pragma once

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

class Purse;

// How the footballer answers events: with the answer that is worth most to him, a random one, always the first or the
// last, or the one that costs most.
enum class Answers { Best, Any, First, Last, Dearest };

// How a footballer of the simulation behaves.
struct Character {
    std::string_view name;
    int trainingPoints = 8; // used for training; the others save stamina
    bool takesCourses = true;
    bool hiresTrainers = true;
    double ambition = 1.05;  // leaves for a club that is this many times better
    bool asksToLeave = true; // for a transfer, once too good for the club
    bool careful = true;     // saves stamina and money
    Answers answers = Answers::Best;
    bool endorses = false; // spends diamonds on endorsements, not on potions
    int riseChance = 70;   // asks for a rise from this chance on, in percent

    // For a footballer with one aim above all: the clubs he would play for, and how much he wants to learn an ability.
    // Without them he takes any club, and learns what makes him a better footballer.
    bool (*wants)(const ClubBase& club) = nullptr;
    double (*learns)(const UserAbility& ability, const AbilityConfig& row) = nullptr;

    static const Character *Careful, *Careless; // the best and the worst example
};

// Decides between two matches what a sensible footballer would: trains what helps most, signs with better clubs, has
// injuries treated. The character says how sensible he is.
class Agent {
public:
    // `tell` gets each decision as a sentence. Without a character a random one is drawn.
    Agent(const Purse& purse, std::function<void(const std::string&)> tell, const Character* character = nullptr);

    const Character& GetCharacter() const { return _character; }
    const std::vector<int>& GetEvents() const { return _events; } // the ids of all events so far

    void TakeFirstClub(); // and ends the tutorial
    void AssignExperience();
    void AnswerEvent();
    void Decide(); // everything else, once after each turn

private:
    void RestoreHealth();
    void AnswerOffers() const;
    void LookForBetterClub();
    void Train();
    void HireTrainers();
    void SpendDiamonds();

    std::function<void(const std::string&)> _tell;
    const Character& _character;
    const Purse& _purse;
    std::vector<int> _events;
};

} // namespace Kickvale::sim
