#pragma once

#include "engine/Random.h"

#include <cstddef>
#include <utility>
#include <vector>

namespace Kickvale {

// Every draw of the game goes through these few operations, so that ranges and ties are the same everywhere.
class XShake {
public:
    // From 0 to n, both included; 0 when n is negative.
    static int GetPoint(int n) { return n < 0 ? 0 : engine::Random::Range(0, n + 1); }

    // Between both, included, in either order.
    static int GetPointBetween(int low, int hight);

    // True in `percentage` of 100 cases.
    static bool PercentageResult(int percentage);

    static bool GetTrueOrFalse() { return GetPoint(1) == 1; }
};

// Items with weights: a draw takes one in proportion to its weight.
template <class T>
class XShakeBucket {
public:
    // A weight below 1 leaves the item out.
    void AddItem(int weight, T param) {
        if (weight < 1) return;
        _totalWeight += weight;
        _list.push_back({weight, std::move(param), 0});
    }

    int GetCount() const { return static_cast<int>(_list.size()); }

    // An empty bucket gives T's default.
    T GetOne() const {
        if (_list.empty()) return T();
        int point = XShake::GetPointBetween(1, _totalWeight);
        for (const RandBucketItem& item : _list)
            if ((point -= item.weight) <= 0) return item.param;
        return T();
    }

    // Up to n different items, in the order in which they were drawn.
    std::vector<T> GetN(int n) {
        for (RandBucketItem& item : _list) item.Hit = 0;
        std::vector<T> drawn;
        for (int remaining = _totalWeight; n > 0 && remaining > 0; --n) {
            int point = XShake::GetPointBetween(1, remaining);
            for (RandBucketItem& item : _list) {
                if (item.Hit || (point -= item.weight) > 0) continue;
                item.Hit = 1;
                drawn.push_back(item.param);
                remaining -= item.weight;
                break;
            }
        }
        return drawn;
    }

private:
    struct RandBucketItem {
        int weight;
        T param;
        int Hit;
    };
    std::vector<RandBucketItem> _list;
    int _totalWeight = 0;
};

class ArrayUtil {
public:
    template <class List>
    static void Shuffle(List& list) {
        for (int i = static_cast<int>(list.size()) - 1; i >= 0; --i)
            std::swap(list[static_cast<size_t>(i)], list[static_cast<size_t>(XShake::GetPoint(i))]);
    }
};

} // namespace Kickvale
