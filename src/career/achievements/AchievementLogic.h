#pragma once

#include "framework/EventArgs.h"

#include <span>
#include <string_view>

namespace Kickvale {

class AchievementData;

// How a rule moves the progress.
enum class AchievementStep {
    Set,          // the progress is the measure
    SetToTarget,  // the same, but never beyond the target
    SetIfReached, // only once the measure reaches the target
    Add,          // the progress grows by the measure
};

// The condition of an achievement: the table of achievements names it, AchievementManager::Check runs it. A measure of 0
// changes nothing.
struct AchievementRule {
    std::string_view name;
    int (*measure)(const Tavo::EventArgs& args);
    AchievementStep step = AchievementStep::Set;

    void Run(AchievementData& achievement, const Tavo::EventArgs& args) const;
};

class AchievementLogic {
public:
    // Null when there is none of this name.
    static const AchievementRule* Find(std::string_view name);

    // Who is asked: the footballer's career and the installation, and the coach's career.
    static std::span<const AchievementRule> PlayerRules();
    static std::span<const AchievementRule> CoachRules();

    // The record that a check hands over, itself or by its address. Throws std::bad_any_cast when it is another.
    template <class T>
    static const T& Given(const Tavo::EventArgs& args) {
        if (auto record = args.Find<T>(0)) return *record;
        if (auto address = args.Find<T*>(0); address && *address) return **address;
        if (auto address = args.Find<const T*>(0); address && *address) return **address;
        throw std::bad_any_cast();
    }
};

} // namespace Kickvale
