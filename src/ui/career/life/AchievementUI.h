/*
 * Declares the achievement page, which keeps only the chosen model and the folded kinds as its own
 * state. Its rows are built from these two and the achievement book whenever either changes.
 */
#pragma once

#include "career/results/ScreenProperties.h"
#include "data/constants/AchievementConst.h"
#include "ui/career/life/AchievementRows.h"

#include <set>

namespace Kickvale {

// All achievements, by career and kind. Closing the page marks the new ones as seen.
class AchievementUI : public Panel<AchievementProperties> {
public:
    AchievementUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override;
    std::vector<List<AchievementTypeItem, AchievementItem>::Item> Rows() const;
    void ShowNews();
    void RevealNews();

    ToggleGroup tabToggles{*this, "tabToggles"};
    // The order matters: the tab at index i stands for model i + 1.
    const std::array<View, 3> tabs{View(*this, "footballerTab"), View(*this, "coachTab"), View(*this, "bothTab")};
    Text pointText{*this, "pointText"};
    List<AchievementTypeItem, AchievementItem> list{*this, "list"};
    Button achievementBtn{*this, "achievementBtn"}, leaderBoardBtn{*this, "leaderBoardBtn"};
    View platform{*this, "platform"};
    int _model = AchievementModel::Player;
    // Kinds are open unless listed here. Opening the page again does not clear it.
    std::set<int> _folded; // types
};

} // namespace Kickvale
