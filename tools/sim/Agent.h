#pragma once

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
};

// What a sensible footballer decides between two matches: he trains what helps him most, signs where he plays higher up,
// and has his injuries looked after. Some are more sensible than others.
class Agent {
public:
    // Hears what is worth telling.
    explicit Agent(std::function<void(const std::string&)> tell);

    const Character& GetCharacter() const { return _character; }

    void TakeFirstClub(); // and with it the end of the guided first steps
    void AssignExperience();
    void AnswerEvent();
    void Decide(); // everything else, after a turn

private:
    void Heal();
    void AnswerOffers();
    void LookForBetterClub();
    void Train();
    void HireTrainers();

    std::function<void(const std::string&)> _tell;
    const Character& _character;
};

} // namespace Kickvale::sim
