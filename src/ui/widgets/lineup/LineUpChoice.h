#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"

namespace Kickvale {

// A formation that the side can play, and its level; 0 where formations have no levels.
struct PlayableFormation {
    int id = 0, level = 0;
};

// A formation or a tactic to choose from, and how it fits the rest of the line-up.
struct LineUpChoice {
    int id = 0;
    std::string name, picture = {}, note = {}; // a formation's level, a tactic's formation
    int attack = 0, defence = 0;               // of a tactic, from 0 to 3
    std::string_view remark = {}; // of TacticRemark
    bool beats = false;           // beats the opponent's tactic, even where it clashes
    std::string beatenTactics = {}; // the tactics that it beats, one a line, while the opponent's is unknown
    bool isChosen = false;
    std::function<void(int id)> choose = {};
};

// "clash": the tactic does not fit the formation; "beats", "beaten": what it does against the opponent's. Otherwise "".
std::string_view TacticRemark(int tacticsId, int formationId, int opponentTacticsId);

std::vector<LineUpChoice> FormationChoices(const std::vector<PlayableFormation>& known, int formationId, int tacticsId);
std::vector<LineUpChoice> TacticChoices(int tacticsId, int formationId, int opponentTacticsId);

// "3× Wing play, 2× High press": the three tactics that were played most, the most frequent first.
std::string CountTactics(const std::vector<int>& played);

class LineUpChoiceItem : public engine::Layout {
public:
    static constexpr std::string_view File = "LineUpChoiceItem";
    using Layout::Layout;

    void Show(const LineUpChoice& choice, int);
};

} // namespace Kickvale
