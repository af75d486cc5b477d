/*
 * Shows one formation or tactic as an item, and passes its id to `choose` when pressed.
 */
#include "ui/widgets/lineup/LineUpChoice.h"

namespace Kickvale {

void LineUpChoiceItem::Show(const LineUpChoice& choice, int) {
    Set("name", choice.name);
    Set("picture", choice.picture);
    Set("note", choice.note);
    Set("chosen", choice.isChosen);
    engine::Button(Item()).OnClick([choose = choice.choose, id = choice.id] { choose(id); });
}

} // namespace Kickvale
