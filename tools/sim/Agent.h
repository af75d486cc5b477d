#pragma once

#include "Doctor.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale::sim {

// What sort of man he is.
struct Character {
    std::string_view name;
    int trainingPoints; // that he spends; the rest of them he sleeps in
    bool trainsMore;    // long courses, personal trainers
    double ambition;    // how much better another club must be
    bool asksToLeave;   // once he is too good for his own
    bool careful;       // with his body and his money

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
};

} // namespace Kickvale::sim
