/*
 * Declares the data, the row and the panel for choosing a retired footballer. The choice is kept
 * as a record id, not as a place in the list.
 */
#pragma once

#include "persistence/records/MiniRecords.h"
#include "ui/Screens.h"

namespace Kickvale {

struct CoachTemplate {
    int recordId = 0;
    UserMiniSaveData footballer;
    // Set by SetSelected in the copy for the list, and false in what Templates returns.
    bool isSelected = false;
};
struct CoachTemplateProperties {
    std::vector<CoachTemplate> retired;
};

class CoachTemplateRow : public Layout {
public:
    static constexpr std::string_view File = "CoachTemplateRow";
    using Layout::Layout;

    void Show(const CoachTemplate& retired, int index);

private:
    Image portrait{*this, "portrait"};
    Text nameText{*this, "nameText"}, fansText{*this, "fansText"}, moneyText{*this, "moneyText"},
        honorText{*this, "honorText"};
    Button btn{*this, "btn"};
};

// The retired footballers on this device. The player chooses one, who becomes the new coach.
class CoachTemplateUI : public Panel<CoachTemplateProperties> {
public:
    static constexpr std::string_view ScreenId = "Coach/CoachTemplateUI";
    // Static, so that the properties can be filled before a panel exists.
    static std::vector<CoachTemplate> Templates();

    CoachTemplateUI();

private:
    void OnPropertiesSet() override;
    void SetSelected(int recordId);

    List<CoachTemplateRow> list{*this, "list"};
    Button createBtn{*this, "createBtn"};
    View emptyText{*this, "emptyText"};
    // The record id that createBtn passes on, or 0 while the list is empty.
    int _selected = 0;
};

} // namespace Kickvale
