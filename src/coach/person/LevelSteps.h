#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>
#include <vector>

namespace Kickvale {

// A level that is earned step by step, by experience or by use: the table says what each step takes, and what is left over
// counts towards the next one.
struct LevelSteps {
    int Level = 1;
    int Cur = 0; // towards the next level

    void Add(int addon) {
        int64_t sum = static_cast<int64_t>(Cur) + addon;
        Cur = static_cast<int>(std::min<int64_t>(sum, std::numeric_limits<int>::max()));
    }

    // True when the level rose. A step is done once there is more than it takes.
    template <class Row>
    bool Climb(const std::vector<Row>& rows, int Row::*takes, int highest) {
        int before = Level;
        for (auto i = static_cast<size_t>(std::max(Level, 1) - 1); i < rows.size() && Level < highest; ++i) {
            if (Cur <= rows[i].*takes) break;
            Cur -= rows[i].*takes;
            Level = rows[i].Level + 1;
        }
        return Level > before;
    }
};

} // namespace Kickvale
