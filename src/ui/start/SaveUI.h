#pragma once

#include "ui/Screens.h"
#include "ui/modes/SaveSlots.h"
#include "ui/widgets/PropertyGraph.h"

namespace Kickvale {

class SaveItem : public Layout {
public:
    static constexpr std::string_view File = "SaveItem";
    using Layout::Layout;

    void Show(const SaveModel& slot, int index);

private:
    Button btn{*this, "btn"};
    Text nameText{*this, "nameText"}, ageText{*this, "ageText"};
};

// The saved careers of a mode. The player looks at one, plays it or deletes it; a free place starts a new one.
class SaveUI : public Panel<> {
public:
    SaveUI();

private:
    void OnPropertiesSet() override;
    void OnSaveSelect(int recordId);
    void OnDelete();
    void OnDeleteRecord();
    void OnReturn();
    engine::Routine<> EnterGame();
    static engine::Routine<> ShowThatItLoads();

    Image portrait{*this, "portrait"}, clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, clubNameText{*this, "clubNameText"}, nationalText{*this, "nationalText"},
        fansText{*this, "fansText"}, ageText{*this, "ageText"}, coinText{*this, "coinText"},
        abilityText{*this, "abilityText"}, honorText{*this, "honorText"}, bornDateText{*this, "bornDateText"};
    PropertyGraph polygon{*this, "polygon"};
    List<SaveItem> osa{*this, "osa"};
    Button returnBtn{*this, "returnBtn"}, deleteBtn{*this, "deleteBtn"}, enterBtn{*this, "enterBtn"};
    int _showRecordId = 0;
    std::string _face; // portrait of the chosen career
};

} // namespace Kickvale
