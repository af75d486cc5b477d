#pragma once

#include "Terminal.h"

#include <map>
#include <string_view>

namespace Kickvale::sim {

// Counts which achievements of one career are reached in several lives.
class Reached {
public:
    // What a life has reached, for Add. The next life begins without any of it.
    static Json Take(int model);

    void Add(const Json& life);

    struct Achievement {
        int lives = 0, best = 0; // the lives that reached it, and the highest progress
    };
    Achievement Get(int id) const;
    const std::map<int, Achievement>& All() const { return _achievements; }
    int Lives() const { return _lives; }

private:
    int _lives = 0;
    std::map<int, Achievement> _achievements;
};

// Compares how often achievements are reached without an aim, and by footballers or coaches who aim at them.
class AchievementTable {
public:
    explicit AchievementTable(Reached habit) : _habit(std::move(habit)) {}

    // Whether less than a tenth of the lives reached it, so that lives with this aim are worth playing.
    bool IsRare(int id) const;
    void Add(int id, std::string_view how, Reached aim);
    void Print() const;

private:
    struct Aim {
        std::string_view how;
        Reached reached;
    };
    Reached _habit;
    std::map<int, Aim> _aims;
};

} // namespace Kickvale::sim
