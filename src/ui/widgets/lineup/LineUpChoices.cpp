#include "ui/widgets/lineup/LineUpChoices.h"

#include "data/common/StringUtil.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale {

using namespace engine;

namespace {

void NameTab(const View& tab, const std::vector<LineUpChoice>& choices) {
    auto chosen = std::ranges::find(choices, true, &LineUpChoice::isChosen);
    if (chosen != choices.end()) tab.Set("text", chosen->name);
}

} // namespace

LineUpChoices::LineUpChoices(const Layout& editor, const LineUpSheet& sheet)
    : formations(editor, "formations"), tactics(editor, "tactics"), _editor(editor), _sheet(sheet),
      formationTab(editor, "formationTab"), tacticTab(editor, "tacticTab") {}

// Hidden lists are filled when they open.
void LineUpChoices::Show() {
    ShowFormations();
    ShowTactics();
}

void LineUpChoices::ShowFormations() {
    std::vector<LineUpChoice> choices =
        FormationChoices(_sheet.formations, _sheet.lineUp.GetFormationId(), _sheet.tacticsId);
    std::vector<std::string> clashes;
    for (LineUpChoice& choice : choices) {
        choice.choose = [this](int id) { onChoose(id, _sheet.tacticsId); };
        if (choice.remark == "clash") clashes.push_back(choice.name);
    }
    NameTab(formationTab, choices);
    _editor.Set("clashes", StringUtil::List(clashes));
    _editor.Set("hasLevels", std::ranges::any_of(_sheet.formations, &PlayableFormation::level));
    if (formations.IsOnScreen()) formations.UpdateData(choices);
}

// The tactic that the opponent has played in all its latest matches, or usually plays; 0 when it changes.
int LineUpChoices::ExpectedTactic() const {
    const std::vector<int>& recent = _sheet.recentTactics;
    if (recent.empty()) return _sheet.usualTacticsId;
    return std::ranges::count(recent, recent.front()) == std::ssize(recent) ? recent.front() : 0;
}

void LineUpChoices::ShowTactics() {
    std::vector<LineUpChoice> choices =
        TacticChoices(_sheet.tacticsId, _sheet.lineUp.GetFormationId(), _sheet.opponentTacticsId);
    for (LineUpChoice& choice : choices)
        choice.choose = [this](int id) {
            if (id != _sheet.tacticsId) onChoose(_sheet.lineUp.GetFormationId(), id); // the men stay where they are
        };
    NameTab(tacticTab, choices);
    auto own = std::ranges::find(choices, true, &LineUpChoice::isChosen);
    auto theirs = std::ranges::find(choices, _sheet.opponentTacticsId, &LineUpChoice::id);
    _editor.Set("fault", own != choices.end() && own->remark != "beats" ? own->remark : std::string_view());
    _editor.Set("theirAttack", theirs != choices.end() ? theirs->attack : -1);
    _editor.Set("theirDefence", theirs != choices.end() ? theirs->defence : -1);
    _editor.Set("theirRecent", CountTactics(_sheet.recentTactics));
    const auto* usual = FindConfig<CoachTacticsConfigTable>(_sheet.usualTacticsId);
    _editor.Set("theirUsual", usual ? usual->name() : std::string());
    _editor.Set("outlook", TacticRemark(_sheet.tacticsId, _sheet.lineUp.GetFormationId(), ExpectedTactic()));
    if (tactics.IsOnScreen()) tactics.UpdateData(choices);
}

// Scrolls to the card before the chosen one, so that no arrow covers the choice.
void LineUpChoices::ScrollToChosen() {
    for (auto* list : {&formations, &tactics}) {
        auto chosen = std::ranges::find(list->Data(), true, &LineUpChoice::isChosen);
        if (list->IsOnScreen() && chosen != list->Data().end())
            list->ScrollTo(std::max(int(chosen - list->Data().begin()) - 1, 0));
    }
}

} // namespace Kickvale
