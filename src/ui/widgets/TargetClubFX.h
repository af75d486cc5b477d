#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Presence.h"
#include "engine/screen/Tween.h"

namespace Kickvale {

// The board tells the season's target: first what it wants, then why, then the target once more, and the way out.
class TargetClubFX {
public:
    struct Views {
        engine::Text desText, lectureText;
        engine::Text targetText; // its layout gives it a property `large`, for the second step
        engine::Button closeBtn; // ends the talk
        engine::Button hidden;   // over everything: the next step
    };

    explicit TargetClubFX(Views views);

    void FirstDialogAnimation(std::string des, std::string tar, double delay);
    void SecondDialogAnimation(std::string des, std::string tar, double delay, std::string lect, bool isLast);

    // Who touches while they speak sees the end of it; false when nobody speaks.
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
