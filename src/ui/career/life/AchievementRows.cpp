/*
 * Draws the two kinds of rows in the achievement list: a heading that folds, and a single
 * achievement. The heading does not fold anything itself but dispatches an event with the wanted
 * state.
 */
#include "ui/career/life/AchievementRows.h"

#include "data/common/StringUtil.h"

#include <algorithm>

namespace Kickvale {

void AchievementTypeItem::Show(const AchievementTypeLine& line, int) {
    Set("text", fmt::format("{} ({}/{})", line.name, line.complete, line.total));
    // 3 of 4 fills 0.75; an empty kind fills 0 instead of dividing by zero.
    Set("fill", line.total ? double(line.complete) / line.total : 0);
    Set("expanded", line.expanded);
    // Copies both values, because the click comes after `line` may be gone.
    btn.OnClick([type = line.type, expanded = line.expanded] {
        EventManager::Dispatch(EventConfig::AchievementExpand, type, !expanded);
    });
}

void AchievementItem::Show(const AchievementData& achievement, int) {
    const AchievementConfig& row = *achievement.Cfg;
    // Progress beyond the target is cut, so 12 of 10 shows as 10/10.
    int done = std::min(achievement.GetProgress(), row.target);
    Set("complete", achievement.IsComplete());
    Set("isNew", achievement.IsNew());
    icon.SetPicture(ResPath::ACHIEVEMENT_ICON, row.icon);
    nameText.SetText(row.Name());
    std::string count = fmt::format("{}/{}", StringUtil::MoneyToString(done), StringUtil::MoneyToString(row.target));
    Set("description", row.Des());
    Set("count", row.target > 1 ? count : "");
    Set("isRun", row.script.find("Continuous") != std::string::npos);
    pointText.SetText(row.point);
    progress.SetFill(row.target ? double(done) / row.target : 0);
}

} // namespace Kickvale
