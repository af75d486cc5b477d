#pragma once

#include "engine/screen/Tween.h"

namespace Kickvale {

// Runs through the names of footballers before it stays at the right one.
class NameChangeFX {
public:
    explicit NameChangeFX(engine::Text nameText) : nameText(nameText) {}

    void Play(const std::string& endName);
    void End() const { _roulette.Complete(); } // the right one, at once

    double showTime = 2.5;

private:
    engine::Text nameText;
    engine::Tween _roulette;
};

} // namespace Kickvale
