#pragma once

#include "framework/EventArgs.h"
#include "framework/OrderedMap.h"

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

// When it is asked.
enum class AchievementMoment {
    Call,      // when the code that does the deed calls AchievementManager::Check
    Battle,    // after each match of the user, which the measure is given: for all that a match can raise
    SeasonEnd, // of the user's league: for what a match can only spoil, such as a season without a defeat
};

// The condition of an achievement, found by the name in the table of achievements. A measure of 0 changes nothing.
struct AchievementRule {
    std::string_view name;
    int (*measure)(const Tavo::EventArgs& args);
    AchievementMoment moment = AchievementMoment::Call;
    AchievementStep step = AchievementStep::Set;

    void Run(AchievementData& achievement, const Tavo::EventArgs& args) const;
};

class AchievementLogic {
public:
    // Finds a rule of the career that is played, or one that counts over all careers; null when there is none.
    static const AchievementRule* Find(std::string_view name);

    static std::span<const AchievementRule> SystemRules();
    static void Use(std::span<const AchievementRule> rules) { _careerRules = rules; } // of the career that is entered

    // Counts the countries' first divisions that have an entry.
    static int CountTopLeagues(const Tavo::OrderedMap<int, int>& byLeague);

    // The record that a check hands over, itself or by its address. Throws std::bad_any_cast when it is another.
    template <class T>
    static const T& Given(const Tavo::EventArgs& args) {
        if (auto record = args.Find<T>(0)) return *record;
        if (auto address = args.Find<T*>(0); address && *address) return **address;
        if (auto address = args.Find<const T*>(0); address && *address) return **address;
        throw std::bad_any_cast();
    }

private:
    static inline std::span<const AchievementRule> _careerRules;
};

} // namespace Kickvale
