/*
 * Declares the row types of the achievement list and the data of its headings. A heading gets a
 * prepared line, while an achievement row reads its texts and progress from the achievement and
 * its table row.
 */
#pragma once

#include "career/achievements/AchievementData.h"
#include "ui/Screens.h"

namespace Kickvale {

// A kind of achievements, and how many of them are complete.
struct AchievementTypeLine {
    // Sent back with the click, to tell which kind to fold.
    int type = 0;
    std::string name;
    int complete = 0, total = 0;
    // False when the achievements of this kind are left out below the heading.
    bool expanded = true;
};

class AchievementTypeItem : public Layout {
public:
    static constexpr std::string_view File = "AchievementTypeItem";
    using Layout::Layout;

    void Show(const AchievementTypeLine& line, int index);

private:
    Button btn{*this, "btn"};
};

class AchievementItem : public Layout {
public:
    static constexpr std::string_view File = "AchievementItem";
    using Layout::Layout;

    void Show(const AchievementData& achievement, int index);

private:
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"}, pointText{*this, "pointText"};
    Bar progress{*this, "progress"};
};

} // namespace Kickvale
