#pragma once

#include "world/IPlayer.h"

#include <cstdint>

namespace Kickvale {

// Stamina, injuries and form of a coach's or an owner's men: what they leave of a man's strength, and what a match does
// to them. Both modes have their own numbers; each man keeps his own state.
struct Condition {
    // Stamina that a half costs.
    int BattleHPSpend = 0, KeeperHPSpend = 0;
    int GetBattleHPSpend(int positionType) const;

    // Injuries: how long they last, in units of time, and the share of strength that is left.
    struct Injury {
        int Shortest = 0, Longest = 0;
        float Ratio = 1;
    };
    int64_t InjuryUnit = 0; // seconds
    Injury Slight, Serious;
    int SeriousFrom = 0;
    int64_t DrawInjury(int willPower) const;   // seconds; willpower makes a slight injury likelier
    int GetInjuredType(int64_t seconds) const; // InjuryType

    // Form, 1 to 5. A match changes it by result and rating, for forwards also by goals, for midfielders by assists.
    int LoseChange = 0;
    bool ForwardsNeedGoals = false; // without a goal their form may drop; otherwise only without a rating
    int CalculateChange(int resultType, int positionType, const PlayerShow& show) const;
    static int ChangeStatus(int status, int change);

    // A footballer's strength today, as a share of his full strength.
    float GetRatio(double hp, int injuredType, int status) const;
    static float HPRatio(double hp);
    float InjuryRatio(int injuredType) const;
    static float StatusRatio(int status);

    static const Condition Coach, Versus;
};

} // namespace Kickvale
