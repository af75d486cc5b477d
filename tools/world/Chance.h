#pragma once

#include "Lists.h"
#include "engine/Random.h"

#include <cstddef>
#include <cstdint>
#include <vector>

namespace Kickvale::world {

// Every club and every nation draws from its own seed, so that a change to one leaves the others as they are.
constexpr uint64_t worldSeed = 1904;
inline void SeedFor(int id) { engine::Random::Seed(worldSeed << 32 | static_cast<uint32_t>(id)); }

inline bool Happens(double share) { return engine::Random::Real(0, 1) < share; }

// Bell-shaped: one value in twenty is more than two deviations away from the middle.
inline double Around(double middle, double deviation) {
    double sum = -6;
    for (int i = 0; i < 12; ++i) sum += engine::Random::Real(0, 1);
    return middle + deviation * sum;
}

template <class List>
auto& OneOf(List& list) {
    return At(list, engine::Random::Range(0, static_cast<int>(list.size())));
}

// Draws an index; the chance of each is its weight.
inline size_t Weighted(const std::vector<double>& weights) {
    double point = 0;
    for (double weight : weights) point += weight;
    point = engine::Random::Real(0, point);
    for (size_t i = 0; i < weights.size(); ++i)
        if ((point -= weights[i]) < 0) return i;
    return weights.size() - 1;
}

} // namespace Kickvale::world
