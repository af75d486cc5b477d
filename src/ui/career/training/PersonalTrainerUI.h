/*
 * Declares the panel of personal trainers and the slot it repeats for each of them; the panel
 * picks the trainers, and a slot handles its own click.
 */
#pragma once

#include "ui/Screens.h"
#include "ui/widgets/TrainerSlot.h"

namespace Kickvale {

class PersonalTrainerBtn : public Layout {
public:
    static constexpr std::string_view File = "PersonalTrainerBtn";
    using Layout::Layout;

    // The click handler keeps a copy of `trainer`, so the line needn't outlive this call.
    void Show(const TrainerLine& trainer, int index);

private:
    Image icon{*this, "icon"}, iconBack{*this, "iconBack"};
    Text nameText{*this, "nameText"}, rateText{*this, "rateText"}, descText{*this, "descText"},
        costText{*this, "costText"};
    Button hireBtn{*this, "hireBtn"};
};

// Personal trainers of one kind, to hire one; in either career.
class PersonalTrainerUI : public Panel<PersonalTrainProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    Several<PersonalTrainerBtn> trainerBtns{*this, "trainerBtns"};
};

} // namespace Kickvale
