#pragma once

#include <map>
#include <string_view>

namespace Kickvale::sim {

// Which achievements of one career some lives reach. Each life begins without any, so that all count alike.
class Reached {
public:
    explicit Reached(int model) : _model(model) {}

    void Count(); // after a life

    struct Achievement {
        int lives = 0, best = 0; // that reached it; how far somebody came
    };
    Achievement Get(int id) const;
    const std::map<int, Achievement>& All() const { return _achievements; }
    int Lives() const { return _lives; }

private:
    int _model, _lives = 0;
    std::map<int, Achievement> _achievements;
};

// What few reach by habit, and whether somebody does who aims at it.
class AchievementTable {
public:
    explicit AchievementTable(Reached habit) : _habit(std::move(habit)) {}

    bool IsRare(int id) const; // worth a life of its own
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
