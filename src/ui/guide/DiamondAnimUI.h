#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FlyEffect.h"

#include <list>

namespace Kickvale {

// Covers the whole window without being seen. Every counter of diamonds uses it to count to its new value while
// diamonds fly.
class DiamondAnimUI : public Panel<> {
public:
    // Null until the game has loaded. Until then a counter shows its number without motion.
    static inline DiamondAnimUI* Instance = nullptr;

    DiamondAnimUI();
    ~DiamondAnimUI() override;

    // Counts to the current balance. Won diamonds fly into the counter, spent ones burst.
    void PlayFlyDiamond(const Text& diamondText, const View& flyTarget);

private:
    int BalanceBefore(); // the balance before its last change

    struct Effect {
        Layout place{"DiamondEffect"};
        FlyEffect fly{"Sprites/Mark/diamond"};
        bool isOver = false;
    };
    static void PlayJumpEffec(const View& target);

    std::list<Effect> _effects;
    int _balance = 0, _balanceBefore = 0;
};

// Shows how many diamonds were won, "+12", and closes by itself.
struct DiamondGetUIProperties {
    int diamond = 0;
};

class DiamondGetUI : public Panel<DiamondGetUIProperties> {
private:
    void OnPropertiesSet() override;

    View diamondObj{*this, "diamondObj"}, targetObj{*this, "targetObj"};
    Text diamondCount{*this, "diamondCount"};
    Tween sequence;
};

} // namespace Kickvale
