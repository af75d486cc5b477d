#pragma once

#include "data/world/IPlayer.h"

#include <cstdint>

namespace Kickvale {

// Stamina, injuries and form: what they leave of a footballer's strength, and what a match does to them. Each mode has its
// own numbers; each footballer keeps his own state.
struct Condition {
    // Stamina that a half costs.
    int BattleHPSpend = 0, KeeperHPSpend = 0;
    int GetBattleHPSpend(int positionType) const;

    // Injuries, in units of time: how long they last, and what is left of his strength.
    struct Injury {
        int Shortest = 0, Longest = 0;
        float Ratio = 1;
    };
    int64_t InjuryUnit = 0; // seconds
    Injury Slight, Serious;
    int SeriousFrom = 0;
    int64_t DrawInjury(int willPower) const;   // seconds; a strong will keeps more of them slight
    int GetInjuredType(int64_t seconds) const; // InjuryType

    // Form, 1 to 5. A match moves it by result and rating; forwards live by their goals, midfielders by their passes.
    int LoseChange = 0;
    bool ForwardsNeedGoals = false; // otherwise it is enough that they were rated
    int CalculateChange(int resultType, int positionType, const PlayerShow& show) const;
    static int ChangeStatus(int status, int change);

    // His strength today, as a share of what he can do.
    float GetRatio(double hp, int injuredType, int status) const;
    static float HPRatio(double hp);
    float InjuryRatio(int injuredType) const;
    static float StatusRatio(int status);

    static const Condition Coach, Versus;
};

} // namespace Kickvale
