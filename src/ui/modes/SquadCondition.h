#pragma once

#include <cstdint>

namespace Kickvale {

// A footballer's condition, as his coach sees it.
struct SquadCondition {
    int ability = 0; // at his own position; about 100 at most
    int stamina = 0;
    int cards = 0; // yellow ones since his last ban
    bool banned = false;
    int status = 0; // PlayerStatus: his form
    bool injured = false;
    int64_t fitAgain = 0; // the day
    int64_t leaves = 0;   // the day, once he is sold
};

} // namespace Kickvale
