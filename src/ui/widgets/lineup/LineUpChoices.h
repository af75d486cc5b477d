#pragma once

#include "screen/ListView.h"
#include "ui/widgets/lineup/LineUpSheet.h"

namespace Kickvale {

// The lists of formations and tactics below the pitch, and their tabs, which name what is chosen.
class LineUpChoices {
public:
    LineUpChoices(const engine::Layout& editor, const LineUpSheet& sheet);

    std::function<void(int formationId, int tacticsId)> onChoose;

    void Show();
    void ScrollToChosen();

    engine::List<LineUpChoiceItem> formations, tactics;

private:
    void ShowFormations();
    void ShowTactics();

    const LineUpSheet& _sheet;
    engine::View formationTab, tacticTab;
};

} // namespace Kickvale
