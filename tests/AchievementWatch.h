#pragma once

#include "career/achievements/AchievementManager.h"
#include "data/common/GameTime.h"

#include <gtest/gtest.h>

#include <map>
#include <optional>
#include <set>

namespace Kickvale {

// Finds achievements whose rule names the wrong moment, while a test plays a career. The test creates it before the
// first match.
class AchievementWatch {
public:
    explicit AchievementWatch(int model) : _model(model) {
        ForEach([this](const AchievementData& achievement, const AchievementRule& rule) {
            std::optional<int> value = Measure(rule, {});
            bool isReached = value && value >= achievement.Cfg->target && !achievement.IsComplete();
            if (isReached && rule.moment == AchievementMoment::Battle)
                Fail(achievement, "is reached before the first match and can only be lost: check it at SeasonEnd");
        });
    }

    // The test calls this after every turn. It fails when a figure has risen, but the achievement's progress has not.
    // After a change of club or season the figures begin anew, so this turn is not compared with the last one.
    void CheckTurn(int clubId, const Tavo::EventArgs& match) {
        std::pair figures(clubId, GameTime::GetYearForStatistics());
        bool isComparable = std::exchange(_figures, figures) == figures;
        ForEach([&](const AchievementData& achievement, const AchievementRule& rule) {
            Seen now{Measure(rule, match), achievement.GetProgress()};
            Seen before = std::exchange(_seen[achievement.Id], now);
            if (!now.value || before.progress >= achievement.Cfg->target) return;
            bool judgesMatch = match.Count() > 0 && !Measure(rule, {});
            if (judgesMatch && rule.moment != AchievementMoment::Battle)
                return Fail(achievement, "depends on a match, so its rule needs the moment Battle");
            bool adds = rule.step == AchievementStep::Add;
            bool isForSeason = rule.moment == AchievementMoment::SeasonEnd && achievement.Cfg->target == 1;
            if (isForSeason) return; // only the season's end tells whether he has kept it up
            if (!isComparable || (adds ? !judgesMatch : *now.value <= before.value.value_or(0))) return;
            _risen.insert(achievement.Id);
            int due = adds ? before.progress + *now.value : Due(rule, *now.value, achievement.Cfg->target);
            if (now.progress < due) Fail(achievement, "has risen unchecked, so its rule names the wrong moment");
        });
    }

    size_t CountRisen() const { return _risen.size(); } // the achievements that could be checked like this

private:
    struct Seen {
        std::optional<int> value;
        int progress = 0;
    };

    // Visits the career's achievements, without those that have failed.
    void ForEach(const auto& visit) {
        for (const auto& [id, achievement] : AchievementManager::Instance().AchievementDic)
            if (achievement.Cfg->model == _model && !_failed.contains(id))
                visit(achievement, *AchievementLogic::Find(achievement.Cfg->script));
    }
    void Fail(const AchievementData& achievement, const char* why) {
        ADD_FAILURE() << GameTime::GetNowTimeDate() << ": " << achievement.Cfg->script << " " << why;
        _failed.insert(achievement.Id);
    }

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
    std::set<int> _risen, _failed;
};

} // namespace Kickvale
