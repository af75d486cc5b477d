#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"

namespace Kickvale {

// A formation that may be played, and how well it is known; 0 where everybody knows all of them.
struct PlayableFormation {
    int id = 0, level = 0;
};

// One of the formations or tactics, and how it goes with what else is chosen.
struct LineUpChoice {
    int id = 0;
    std::string name, picture = {}, note = {}; // a formation's level, a tactic's formation
    int attack = 0, defence = 0;               // of a tactic, from 0 to 3
    std::string_view remark = {}; // "clash": not in this formation; "beats" and "beaten": by the opponent's
    bool beats = false;           // the opponent's, even where it clashes
    std::string prey = {};        // the tactics that it beats, a line each, while nobody knows the opponent's
    bool isChosen = false;
    std::function<void(int id)> choose = {};
};

std::vector<LineUpChoice> FormationChoices(const std::vector<PlayableFormation>& known, int formationId, int tacticsId);
std::vector<LineUpChoice> TacticChoices(int tacticsId, int formationId, int opponentTacticsId);

// "Wing play 3, High press 2": what was played most comes first, and three of them are enough.
std::string CountTactics(const std::vector<int>& played);

class LineUpChoiceItem : public engine::Layout {
public:
    static constexpr std::string_view File = "LineUpChoiceItem";
    using Layout::Layout;

    void Show(const LineUpChoice& choice, int);
};

} // namespace Kickvale
