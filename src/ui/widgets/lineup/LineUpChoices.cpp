/*
 * Builds the formation and tactics choices from the config tables and the shared sheet, and names
 * the chosen one on each tab. Show() makes both sets of choices anew, and the sheet decides which
 * one is marked. Choosing a card changes nothing here: it calls onChoose with both ids and leaves
 * the sheet to the owner. ScrollToChosen() searches the data the lists already have, so Show() has
 * to come first.
 */
#include "ui/widgets/lineup/LineUpChoices.h"

#include "data/common/RankString.h"
#include "data/constants/ResPath.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>

namespace Kickvale {

using namespace engine;

namespace {

// Keeps the old text when nothing is marked, for example when the chosen formation has no config
// row.
void NameTab(const View& tab, const std::vector<LineUpChoice>& choices) {
    auto chosen = std::ranges::find(choices, true, &LineUpChoice::isChosen);
    if (chosen != choices.end()) tab.Set("text", chosen->name);
}

} // namespace

LineUpChoices::LineUpChoices(const Layout& editor, const LineUpSheet& sheet)
    : formations(editor, "formations"), tactics(editor, "tactics"), _sheet(sheet), formationTab(editor, "formationTab"),
      tacticTab(editor, "tacticTab") {}

// Hidden lists are filled when they open.
void LineUpChoices::Show() {
    ShowFormations();
    ShowTactics();
}

// Each choice reads the tactics from the sheet when it is chosen, not when the list is built. The
// formation that is already chosen is reported again, unlike tactics.
void LineUpChoices::ShowFormations() {
    std::vector<LineUpChoice> choices;
    for (auto [id, level] : _sheet.formations)
        if (const auto* row = FindConfig<CoachFormationConfigTable>(id))
            choices.push_back({.id = id,
                               .name = row->Name(),
                               .picture = fmt::format("{}{}", ResPath::FORMATION_ICON, id),
                               .note = level > 0 ? LevelString(level) : "",
                               .isChosen = id == _sheet.lineUp.GetFormationId(),
                               .choose = [this](int formation) { onChoose(formation, _sheet.tacticsId); }});
    // The tab is named before the visibility check, because it must be right while its list is
    // hidden, too.
    NameTab(formationTab, choices);
    if (formations.IsOnScreen()) formations.UpdateData(choices);
}

void LineUpChoices::ShowTactics() {
    std::vector<LineUpChoice> choices;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>())
        choices.push_back(
            {.id = row.id, .name = row.name(), .isChosen = row.id == _sheet.tacticsId, .choose = [this](int tactic) {
                 // The men stay where they are.
                 if (tactic != _sheet.tacticsId) onChoose(_sheet.lineUp.GetFormationId(), tactic);
             }});
    NameTab(tacticTab, choices);
    if (tactics.IsOnScreen()) tactics.UpdateData(choices);
}

// Scrolls to the card before the chosen one, so that no arrow covers the choice.
void LineUpChoices::ScrollToChosen() {
    for (auto* list : {&formations, &tactics}) {
        auto chosen = std::ranges::find(list->Data(), true, &LineUpChoice::isChosen);
        // A chosen card at index 5 scrolls the list to 4. At index 0 the result would be -1, so it
        // is held at 0.
        if (list->IsOnScreen() && chosen != list->Data().end())
            list->ScrollTo(std::max(int(chosen - list->Data().begin()) - 1, 0));
    }
}

} // namespace Kickvale
