#pragma once

#include "framework/EventArgs.h"
#include "framework/OrderedMap.h"

#include <span>
#include <string_view>

namespace Kickvale {

class AchievementData;

// How the number that a rule measures changes the progress.
enum class AchievementStep {
    Set,          // the progress becomes this number
    SetToTarget,  // the same, but never beyond the target
    SetIfReached, // nothing changes until the number reaches the target
    Add,          // the progress grows by the number
};

// When a rule is checked.
enum class AchievementMoment {
    Call,      // only when code calls AchievementManager::Check with the achievement's id
    Battle,    // after each match of the user, which `measure` receives: for numbers that a match can raise
    SeasonEnd, // of the user's league: for aims that hold for a whole season, such as a season without a defeat
};

// The condition of an achievement, whose table row gives the rule's name. If `measure` returns 0, nothing changes.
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

    // Returns the record that was passed to Check, by value or by address. Throws std::bad_any_cast if it is not a T.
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
