#pragma once

#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Counts a number up from zero, with a second one in brackets behind it if wanted: "25", "25(+3)".
class TextFX {
public:
    explicit TextFX(engine::Text text);

    // Sets the target: the number that the text shows now, or these two numbers. The text then shows zero.
    bool Init();
    void Init(int firstDigit, int secondDigit);

    void Show();
    void Show2();

    double time = 1, delay = 0;
    bool haveSound = false;

private:
    void CountUp(std::function<std::string(double part)> write);

    engine::Text text;
    int end = 0, end1 = 0;
    bool isInit = false;
    engine::Presence _presence;
};

} // namespace Kickvale
