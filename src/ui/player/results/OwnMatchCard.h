#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class BattlePlayer;

// The experience that a match gives, and the factors that it is the product of.
struct MatchExperience {
    int total = 0, base = 0;
    double competition = 0, team = 0, potion = 1;
    bool hasPotion = false, canUpgrade = false; // a potion works in the next match; a stronger one is on sale
};

// What the footballer did in a match: live while it is told, his rating and his experience at the end.
class OwnMatchCard : public Layout {
public:
    OwnMatchCard(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    // The player is null if he was not in the squad. The icon is that of his side.
    void Show(const BattlePlayer* player, const std::string& icon);
    void ShowMinute(int minute);
    void ShowRating();
    void ShowExperience(const MatchExperience& experience);

    Button performanceBtn{*this, "performanceBtn"}, prestigeBtn{*this, "prestigeBtn"};
    Button medicineBtn{*this, "medicineBtn"}, medicineUpgradeBtn{*this, "medicineUpgradeBtn"};

private:
    std::string_view VerdictOf(const BattlePlayer& player) const;

    Image portrait{*this, "portrait"};
    Text scoreText{*this, "scoreText"}, playTimeText{*this, "playTimeText"}, goalText{*this, "goalText"},
        assistText{*this, "assistText"}, stealText{*this, "stealText"}, blockText{*this, "blockText"},
        bonusText{*this, "bonusText"}, benchText{*this, "benchText"}, experienceText{*this, "experienceText"};
    Text baseEXPText{*this, "baseEXPText"}, leaguePrestigeText{*this, "leaguePrestigeText"},
        clubPrestigeText{*this, "clubPrestigeText"}, medicineText{*this, "medicineText"},
        totalPrestigeText{*this, "totalPrestigeText"};
    Group experienceGo{*this, "experienceGo"}, benchGo{*this, "benchGo"};
    const BattlePlayer* _player = nullptr;
    int _goals = 0; // that he has scored so far
    Tween _counting;
};

} // namespace Kickvale
