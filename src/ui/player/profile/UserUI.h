#pragma once

#include "ui/career/profile/ProfilePage.h"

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

// The footballer's profile, with the attributes that his abilities add up to, and his fame.
class UserUI : public ProfilePage {
private:
    void OnPropertiesSet() override;
    Earnings GetEarnings() const override;
    void ShowFame();
    void ShowAttributes();

    Text fansText{*this, "fansText"}, prestigeText{*this, "prestigeText"}, nextText{*this, "nextText"};
    Bar prestigeProgress{*this, "prestigeProgress"};
    Several<AttributeItem> attributes{*this, "attributes"};
};

} // namespace Kickvale
