#pragma once

#include "engine/screen/Tween.h"

namespace Kickvale {

// Runs through the names of footballers before it stays at the right one.
class NameChangeFX {
public:
    explicit NameChangeFX(engine::Text nameText) : nameText(nameText) {}

    void Play(const std::string& endName);

    double showTime = 2.5;

private:
    engine::Text nameText;
    engine::Tween _roulette;
};

} // namespace Kickvale
