#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// Shows one footballer's name after another, and stops at the right one.
class NameChangeFX {
public:
    explicit NameChangeFX(engine::Text nameText) : nameText(nameText) {}

    void Play(const std::string& endName);
    void End() const { _roulette.Complete(); } // shows the right one at once

    double showTime = 2.5;

private:
    engine::Text nameText;
    engine::Tween _roulette;
};

} // namespace Kickvale
