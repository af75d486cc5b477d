/*
 * Declares a panel that holds a list of rows, each drawn from a SkillTrain pointer and an index,
 * with an icon, two texts and a button.
 */
#pragma once

#include "persistence/records/TrainSaveData.h"
#include "ui/Screens.h"

namespace Kickvale {

class SkillTrainRow : public Layout {
public:
    static constexpr std::string_view File = "SkillTrainRow";
    using Layout::Layout;

    void Show(const SkillTrain* skill, int index);

private:
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, desText{*this, "desText"};
    Button btn{*this, "btn"};
};

// All courses, to begin one.
class SkillTrainUI : public Panel<> {
private:
    void OnPropertiesSet() override;

    List<SkillTrainRow> list{*this, "list"};
};

} // namespace Kickvale
