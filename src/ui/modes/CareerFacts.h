#pragma once

#include "ui/modes/PlayMode.h"

#include <string>
#include <vector>

namespace Kickvale {

// Plain values that a career gives to its screens.

// A footballer of the career's world; clubIcon is empty when he has no club.
struct FootballerText {
    std::string name, club, clubIcon;
};

// A row of the table of personal trainers.
struct TrainerLine {
    int id = 0, type = 0; // PTType
    std::string name, desc;
    std::string icon, iconBack; // names of pictures
    int ratio = 0;              // percent on his kind of training
    int weekCost = 0;
};

// An honour that can be won, and how often the footballer or coach has won it.
struct HonorGain {
    HonorText text;
    int type = 0, count = 0;
    bool isWon = false; // some have to be won more than once
};

// An event that waits for an answer.
struct CareerEvent {
    struct Answer {
        int id = 0; // its row
        std::string words, prices;
        bool canPay = true;
    };
    std::string title, story, icon;
    std::vector<Answer> answers;
};

// The place of a club by strength, and how many clubs are compared; 0 where none are.
struct Standing {
    int place = 0, of = 0;
};

// How good the last matches of the footballer or coach were. It counts when he asks for more pay.
enum class Form { Common, Good, Excellent };

} // namespace Kickvale
