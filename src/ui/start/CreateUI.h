#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/start/CreationForm.h"

namespace Kickvale {

// Makes a footballer: a new one, or the heir of an old one, who keeps his position, his money and some of his
// abilities.
class CreateUI : public Panel<CreateProperties> {
public:
    CreateUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // else the next new footballer would be an heir, too
    void OnRoleSelect(int position);

    CreationForm _form;
    ToggleGroup positions{*this, "positions"};
    Text roleText{*this, "roleText"}, roleDescription{*this, "roleDescription"};
};

} // namespace Kickvale
