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

// When it is asked. Most rules are asked after the user's matches, and are given the match.
enum class AchievementMoment {
    Call, // by whoever does what it is about: AchievementManager::Check
    Battle,
    LeagueBattle,
    ChampionsLeagueBattle,
    WorldCupBattle,
    SeasonEnd, // of the league that he plays in
};

// The condition of an achievement. The table of achievements names it; everything else about it stands here. A measure of
// 0 changes nothing.
struct AchievementRule {
    std::string_view name;
    int (*measure)(const Tavo::EventArgs& args);
    AchievementMoment moment = AchievementMoment::Call;
    AchievementStep step = AchievementStep::Set;

    void Run(AchievementData& achievement, const Tavo::EventArgs& args) const;
};

class AchievementLogic {
public:
    // Null when there is none of this name: in the career that is played, or for the installation as a whole.
    static const AchievementRule* Find(std::string_view name);

    static std::span<const AchievementRule> SystemRules();
    static void Use(std::span<const AchievementRule> rules) { _careerRules = rules; } // of the career that is entered

    // In how many of the countries' first divisions something is counted, by league.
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
