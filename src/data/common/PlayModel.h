#pragma once

#include "data/constants/Vocabulary.h"

namespace Kickvale {

// Which of the three modes is being played.
struct PlayModel {
    static inline int Type = PlayModelType::Player;
};

} // namespace Kickvale
