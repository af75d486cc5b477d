#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// Types the words that the text already holds, letter by letter.
class SpeakFX {
public:
    explicit SpeakFX(engine::Text content) : content(content) {}

    void Play(double showTime, double delay, std::function<void()> callback = {}) {
        std::string text = content.GetText();
        content.SetText("");
        engine::Motion typing = TypeText(content, text, showTime).After(delay);
        if (callback) typing.Call(std::move(callback));
        typing.Play();
    }

private:
    engine::Text content;
};

} // namespace Kickvale
