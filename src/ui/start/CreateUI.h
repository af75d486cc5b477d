#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/start/CreationForm.h"

namespace Kickvale {

// Makes a footballer: a new one, or the next of an old line, who keeps his position, some of what the last one could and
// his money.
class CreateUI : public Panel<CreateProperties> {
public:
    CreateUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // whoever comes next is nobody's heir
    void OnRoleSelect(int position);

    CreationForm _form;
    ToggleGroup positions{*this, "positions"};
    Text roleText{*this, "roleText"}, roleDescription{*this, "roleDescription"};
};

} // namespace Kickvale
