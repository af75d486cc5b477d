#pragma once

#include "career/training/PersonalTrainers.h"

#include <string>
#include <vector>

namespace Kickvale {

// What the screen of personal trainers is told: which kind is looked for.
struct PersonalTrainProperties {
    int type = PTType::POWER;
};

// A personal trainer as his table has him, in whichever career is played.
struct TrainerLine {
    int id = 0, type = 0; // PTType
    std::string name, desc;
    std::string icon, iconBack; // names of pictures
    int ratio = 0;              // percent on his kind of training
    int weekCost = 0;
};

std::vector<TrainerLine> TrainersOf(int type); // PTType
TrainerLine FindTrainer(int id);               // an id of 0 when there is none

// Whom he has hired.
PersonalTrainers& HiredTrainers();

// "300 a week", "40K a week"
std::string WeekCostText(int weekCost);

} // namespace Kickvale
