#pragma once

#include "engine/Random.h"

namespace Tavo {

// Random draws of the framework.
class RandomUtils {
public:
    // A whole number from 0 to 2147483646, or below `limit`.
    static int Random();
    static int Random(int limit);

    // Both ends included.
    static int Range(int left, int right) { return engine::Random::Range(left, right + 1); }

    static bool PercentageResult(int percent);

    // An element, drawn by its weight; null when no element has a weight.
    template <class List, class WeightFunc>
    static auto WeightRandom(const List& list, WeightFunc weightFunc) -> decltype(&*list.begin()) {
        int total = 0;
        for (const auto& element : list) total += weightFunc(element);
        int drawn = Range(1, total), sum = 0;
        for (const auto& element : list)
            if ((sum += weightFunc(element)) >= drawn) return &element;
        return nullptr;
    }
};

} // namespace Tavo
