#pragma once

#include "ui/modes/PlayMode.h"

#include <string>
#include <vector>

namespace Kickvale {

// What a career tells its screens, in plain values.

// A footballer of his world; without a club it has no icon.
struct FootballerText {
    std::string name, club, clubIcon;
};

// A personal trainer as his table has him.
struct TrainerLine {
    int id = 0, type = 0; // PTType
    std::string name, desc;
    std::string icon, iconBack; // names of pictures
    int ratio = 0;              // percent on his kind of training
    int weekCost = 0;
};

// An honour that he can win, and how often he has.
struct HonorGain {
    HonorText text;
    int type = 0, count = 0;
    bool isWon = false; // some ask for more than one
};

// Something that has happened to him and waits for his answer.
struct Happening {
    struct Answer {
        int id = 0; // its row
        std::string words, prices, gains;
        bool canPay = true;
    };
    std::string title, story, icon;
    std::vector<Answer> answers;
};

// Which of so many clubs it is, the strongest first; 0 where nobody compares them.
struct Standing {
    int place = 0, of = 0;
};

// How his last matches speak for him when he wants more money.
enum class Form { Common, Good, Excellent };

} // namespace Kickvale
