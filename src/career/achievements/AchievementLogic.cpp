/*
 * Finds achievement rules by name and applies the number they measure to an achievement's
 * progress.
 */
#include "career/achievements/AchievementLogic.h"

#include "career/achievements/AchievementData.h"
#include "data/constants/GameConst.h"

#include <algorithm>

namespace Kickvale {

void AchievementRule::Run(AchievementData& achievement, const Tavo::EventArgs& args) const {
    int reached = measure(args), target = achievement.Cfg->target;
    switch (step) {
    case AchievementStep::Set: return achievement.SetProgress(reached);
    // With a target of 5, a measured 7 is stored as 5.
    case AchievementStep::SetToTarget: return achievement.SetProgress(std::min(reached, target));
    // With a target of 5, a measured 3 becomes 0, which SetProgress ignores, while 6 is stored as
    // 6.
    case AchievementStep::SetIfReached: return achievement.SetProgress(reached >= target ? reached : 0);
    // A zero must stop here, because AddProgress would store and report the unchanged progress
    // again.
    case AchievementStep::Add: return reached ? achievement.AddProgress(reached) : void();
    }
}

const AchievementRule* AchievementLogic::Find(std::string_view name) {
    // The career's rules come first and win if a system rule has the same name.
    for (std::span rules : {_careerRules, SystemRules()})
        for (const AchievementRule& rule : rules)
            if (rule.name == name) return &rule;
    return nullptr;
}

int AchievementLogic::CountTopLeagues(const Tavo::OrderedMap<int, int>& byLeague) {
    return static_cast<int>(
        std::ranges::count_if(GameConst::S_LEAGUES, [&](int league) { return byLeague.contains(league); }));
}

} // namespace Kickvale
