#pragma once

#include "screen/Controls.h"
#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Lets the board tell the season's target in two steps: first the target, then the reasons and the target again. After
// the last words the player can close it.
class TargetClubFX {
public:
    struct Views {
        engine::Text desText, lectureText;
        engine::Text targetText; // has a property `large`, which is set for the second step
        engine::Button closeBtn; // ends the talk
        engine::Button hidden;   // covers the screen: a touch leads to the next step
    };

    explicit TargetClubFX(Views views);

    void FirstDialogAnimation(std::string des, std::string tar, double delay);
    void SecondDialogAnimation(std::string des, std::string tar, double delay, std::string lect, bool isLast);

    // Shows the rest of the current words at once. False if nothing is being said.
    bool Skip();

private:
    void Prepare(bool isLarge);
    engine::Motion Speak(engine::Text text, std::string words, double duration, std::string_view cue, bool loop) const;
    void Conclude(const std::string& des, const std::string& tar);

    Views _views;
    engine::Tween sequence;
    engine::Presence _presence;
};

} // namespace Kickvale
