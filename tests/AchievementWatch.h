#pragma once

#include "career/achievements/AchievementManager.h"
#include "data/common/GameTime.h"

#include <gtest/gtest.h>

#include <map>
#include <optional>
#include <set>

namespace Kickvale {

// Finds achievements whose rule names the wrong moment, while a test plays a career. Begins with the career, before its
// first match.
class AchievementWatch {
public:
    explicit AchievementWatch(int model) : _model(model) {
        for (const auto& [id, achievement] : All()) {
            if (achievement.Cfg->model != _model || achievement.IsComplete()) continue;
            const AchievementRule& rule = *AchievementLogic::Find(achievement.Cfg->script);
            std::optional<int> value = Measure(rule, {});
            EXPECT_TRUE(rule.moment != AchievementMoment::Battle || !value || value < achievement.Cfg->target)
                << rule.name << " is reached before the first match, so a match can only spoil it: ask at SeasonEnd";
        }
    }

    // After every turn: each measure that has risen must have been asked, and so must each one that judges a match. When
    // the user has another club, or another season has begun, figures begin anew, and nothing can be compared.
    void CheckTurn(int clubId, const Tavo::EventArgs& match) {
        std::pair figures(clubId, GameTime::GetYearForStatistics());
        bool isComparable = std::exchange(_figures, figures) == figures;
        for (const auto& [id, achievement] : All()) {
            if (achievement.Cfg->model != _model) continue;
            const AchievementRule& rule = *AchievementLogic::Find(achievement.Cfg->script);
            Seen now{Measure(rule, match), achievement.GetProgress()};
            Seen before = std::exchange(_seen[id], now);
            if (!now.value || before.progress >= achievement.Cfg->target) continue;
            bool judgesMatch = match.Count() > 0 && !Measure(rule, {});
            EXPECT_TRUE(!judgesMatch || rule.moment == AchievementMoment::Battle)
                << rule.name << " judges a match, so it has to be asked after each: Battle";
            bool adds = rule.step == AchievementStep::Add;
            if (!isComparable || (adds ? !judgesMatch : *now.value <= before.value.value_or(0))) continue;
            EXPECT_GE(now.progress,
                      adds ? before.progress + *now.value : Due(rule, *now.value, achievement.Cfg->target))
                << GameTime::GetNowTimeDate() << ": " << rule.name << " has risen to " << *now.value
                << ", and nobody has asked: it names the wrong moment";
            _risen.insert(id);
        }
    }

    size_t CountRisen() const { return _risen.size(); } // the achievements that could be checked like this

private:
    struct Seen {
        std::optional<int> value;
        int progress = 0;
    };

    static const Tavo::OrderedMap<int, AchievementData>& All() { return AchievementManager::Instance().AchievementDic; }

    // Nothing when the rule needs other arguments.
    static std::optional<int> Measure(const AchievementRule& rule, const Tavo::EventArgs& args) {
        try {
            return rule.measure(args);
        } catch (const std::exception&) {
            return {};
        }
    }

    // The progress that a measure gives.
    static int Due(const AchievementRule& rule, int value, int target) {
        return rule.step == AchievementStep::SetIfReached && value < target ? 0 : std::min(value, target);
    }

    const int _model;
    std::pair<int, int> _figures;
    std::map<int, Seen> _seen;
    std::set<int> _risen;
};

} // namespace Kickvale
