#pragma once

#include "match/BattleClub.h"

namespace Kickvale {

// What the modes do differently when a side changes men.
struct SubstituteRule {
    int From = BattleTime::FIRST_HALF_TIME, To = BattleTime::FIRST_HALF_TIME; // when: at half time
    bool HurtFirst = false; // injured men are replaced first, each by the best free man for the position
    bool ByCondition = false; // the bench is drawn from all free men, by their strength today
    double KeeperScore = 0; // with this rating a healthy goalkeeper stays on; 0: he changes like all others

    static const SubstituteRule Career, Coach, Versus;
};

inline constexpr SubstituteRule SubstituteRule::Career{.From = 20, .To = 92};
inline constexpr SubstituteRule SubstituteRule::Coach{};
inline constexpr SubstituteRule SubstituteRule::Versus{.HurtFirst = true, .ByCondition = true, .KeeperScore = 6};

// The changes that a side makes during a match: at most three, from a bench of seven.
class SubstituteHelper {
public:
    static void CalculateSubstitutePlayer(BattleClubBase& club, int battleType, const SubstituteRule& rule);

private:
    SubstituteHelper(BattleClubBase& club, int battleType, const SubstituteRule& rule)
        : _club(club), _battleType(battleType), _rule(rule) {}

    int ReplaceHurt();
    void ReplaceOthers(int changes);
    bool IsFree(BattlePlayer& player) const;
    int GetWeight(BattlePlayer& player) const;
    bool CanGoOff(const BattlePlayer& player) const;
    BattlePlayer* FindBestFor(int positionId) const;
    BattlePlayer* FindFirstPlayingSubstitute(int positionId) const;
    void PlayerSubstitute(BattlePlayer& out, BattlePlayer& in);

    BattleClubBase& _club;
    int _battleType;
    const SubstituteRule& _rule;
};

} // namespace Kickvale
