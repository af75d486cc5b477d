#pragma once

#include "ui/widgets/lineup/LineUpChoices.h"
#include "ui/widgets/lineup/LineUpDrag.h"

namespace Kickvale {

// Eleven cards on a pitch, the others on a bench, and a choice of formations and tactics. The player drags a card to
// its new place, or touches one card and then another; keys do the same. A message says why a move is not allowed.
//
// LineUpSheet is what it edits, LineUpBoard shows the places, LineUpDrag moves men between them, and LineUpChoices has
// the formations and tactics.
class LineUpEditor : public engine::Layout {
public:
    LineUpEditor(const Layout& owner, std::string_view id);

    // Bench seats keep their order until Clear() is called, so that no card moves under the player's finger.
    void SetData(LineUpSheet sheet);
    const LineUpSheet& Sheet() const { return _sheet; }
    void Clear(); // call it when the screen closes: the match behind the cards may end before the next one

    void Refresh();                        // shows the men's stamina, form and injuries anew
    void SortBench();                      // the strongest first, and scrolls to them
    void TurnOver(bool opensBench = true); // turns the cards face up, one after the other

    engine::View GetCard(int player) { return _board.Find(_sheet.lineUp.GetSlot(player), player).view; }

    // True while a man is held. Nothing should be saved then.
    bool IsDraggingPlayer() const { return _drag.IsDraggingPlayer(); }
    void ResetPlayer() { _drag.ResetPlayer(); }

    std::function<void()> onBest;             // "Best eleven" was pressed
    std::function<void(int player)> onPlayer; // a man was touched; without it, a touch picks him up

private:
    void Fill(FormationPlayerBox& box, int slot, int player);
    void ShowChanges();       // how many are left, and whether "Best eleven" has something to do
    void ShowAbsenceNotice(); // says that banned men are replaced, so that the player knows who changed his line-up

    void ChooseBest();
    void ShowMenTakenOff(const LineUp& before);
    void Choose(int formationId, int tacticsId);
    void ScrollPages(int pages); // of the open list below the pitch
    void StopMotions();

    engine::Button bestBtn{*this, "bestBtn"}, letGoBtn{*this, "letGoBtn"};
    engine::Button leftBtn{*this, "leftBtn"}, rightBtn{*this, "rightBtn"};
    engine::ToggleGroup tabs{*this, "tabs"};

    LineUpSheet _sheet;
    LineUpBoard _board{*this, _sheet,
                       [this](FormationPlayerBox& box, int slot, int player) { Fill(box, slot, player); }};
    LineUpDrag _drag{*this, _sheet, _board};
    LineUpChoices _choices{*this, _sheet};
    engine::Tween _news, _absence; // notices that disappear
};

} // namespace Kickvale
