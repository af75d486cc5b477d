#pragma once

#include "ui/widgets/AbilityRows.h"
#include "ui/widgets/CareerDesk.h"

namespace Kickvale {

// An attribute, which several abilities add up to: its name and its figure.
class AttributeItem : public Layout {
public:
    static constexpr std::string_view File = "AttributeItem";
    using Layout::Layout;

    void Show(const std::pair<std::string, int>& attribute, int) {
        nameText.SetText(attribute.first);
        figureText.SetText(attribute.second);
    }

private:
    Text nameText{*this, "nameText"}, figureText{*this, "figureText"};
};

// The footballer's profile: his club and his money, how famous he is, and what he can do.
class UserUI : public Panel<> {
public:
    UserUI();

private:
    void OnPropertiesSet() override;
    void ShowDesk();
    void ShowFame();
    void ShowAbilities();

    CareerDesk desk{*this, "desk"};
    Text fansText{*this, "fansText"}, prestigeText{*this, "prestigeText"}, nextText{*this, "nextText"};
    Bar prestigeProgress{*this, "prestigeProgress"};
    Several<AbilityItem> content{*this, "content"};
    Several<AttributeItem> attributes{*this, "attributes"};
};

} // namespace Kickvale
