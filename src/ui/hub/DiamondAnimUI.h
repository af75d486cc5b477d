#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FlyEffect.h"

#include <list>

namespace Kickvale {

// Lies over everything, unseen, and lets the diamonds fly: every counter of them runs to its new value through this.
class DiamondAnimUI : public Panel<> {
public:
    // Null until the game has loaded; then a counter sets its number itself.
    static inline DiamondAnimUI* Instance = nullptr;

    DiamondAnimUI();
    ~DiamondAnimUI() override;

    // Towards the present balance: what was won flies into the counter, what was spent bursts.
    void PlayFlyDiamond(const Text& diamondText, const View& flyTarget);

private:
    struct Effect {
        Layout place{"DiamondEffect"};
        FlyEffect fly{"Sprites/Mark/diamond"};
        bool isOver = false;
    };
    static void PlayJumpEffec(const View& target);

    std::list<Effect> _effects;
};

// How many diamonds have been won: "+12". It goes by itself.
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
